import type { Plugin, Rolldown } from 'vite'

/** What the home page asks for by itself once it is painted. */
const homeFollowUps = /\/(?:home\/Home(?:Shops|Goods)\.vue|home\/swipe\.ts|ui\/pullRefresh\.ts)$/
const area = /\/src\/(?:pages|components)\/(\w+)\//
const packageName = /.*\/node_modules\/@?([^/]+)/

/**
 * Screens share many small pieces: a few files with all of them arrive sooner than thirty with one each.
 * There is a file for the start, the home page, each library, each area of screens, and for what several
 * areas use. What a module imports is used at least as widely as the module itself, so it stands in the
 * same file or a more general one, and files never import each other in a circle.
 */
export function sharedFiles(): Plugin {
  const usedBy = new Map<string, Set<string>>()

  function fileOf(id: string) {
    if (id.includes('/node_modules/'))
      return packageName.exec(id)![1]!
    const areas = [...usedBy.get(id) ?? []]
    return areas.length ? areas.length > 1 ? 'kit' : areas[0]! : 'helpers'
  }

  const groups: Rolldown.CodeSplittingGroup[] = [
    { name: 'start', tags: ['$initial'], includeDependenciesRecursively: false },
    { name: 'home', test: homeFollowUps, includeDependenciesRecursively: true },
    // Loaded some seconds after the start, without all the other controls.
    { name: 'dialogs', test: /\/platform\/dialogControls\.ts$/, includeDependenciesRecursively: true },
    { name: fileOf, minShareCount: 6, includeDependenciesRecursively: false },
  ]

  return {
    name: 'shared-files',
    apply: 'build',
    config: () => ({ build: { rolldownOptions: { output: { codeSplitting: { groups } } } } }),
    buildEnd() {
      const spread = (id: string, user: string) => {
        const users = usedBy.get(id) ?? new Set()
        if (users.has(user) || id.includes('/node_modules/'))
          return
        usedBy.set(id, users.add(user))
        this.getModuleInfo(id)?.importedIds.forEach(next => spread(next, user))
      }
      for (const id of this.getModuleIds()) {
        if (this.getModuleInfo(id)?.dynamicImporters.length)
          spread(id, area.exec(id)?.[1] ?? 'kit')
      }
    },
    generateBundle(_, bundle) {
      // Files that import each other find nothing in one another when they start.
      const done = new Set<string>()
      const visit = (file: string, way: string[]) => {
        if (way.includes(file))
          this.error(`Built files import each other: ${[...way, file].join(' → ')}`)
        const chunk = bundle[file]
        if (!done.has(file) && chunk?.type === 'chunk')
          chunk.imports.forEach(next => visit(next, [...way, file]))
        done.add(file)
      }
      Object.keys(bundle).forEach(file => visit(file, []))

      // A screen's own file names all that it will need, so that they are fetched at once and not one after another.
      const needs = (file: string, found = new Set<string>()) => {
        const chunk = bundle[file]
        if (chunk?.type === 'chunk')
          chunk.imports.forEach(next => found.has(next) || needs(next, found.add(next)))
        return found
      }
      for (const chunk of Object.values(bundle)) {
        if (chunk.type === 'chunk' && chunk.isDynamicEntry) {
          const later = [...needs(chunk.fileName)].filter(file => !chunk.imports.includes(file))
          chunk.code += later.map(file => `import"./${file.split('/').at(-1)}";`).join('')
        }
      }
    },
  }
}
