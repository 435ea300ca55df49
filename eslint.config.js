/*
 * Sets the lint rules that keep the app in layers: platform lowest, then API modules, then stores,
 * hooks and utilities, then shared components, with pages on top. A layer is recognised by its
 * file globs, and what it may not import by a regex over the path as written in the import. Other
 * blocks keep browser globals within the platform layer and popups out of pages and components.
 */
import antfu from '@antfu/eslint-config'

const phoneOnly = name => ({ name, message: 'Only src/orlet/platform speaks to the phone: use or widen a contract there.' })
/**
 * Further patterns go into the same rule entry, because ESLint does not merge options: where two
 * blocks set `no-restricted-imports` for one file, the later replaces the earlier. So
 * `src/components` gets its ban on pages and on Vant popups in one call.
 */
function layer(files, regex, message, ...more) {
  return {
    files,
    rules: { 'no-restricted-imports': ['error', { patterns: [{ regex, message }, ...more] }] },
  }
}
const frameworkOnly = { regex: '^@/', message: 'The framework knows nothing that is built on it.' }
const popups = 'Popups go with their screen and take the back key: use SuPopup, or ask with src/orlet/ui/choose.'
/**
 * `^` binds to `show` alone; the other words match anywhere in a name. `showToast` and
 * `ActionSheet` are refused, `Button` passes.
 */
const vantPopups = { regex: '^vant$', importNamePattern: '^show|Popup|Dialog|Sheet|Popover', message: popups }

export default antfu(
  {
    vue: true,
    typescript: true,
    formatters: false,
    ignores: ['public', 'dist', 'android', 'ios', '**/*.md'],
  },
  {
    rules: {
      'ts/no-use-before-define': ['error', { functions: false, classes: false, variables: false }],
      'node/prefer-global/process': 'off',
      'node/prefer-global/buffer': 'off',
      // Calls reject with the gateway's answer, which is no Error.
      'prefer-promise-reject-errors': 'off',
    },
  },
  {
    files: ['**/*.vue'],
    rules: {
      'vue/no-v-html': 'error',
      'vue/component-name-in-template-casing': ['error', 'PascalCase', { registeredComponentsOnly: false }],
      'vue/no-template-target-blank': 'error',
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/orlet/platform/**', '**/*.test.ts'],
    rules: {
      'no-restricted-globals': ['error', phoneOnly('localStorage'), phoneOnly('sessionStorage'), phoneOnly('fetch'), phoneOnly('XMLHttpRequest'), phoneOnly('alert'), phoneOnly('confirm')],
    },
  },
  {
    files: ['src/pages/**/*.vue', 'src/components/**/*.vue'],
    rules: {
      'vue/no-restricted-syntax': ['error', { selector: 'VElement[rawName=/^Van(ActionSheet|Calendar|Dialog|Popover|Popup|ShareSheet)$/]', message: popups }],
    },
  },
  { files: ['src/pages/**'], rules: { 'no-restricted-imports': ['error', { patterns: [vantPopups] }] } },
  layer(['src/orlet/platform/**'], '/(api|store|hooks|components|ui|pages)/|/router$', 'The platform layer stands below stores, api and screens.', frameworkOnly),
  layer(['src/orlet/api/**'], '/(store|hooks|components|ui|pages)/|/router$', 'API modules know requests alone.', frameworkOnly),
  layer(['src/orlet/store/**', 'src/orlet/hooks/**', 'src/orlet/utils/**'], '/(components|ui|pages)/', 'Screens and components stand above stores and hooks.', frameworkOnly),
  layer(['src/orlet/components/**', 'src/orlet/ui/**'], '/pages/', 'A shared component knows no screen.', frameworkOnly),
  layer(['src/components/**'], '/pages/', 'A shared component knows no screen.', vantPopups),
)
