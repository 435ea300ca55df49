import type { Offer } from './offers'
import type { LineQuery, PriceEntry, TransportLine } from '@/orlet/api/goods'
import type { ApiReply } from '@/orlet/api/request'
import { computed, reactive, ref, shallowRef } from 'vue'
import goodsApi, { getCtnTypeList } from '@/orlet/api/goods'
import { failureText, isOk } from '@/orlet/api/request'
import { getDictData } from '@/orlet/hooks/getDictData'
import { isCageTrain, offerKind } from './offers'

/** What a choice leads to is asked for in this order, from the first step that the choice changes. */
type Step = 'cargo' | 'offers' | 'prices'

/**
 * How goods travel on a line, and for how much. Each choice takes back what followed from the one before, prices
 * first: what is shown always belongs to what is chosen, however late or lost the answers are.
 */
export function useTransportChoice(line: TransportLine) {
  const { ctn_type: boxTypes, train_type: trainTypes } = getDictData('ctn_type', 'train_type')

  const chosen = reactive({ businessType: '', tpType: '', cargoType: 'C', ctnType: '', cargoCode: '', offer: 0 })
  const pricedBoxes = shallowRef<string[]>([])
  const cargoClasses = shallowRef<{ currentCode: string, goodsName: string }[]>([])
  const foundOffers = shallowRef<Offer[]>([])
  /** Nothing while they are searched. */
  const prices = shallowRef<PriceEntry[]>()
  const failure = ref('')

  const ways = computed(() => line.typeList.filter(({ businessType }) => businessType === chosen.businessType))
  /** Ways that differ in their duration alone are one: neither prices nor orders tell them apart. */
  const sameWays = computed(() => ways.value.filter(({ tpType }) => tpType === chosen.tpType))
  const way = computed(() => sameWays.value[0] ?? line.typeList[0]!)
  const cargoTypes = computed(() => (['C', 'S'] as const).filter(type => sameWays.value.some(way => Number(way[`supportCargo${type}`]) === 1)))
  const kind = computed(() => offerKind(way.value, chosen.cargoType))
  const offers = computed((): Offer[] => !kind.value ? [] : kind.value.load ? foundOffers.value : trainTypes.map(({ value }) => ({ trainType: value })))
  const isBox = computed(() => chosen.cargoType === 'C')
  const isCaged = computed(() => isCageTrain(way.value, chosen.cargoType))
  /** Ships, lorries and cage trains are priced whatever they carry. */
  const hasClasses = computed(() => !isBox.value && !['W', 'R', 'L'].includes(way.value.businessType) && !isCaged.value)
  const boxes = computed(() => [...pricedBoxes.value, ...boxTypes.map(({ value }) => value).filter(code => !pricedBoxes.value.includes(code))])

  function basis(): LineQuery {
    const { businessType, tpType } = way.value
    return {
      skuTransportLineId: line.id,
      cargoType: chosen.cargoType,
      businessType,
      tpType,
      ctnType: isBox.value ? chosen.ctnType : undefined,
      cargoCode: hasClasses.value ? chosen.cargoCode : undefined,
    }
  }

  let latest = 0
  let lastStep: Step = 'cargo'
  /** Nothing when it failed, or when the choice has changed meanwhile. */
  async function answerTo<T>(question: number, asking: Promise<ApiReply<T[]>>) {
    const reply = await asking
    if (question !== latest)
      return
    if (isOk(reply))
      return reply.data
    failure.value = failureText(reply)
  }

  async function findCargo(question: number) {
    const { businessType, tpType } = way.value
    Object.assign(chosen, { ctnType: '', cargoCode: '' })
    if (isBox.value) {
      pricedBoxes.value = []
      const found = await answerTo(question, getCtnTypeList({ transportLineId: line.id, businessType, tpType }))
      if (!found)
        return false
      pricedBoxes.value = found
      if (tpType !== 'CKD')
        chosen.ctnType = boxes.value[0] ?? ''
    }
    else if (hasClasses.value) {
      const found = cargoClasses.value.length ? cargoClasses.value : await answerTo(question, goodsApi.getGoodsType())
      if (!found)
        return false
      cargoClasses.value = found
      if (tpType !== 'CKD')
        chosen.cargoCode = found[0]?.currentCode ?? ''
    }
    return true
  }

  async function findOffers(question: number) {
    chosen.offer = 0
    foundOffers.value = []
    if (!kind.value?.load || (isBox.value && !chosen.ctnType))
      return true
    const { load, other } = kind.value
    const found = await answerTo(question, load(basis()))
    if (found)
      foundOffers.value = other ? [...found, other] : found
    return Boolean(found)
  }

  async function findPrices(question: number) {
    const offer = offers.value[chosen.offer]
    const query = kind.value && offer ? kind.value.price(offer) : {}
    const isOpen = !query || (isBox.value && !chosen.ctnType)
    const found = isOpen ? [] : await answerTo(question, goodsApi.getskuPriceDetail({ ...basis(), ...query }))
    if (question === latest)
      prices.value = found
  }

  async function ask(from: Step) {
    const question = ++latest
    lastStep = from
    prices.value = undefined
    failure.value = ''
    if (from === 'cargo' && !await findCargo(question))
      return
    if (from !== 'prices' && !await findOffers(question))
      return
    await findPrices(question)
  }

  function chooseCargoType(cargoType: string) {
    chosen.cargoType = cargoType
    void ask('cargo')
  }
  function chooseWay(tpType: string) {
    chosen.tpType = tpType
    chooseCargoType(cargoTypes.value[0] ?? 'S')
  }
  function chooseMode(businessType: string) {
    chosen.businessType = businessType
    chooseWay(ways.value[0]!.tpType)
  }

  /** For a form: writing a field chooses, and asks for what follows. */
  function field<Key extends keyof typeof chosen>(key: Key, choose: (value: typeof chosen[Key]) => void) {
    return computed({
      get: () => chosen[key],
      // A second tap on what is chosen takes nothing back.
      set: value => value !== undefined && value !== chosen[key] && choose(value),
    })
  }
  const simple = <Key extends keyof typeof chosen>(key: Key, step: Step) => field(key, (value) => {
    chosen[key] = value
    void ask(step)
  })

  return {
    fields: {
      businessType: field('businessType', chooseMode),
      tpType: field('tpType', chooseWay),
      cargoType: field('cargoType', chooseCargoType),
      ctnType: simple('ctnType', 'offers'),
      cargoCode: simple('cargoCode', 'offers'),
      offer: simple('offer', 'prices'),
    },
    ways,
    way,
    cargoTypes,
    kind,
    isCaged,
    boxes,
    hasClasses,
    cargoClasses,
    offers,
    prices,
    failure,
    /** Begins with what the line offers first. */
    begin: () => chooseMode(line.typeList[0]!.businessType),
    retry: () => ask(lastStep),
    /** They may have changed since; what was chosen stays. */
    renewPrices: () => ask('prices'),
  }
}
