/*
 * Builds the form rows for either end of a route and keeps the list of nodes for each end. A
 * watcher on each area code reloads that end's nodes, whether the user picked the area or the form
 * was filled from elsewhere. The form is fetched through the given function at each use, and
 * choices are written straight into it.
 */
import type { MainNode } from '@/orlet/api/goods'
import type { FormField } from '@/orlet/components/form'
import { shallowReactive, watch } from 'vue'
import { getMainNode } from '@/orlet/api/goods'
import { isOk } from '@/orlet/api/request'
import { required } from '@/orlet/config/formRules'
import { chooseArea } from '@/orlet/ui/choose'
import { chooseNode } from '@/orlet/ui/choosePlace'

/** Both ends of a route as the market's forms hold them. */
export const emptyRoute = {
  startAreaCode: '',
  startAreaName: '',
  startCode: '',
  startName: '',
  startCoordinate: '',
  startAddress: '',
  endAreaCode: '',
  endAreaName: '',
  endCode: '',
  endName: '',
  endCoordinate: '',
  endAddress: '',
}
type Route = typeof emptyRoute
type Side = 'start' | 'end'

interface Names {
  area: string
  node: string
  nodeHint: string
  address: string
  addressHint?: string
}

/** The rows of one end: area, node where the area has any, address. */
export function useRoute(read: () => Route) {
  // Only the two keys are tracked, so a list has to be replaced, not pushed to.
  const nodes = shallowReactive<Record<Side, MainNode[]>>({ start: [], end: [] })

  async function loadNodes(side: Side) {
    const code = read()[`${side}AreaCode`]
    const reply = code ? await getMainNode(code) : undefined
    // The area may have changed during the request; a late reply for the former one is dropped.
    if (isOk(reply) && read()[`${side}AreaCode`] === code)
      nodes[side] = reply.data
  }
  for (const side of ['start', 'end'] as const) {
    // Drafts, orders and stored records bring their areas along.
    watch(() => read()[`${side}AreaCode`], () => {
      // Emptied before loading, so that nodes of the former area can't be picked meanwhile; the
      // node row hides as well.
      nodes[side] = []
      void loadNodes(side)
    }, { immediate: true })
  }

  async function chooseSide(side: Side, title: string) {
    const path = await chooseArea(title)
    const area = path?.at(-1)
    if (!path || !area)
      return
    const former = read()[`${side}AreaCode`]
    // An unchanged code doesn't wake the watcher, so picking the same area again loads here, which
    // also retries a failed request.
    if (area.areaCode === former)
      return loadNodes(side)
    Object.assign(read(), {
      [`${side}AreaCode`]: area.areaCode,
      [`${side}AreaName`]: path.map(({ areaName }) => areaName).join('-'),
      // A node or an address of the former area would go out with the new one.
      ...former && {
        [`${side}Code`]: '',
        [`${side}Name`]: '',
        [`${side}Coordinate`]: '',
        [`${side}Address`]: '',
      },
    })
  }

  async function takeNode(side: Side) {
    const choice: Record<string, string> | undefined = await chooseNode(side, nodes[side], read()[`${side}Name`])
    if (choice) {
      // For the start, startNodeId is stored as startCode; the other keys go into the form under
      // their own names.
      const { [`${side}NodeId`]: code, ...place } = choice
      Object.assign(read(), place, { [`${side}Code`]: code })
    }
  }

  return (side: Side, { area, node, nodeHint, address, addressHint }: Names): FormField<Route>[] => [
    { key: `${side}AreaName`, label: area, kind: 'pick', choose: () => chooseSide(side, area), required: true, rule: [required(`请选择${area}`)] },
    { key: `${side}Name`, label: node, kind: 'pick', placeholder: nodeHint, choose: () => takeNode(side), visible: () => nodes[side].length > 0 },
    { key: `${side}Address`, label: address, placeholder: addressHint },
  ]
}
