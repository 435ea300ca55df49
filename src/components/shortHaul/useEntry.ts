/*
 * Holds the state of a waybill entered by hand and runs the lookups that its choices set off.
 * Choosing an order or a truck first writes it into the reactive `entry`; the lookups then read
 * their arguments from there, so the choice must be stored before they start. Boxes taken from a
 * transfer also set the arrival time. `body` joins it all into the request and needs order, cargo
 * and truck to be chosen by then.
 */
import type { Boxes } from './boxes'
import type { CargoLine, DriverVehicle, EnteredWaybill, TransferWaybill, WaybillOrder } from '@/orlet/api/shortHaul'
import { computed, reactive, watch } from 'vue'
import { isOk } from '@/orlet/api/request'
import { getGoodsInfoByUniqueCode, getVehicleByCarNoAndCarColor, getWaybillInfoByCarNoAndBillNo } from '@/orlet/api/shortHaul'
import { formatDate } from '@/orlet/helper/date'
import { useRecord } from '@/orlet/hooks/useRecord'
import { toast } from '@/orlet/platform/dialogs'
import { pick } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'
import { toWeight } from './boxes'
import { arrivalOf, pairOf } from './transfers'

/**
 * The form's values. The three choices are undefined until they are made, and weights stay texts
 * until `body` converts them.
 */
export interface Entry extends Boxes {
  order?: WaybillOrder
  cargo?: CargoLine
  truck?: DriverVehicle
  receiveTime: string
}

/**
 * A waybill entered by hand: each choice drops what was found for the former one and looks anew.
 * With `finds` that includes the truck's fleet, and the boxes that it brought from another yard.
 */
export function useEntry(finds: boolean) {
  const user = useUserStore()
  void user.identify()
  const entry = reactive<Entry>({ order: undefined, cargo: undefined, truck: undefined, ctnNo1: '', weight1: '', ctnNo2: '', weight2: '', receiveTime: formatDate(Date.now())! })

  // The answer where there is nothing to ask by. It leaves an empty list, which differs from
  // undefined, the sign that no answer has come.
  const none = { code: 0, data: [] }
  const cargos = useRecord<CargoLine[]>(async () => entry.order?.uniqueCode ? getGoodsInfoByUniqueCode(entry.order.uniqueCode) : none, '货物信息查询失败，请稍后重试')
  const fleet = useRecord(async () => {
    // Throws without a truck, so `knowsFleet` may only be called once one is chosen.
    const reply = await getVehicleByCarNoAndCarColor(entry.truck!.vehicle, entry.truck!.plateColorCode)
    // A refusal is an answer as well: no fleet of this truck is known.
    return isOk(reply) || reply.cause ? reply : { code: 0, data: null }
  })
  const transfers = useRecord<TransferWaybill[]>(async () => {
    // Order and truck can be chosen either way round: the lookup asks the gateway only once both
    // are there, and each choice starts it again.
    const { order, truck } = entry
    return order?.startEntrust && order.endEntrust && truck
      ? getWaybillInfoByCarNoAndBillNo(truck.vehicle, order.startEntrust, order.endEntrust)
      : none
  })

  /** The transfers that the boxes were chosen from; a number that is typed over belongs to none. */
  const chosen = reactive<Partial<Record<1 | 2, TransferWaybill>>>({})
  // Compares with what the field holds now: once B is typed over a chosen A, the transfer no
  // longer counts and its waybill number is not sent.
  const transferOf = (box: 1 | 2) => chosen[box]?.ctnNo === entry[`ctnNo${box}`] ? chosen[box]?.waybillNo : undefined
  const numbers = computed(() => [transferOf(1), transferOf(2)])
  // Where no transfer is left, or none has a time at a gate, the time in the field stays as it is.
  watch(numbers, () => entry.receiveTime = arrivalOf(transfers.value ?? [], numbers.value) ?? entry.receiveTime)

  function findTransfers() {
    if (!finds)
      return
    // Only numbers that came from a transfer are emptied, along with their weights; typed ones
    // stay. `transferOf` reads `chosen`, so it must be asked before the entry there is cleared.
    for (const box of [1, 2] as const) {
      if (transferOf(box))
        Object.assign(entry, { [`ctnNo${box}`]: '', [`weight${box}`]: '' })
      chosen[box] = undefined
    }
    void transfers.anew()
  }

  async function findCargo() {
    const { order } = entry
    await cargos.anew()
    // Another order may have been chosen during the wait. Its own call then reports and fills in
    // the cargo, and this one must not touch it.
    if (order !== entry.order)
      return
    if (!cargos.value?.length)
      void toast(cargos.failure ?? '未查询到相关货物信息')
    else if (finds && cargos.value.length === 1)
      entry.cargo = cargos.value[0]
  }

  async function chooseOrder() {
    const order = await pick('/pages/shortHaul/components/selectOrders')
    if (!order)
      return
    // The cargo line belongs to the former order and goes at once, before the new lookup has
    // answered.
    Object.assign(entry, { order, cargo: undefined })
    findTransfers()
    void findCargo()
  }

  async function chooseCargo() {
    // A failed lookup is tried again here. If it fails once more, `findCargo` has already told
    // why, and no list is opened.
    if (cargos.failure)
      await findCargo()
    // An empty list to choose from would say that the order has no cargo.
    if (entry.order && cargos.value === undefined)
      return cargos.failure ? undefined : void toast('正在查询货物信息，请稍候')
    // The picked line is handed back, not stored in `entry`; that is left to the caller.
    return pick('/pages/shortHaul/components/selectCargo', {}, { record: cargos.value ?? [] })
  }

  async function chooseTruck() {
    const truck = await pick('/pages/shortHaul/components/selectVehicle')
    if (!truck)
      return
    entry.truck = truck
    findTransfers()
    if (finds)
      void fleet.anew()
  }

  /** The waybill belongs to the truck's fleet: an answer that is late or was lost is asked for again. */
  async function knowsFleet() {
    if (finds && fleet.value === undefined)
      await fleet.load()
    // `null` is an answer too, a truck without a known fleet. Only undefined, after one more
    // attempt, means that the waybill cannot be sent yet.
    return !finds || fleet.value !== undefined
  }

  async function chooseBox(box: 1 | 2) {
    const list = transfers.value ?? []
    const transfer = await pick('/pages/shortHaul/components/selectCtnNo', {}, { record: list })
    if (!transfer)
      return
    const take = (place: 1 | 2, one: TransferWaybill) => {
      chosen[place] = one
      entry[`ctnNo${place}`] = one.ctnNo ?? ''
    }
    take(box, transfer)
    const other = box === 1 ? 2 : 1
    const pair = pairOf(list, transfer)
    // The pair is filled in only where the other place is empty, so a number that stands there is
    // never overwritten.
    if (pair && !entry[`ctnNo${other}`]) {
      take(other, pair)
      void toast('已自动填充配对箱号', { icon: 'success' })
    }
  }

  function body(): EnteredWaybill {
    // `rest` keeps the box numbers and the arrival time. The weights are taken out to be sent as
    // numbers: '24.5' becomes 24.5 and '' becomes null.
    const { order, cargo, truck, weight1, weight2, ...rest } = entry
    const { accountId = null, accountName = '' } = user.accountInfo
    const { id: orderShortHaulId, orderId, uniqueCode, waybillNo, startName, endName, startEntrust, endEntrust, blno } = order!
    const { vehicle, plateColorCode, plateColorName } = truck!
    // With `finds` the waybill belongs to the truck's fleet, or to none, and names the transfers
    // its boxes came from; otherwise it belongs to the account of the user.
    return {
      ...{ orderId, orderShortHaulId, uniqueCode, waybillNo, startName, endName, startEntrust, endEntrust, blno },
      orderCargoId: cargo!.id,
      ctnType: cargo!.ctnType,
      ctnOwner: cargo!.ctnOwner,
      ...{ vehicle, plateColorCode, plateColorName },
      ...finds
        ? { belongAccountId: fleet.value?.fleetAccountId ?? null, belongAccountName: fleet.value?.fleetAccountName ?? '', waybillNo1: transferOf(1) ?? null, waybillNo2: transferOf(2) ?? null }
        : { belongAccountId: accountId, belongAccountName: accountName },
      ...rest,
      weight1: toWeight(weight1),
      weight2: toWeight(weight2),
    }
  }

  return { entry, fleet, transfers, chooseOrder, chooseCargo, chooseTruck, chooseBox, knowsFleet, body }
}
