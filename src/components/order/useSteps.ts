/*
 * Binds each step name to what its button does with the loaded order. Plain changes are rows of a
 * table that `change` turns into actions: a question, a call with the order's id and a success
 * text, with the order's own `load` as reload. Accepting needs two linked actions, because the
 * gateway first tells whether a contract has to be chosen. The other steps open a screen or one of
 * the caller's popups. The actions are created while `useSteps` runs, but they read the order only
 * when used.
 */
import type { Order } from './order'
import type { StepName } from './steps'
import type { Id } from '@/orlet/api/endpoint'
import type { ApiReply } from '@/orlet/api/request'
import type { LoadedRecord } from '@/orlet/hooks/useRecord'
import type { ModalOptions } from '@/orlet/platform/dialogs'
import { businessConfirmOrder, businessConfirmServiceOrder, cancelInterveneOrder, cblDistributionReceiving, endOrder, getIsNeedContract, orderCancel, serviceOrderComplete, serviceOrderFinish, startServiceOrder, transEed } from '@/orlet/api/order'
import { useAction } from '@/orlet/hooks/useAction'
import { recordChanged } from '@/orlet/hooks/whatChanged'
import { go } from '@/orlet/router'
import { orderState } from './movedOn'

/** Of all calls for transport orders this is the one that ends a running transport. */
const confirmReceipt = transEed

/**
 * The call gets nothing but the order's id; a step that needs more can't be a row of the table.
 */
type Change = [ask: string | ModalOptions, call: (orderId: Id) => Promise<ApiReply>, success: string]

const changes = {
  take: [{ title: '接单', content: '是否确认接单' }, cblDistributionReceiving, '接单成功'],
  startService: ['是否确认开始服务？', startServiceOrder, '开始服务'],
  endService: ['是否确认服务结束？', serviceOrderComplete, '订单结束成功'],
  closeService: ['是否确认订单完结？', serviceOrderFinish, '订单完结成功'],
  confirmReceipt: ['确认收货？', confirmReceipt, '确认收货成功'],
  close: ['确认订单完结？', endOrder, '订单完结成功'],
  cancel: [{ title: '取消订单', content: '确定要取消该订单？' }, orderCancel, '取消成功'],
  withdraw: ['确认取消平台介入？', cancelInterveneOrder, '取消平台介入成功'],
} satisfies Partial<Record<StepName, Change>>

/** What the buttons of a detail do with its order, which loads anew after each change. */
export function useSteps(order: LoadedRecord<Order>, popups: Record<'log' | 'intervene', () => unknown>): Record<StepName, () => unknown> {
  // Read at each use, since the record is replaced when it loads anew. It must have loaded before
  // a button is tapped, or reading `orderId` throws.
  const value = () => order.value!

  function change([ask, call, success]: Change, check?: () => Promise<string | undefined>) {
    return useAction({ check, ask, call: () => call(value().orderId), success, reload: order.load }).run
  }
  /** The carrier may have taken the order, and sent a driver, since it was shown. */
  const moved = () => recordChanged(order, orderState)

  const contractParties = () => ({ partaAccountId: value().createAccountId, partbAccountId: value().belongAccountId, orderId: value().orderId })

  /** Some orders are accepted by choosing a contract, on a screen of its own. */
  function acceptance(call: Change[1]) {
    // Asks nothing itself, because the user has already confirmed in the action below, which
    // starts it.
    const { run: accept } = useAction({ call: () => call(value().orderId), success: '接单成功', reload: order.load })
    return useAction({
      ask: '确认接单？',
      // The answer decides the way: a truthy one leads through `leave` to the contract screen and
      // accepts nothing here, any other lets `done` run `accept`.
      call: () => getIsNeedContract(value().orderId),
      done: contract => contract ? undefined : accept(),
      leave: contract => contract ? go('/pages/business/components/contract', {}, { record: contractParties() }) : undefined,
    }).run
  }

  // Later keys win: the table also yields a `cancel`, and the one below replaces it to add the
  // check for a moved order.
  return {
    ...Object.fromEntries(Object.entries(changes).map(([name, row]) => [name, change(row as Change)])) as Record<keyof typeof changes, () => unknown>,
    cancel: change(changes.cancel, moved),
    accept: acceptance(businessConfirmOrder),
    acceptService: acceptance(businessConfirmServiceOrder),
    confirmQuote: () => go('/pages/order/confirm_price', { id: value().orderId }),
    confirmServiceQuote: () => go('/pages/order/service_confirm_price', { id: value().orderId }),
    assign: () => go('/pages/market/order/waybill/assign_order', {}, { record: value() }),
    // The order's id travels in the query, its transport id in the record.
    publishFreight: () => go('/pages/market/order/waybill/createRequire', { orderId: value().orderId }, { record: { orderTransportId: value().orderTransportId } }),
    attach: () => go('/pages/order/attachment_upload', {}, { record: { orderId: value().orderId, orderTransportId: value().orderTransportId } }),
    relateContract: () => go('/pages/order/contract/contract', {}, { record: contractParties() }),
    intervene: popups.intervene,
    log: popups.log,
    serviceLog: popups.log,
  }
}
