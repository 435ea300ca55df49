import type { BoundShip } from '@/orlet/api/innerShipInfo'
import { deleteShip } from '@/orlet/api/innerShipInfo'
import { useAction } from '@/orlet/hooks/useAction'
import { go } from '@/orlet/router'
import { openPopup } from '@/orlet/ui/choose'

/** What can be done with the ships that are bound to the user. */
export function useBoundShips(reload: () => unknown) {
  const { run: unbind } = useAction({
    ask: ({ shipName }) => ({ title: '确认删除', content: `确定要解绑船舶"${shipName}"吗？` }),
    call: ({ id }: BoundShip) => deleteShip([id]),
    success: '删除成功',
    fallback: '删除失败',
    reload,
  })
  return {
    unbind,
    /** Whoever gives up after a lost answer may have bound it all the same. */
    async bind() {
      await openPopup(() => import('./BindShipPopup.vue'))
      void reload()
    },
    declare: (ship: BoundShip) => go('/pages/shipDeclaration/form', { shipId: ship.id }, { record: ship }),
  }
}
