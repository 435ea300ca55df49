import type { Ref } from 'vue'
import type { Operation } from '@/orlet/api/portService'
import { reactive, watch } from 'vue'
import { appointCharging, getCabinOrderInfo, queryContractInfo, queryContractInfo2 } from '@/orlet/api/portService'
import { failureText, isOk } from '@/orlet/api/request'
import { hideLoading, showLoading, toast } from '@/orlet/platform/dialogs'

/**
 * The depot's own contract behind an operation: found by entrust number, bill number or boxes, it
 * completes these numbers and tells the loading fee. Only the latest look-up writes.
 */
export function useContract(operation: Ref<Operation>, zyplace: string) {
  /** What the form shows of it beside the fee; nothing before the first look-up. */
  const contract = reactive({ shown: false, loading: false, info: '' })
  let latest = 0
  /** The look-up that got no answer. */
  let lost: (() => Promise<void>) | undefined
  /** Numbers that look-ups have written, and what from: they go with it. */
  let found: { by?: 'entrustNo' | 'billno' | 'boxes', boxes?: string[], entrustNo?: string, billno?: string } = {}
  watch(operation, () => found = {}, { flush: 'sync' })

  /** Whether its answers are still wanted. */
  function begin(own: Operation) {
    const request = ++latest
    lost = undefined
    return () => request === latest && own === operation.value
  }

  async function complete(own: Operation, by: 'entrustNo' | 'billno', isWanted: () => boolean) {
    const { entrustNo = '', billno = '' } = own
    const reply = await (by === 'entrustNo' ? queryContractInfo({ entrustNo, zyplace }) : queryContractInfo2({ billno, zyplace }))
    // A number that is being typed is looked up when its field is left.
    if (!isWanted() || (own.entrustNo ?? '') !== entrustNo)
      return
    if (!isOk(reply)) {
      if (reply.cause) {
        lost = () => lookUp(by)
        void toast(failureText(reply))
      }
      else if (by === 'entrustNo') {
        contract.info = '未查询到数据'
      }
      return
    }
    if (!reply.data)
      return
    const { contractno, vessel, voyage, billno: bill, ctntype, ctnowner } = reply.data
    contract.info = [vessel, voyage, bill, ctntype, ctnowner].map(part => part || '--').join('/')
    if (by === 'entrustNo')
      own.billno = bill || own.billno
    else
      own.entrustNo = contractno || undefined
    found = { ...found, by: own.entrustNo && own.entrustNo === found.entrustNo ? found.by : by, entrustNo: own.entrustNo, billno: own.billno }
    if (!own.entrustNo)
      return
    const fee = await appointCharging({ entrustNo: own.entrustNo, vessel, voyage, billno: bill, ctnnum: own.ctnNum, isfoodbox: own.markFoodBox, zyplace })
    if (!isWanted())
      return
    if (isOk(fee))
      own.amount = fee.data
    else if (fee.cause)
      lost = () => lookUp('entrustNo')
  }

  async function lookUp(by: 'entrustNo' | 'billno') {
    const own = operation.value
    if (by === 'billno' && found.by === 'billno' && own.entrustNo === found.entrustNo && own.billno !== found.billno)
      own.entrustNo = undefined
    if (by === 'entrustNo' && found.by !== 'billno' && own.entrustNo !== found.entrustNo && own.billno === found.billno)
      own.billno = undefined
    // The entrust number says more.
    if (by === 'billno' && own.entrustNo)
      return
    const isWanted = begin(own)
    const asks = Boolean(own[by]) && !['01', '03'].includes(own.zyType ?? '')
    own.amount = undefined
    Object.assign(contract, { shown: asks && Boolean(own.zyType), loading: asks, info: '' })
    if (!asks)
      return
    void showLoading()
    await complete(own, by, isWanted)
    void hideLoading()
    if (isWanted())
      contract.loading = false
  }

  /** An empty box that is brought in tells its entrust number. */
  async function findByBoxes() {
    const own = operation.value
    const [ctnNo1, ctnNo2] = [own.ctnNo1, own.ctnNum === 2 ? own.ctnNo2 : ''].map(number => number.length === 11 ? number : undefined)
    const boxes = [ctnNo1, ctnNo2].filter(number => number !== undefined)
    // A second box that is being typed changes nothing about the first.
    if (found.by === 'boxes' && own.entrustNo === found.entrustNo && !found.boxes?.every(number => boxes.includes(number))) {
      Object.assign(own, { entrustNo: undefined, billno: undefined, amount: undefined })
      contract.shown = false
      found = {}
    }
    if (own.zyType !== '04' || own.entrustNo || !boxes.length)
      return
    const isWanted = begin(own)
    const reply = await getCabinOrderInfo({ zyplace, ctnNo1, ctnNo2 })
    if (!isWanted() || own.entrustNo || !isOk(reply) || !reply.data?.contractno)
      return
    own.entrustNo = reply.data.contractno
    found = { by: 'boxes', boxes, entrustNo: own.entrustNo }
    await lookUp('entrustNo')
  }

  return { contract, lookUp, findByBoxes, repeatLost: async () => lost?.() }
}
