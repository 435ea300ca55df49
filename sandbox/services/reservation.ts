/*
 * Fills in a reservation over several spoken sentences, using word lists and patterns only. Each
 * request brings a text and perhaps a session id; the text is normalised, the kind of reservation
 * recognised, and what the matching reader finds is merged into the fields kept for that session.
 * missingOf then lists what is still open, and the first open item becomes the next question.
 * Readers return only what they found, so that merging leaves earlier answers standing.
 */
import type { Hono } from 'hono'
import { idOf } from '../core'
import { dicts } from '../data/dicts'

/**
 * Stands for the server that reads reservations out of what people say. It knows the words that
 * are used at the port, and nothing of what lies between them.
 */
type Fields = Record<string, any>
/**
 * `type` stays empty until a sentence names a kind of reservation, and no fields are gathered
 * before that.
 */
interface Talk { type?: string, fields: Fields }

const talks = new Map<string, Talk>()

/**
 * The first match wins, so the order matters: a text with both 危险 and 集装箱 is SPECIAL, not
 * CONTAINER.
 */
const types: [type: string, words: RegExp][] = [
  ['SPECIAL', /特种|危险|罐车|危化/],
  ['OTHER', /其他预约|小车|施工|辅助/],
  ['BULK', /散货|矿粉|焦炭|钢卷|玉米/],
  ['CONTAINER', /集装箱|[提进还送取].{0,8}[空重]|[空重]箱|箱子|[24]0尺/],
]

const numerals: Record<string, string> = { 一: '1', 两: '2', 俩: '2', 二: '2' }
/** As a keyboard would have written it. */
function written(text: string) {
  // Later patterns expect capitals and digits: "两个四十尺" becomes "2个40尺". A numeral is changed only
  // in front of a measure word, which leaves it alone inside names.
  return text.toUpperCase()
    .replace(/二十尺|二零/g, '20尺')
    .replace(/四十尺|四零|大柜/g, '40尺')
    .replace(/([一两俩二])(?=[个只箱])/g, (_, numeral) => numerals[numeral]!)
}

/** "委托号改成 WT123", with what each word stands for. */
const named: Record<string, string> = {
  联系人: 'contacts',
  联系方式: 'contactPhone',
  联系电话: 'contactPhone',
  货物来源地: 'startAddress',
  货物重量: 'bulkWeight',
  预装重量: 'bulkWeight',
  预装件数: 'bulkAmount',
  件数: 'bulkAmount',
  备注: 'remark',
  进门货物名称: 'inCargo',
  出门货物名称: 'outCargo',
}
const namedOfWork: Record<string, string> = {
  委托号: 'wtno',
  校验码: 'vercode',
  提单号: 'billno',
  箱1箱号: 'ctnno1',
  箱2箱号: 'ctnno2',
  箱1箱型: 'ctn1Type',
  箱2箱型: 'ctn2Type',
  箱1皮重: 'ctn1Weight',
  箱2皮重: 'ctn2Weight',
  箱1内外贸: 'ctn1Trade',
  箱2内外贸: 'ctn2Trade',
  箱2自带箱: 'ctn2Own',
  食品箱: 'markFoodBox',
}
const codes: Record<string, string> = { 外贸: '1', 内贸: '2', 是: '1', 否: '0' }
function valuesOf(text: string, names: Record<string, string>) {
  return Object.fromEntries(Object.entries(names).flatMap(([name, key]) => {
    // The value runs up to the next space or punctuation mark: "备注：易碎，" gives 易碎 for remark. Words
    // listed in `codes` are replaced by their code, so 外贸 becomes '1'.
    const value = new RegExp(`${name}(?:改成|改为|换成|是|为|:|：)?\\s*([^\\s，。,;；]+)`).exec(text)?.[1]
    return value ? [[key, codes[value] ?? value]] : []
  }))
}

/**
 * The position is the value sent as glyhType: 港口优惠 gives '1'.
 */
const discounts = ['不申请', '港口优惠', '班列优惠']
/**
 * The first match wins, and the loose patterns must stay last: "进空箱" is '04', but a bare 空 tested
 * earlier would make it '02'.
 */
const operations: [code: string, words: RegExp][] = [['01', /提重|[提取拉].{0,8}重/], ['02', /提空|[提取拉].{0,8}空/], ['03', /进重|[进送还交].{0,8}重/], ['04', /进空|[进送还交].{0,8}空/], ['02', /空箱|空/], ['01', /重箱/]]

function workOf(text: string): Fields {
  const zytype = operations.find(([, words]) => words.test(text))?.[0]
  const count = /([12])[个只]/.exec(text)?.[1]
  const size = /([24]0)尺/.exec(text)?.[1]
  const [ctnno1, ctnno2] = text.match(/[A-Z]{4}\d{7}/g) ?? []
  const type = size && size + (/高/.test(text) ? 'HQ' : 'GP')
  // Undefined entries are dropped, or they would overwrite known values when readContainer merges.
  // Fields given by name come last and so prevail over those found by pattern: "2个40尺高箱" yields
  // ctnnum 2 and ctn1Type 40HQ.
  return Object.fromEntries(Object.entries({
    zytype,
    ctnnum: Number(count) || (ctnno2 && 2) || undefined,
    ctnno1,
    ctnno2,
    ctn1Type: type,
    wtno: /\bWT\w+/.exec(text)?.[0],
    ...valuesOf(text, namedOfWork),
  }).filter(([, value]) => value !== undefined))
}

function readContainer(text: string, fields: Fields) {
  const place = dicts.container_appoint_place!.find(({ label, value }) => text.includes(label!) || text.includes(value!))
  const glyhType = discounts.findIndex(name => text.includes(name))
  const found = { ...place && { zyplace: place.value }, ...glyhType >= 0 && { glyhType: String(glyhType) } }
  const works: Fields[] = fields.orderDetails ?? []
  // "作业2" points at index 1; without a number the first work is meant.
  const at = Number(/作业(\d)/.exec(text)?.[1] ?? 1) - 1
  const parts = text.split(/再|还有|另外/).map(workOf)
  // Each part of the sentence is laid over the work at its place, with one container as the
  // default. For two containers the second takes the type of the first unless it has its own.
  const changed = parts.map((part, next): Fields => ({ ctnnum: 1, ...works[at + next], ...part })).map(work =>
    work.ctnnum === 2 ? { ctn2Type: work.ctn1Type, ...work } : work)
  // Replaces just the works spoken of: with two works known, a sentence on 作业2 leaves the first as
  // it is, and an index past the end appends. If no part held anything, orderDetails is left out
  // and the old list remains.
  return { ...found, ...parts.some(part => Object.keys(part).length) && { orderDetails: works.toSpliced(at, changed.length, ...changed) } }
}

const cargoKinds = ['普货', '普危', '危险品']
function readVisit(text: string, fields: Fields) {
  const place = dicts.bulk_appoint_place!.find(({ label }) => text.includes(label!))
  const way = (key: 'in' | 'out', verb: string) => {
    // 1 is empty, 2 is loaded, and 0 means not mentioned: "空进重出" gives inType 1 and outType 2.
    const state = [`空${verb}`, `重${verb}`].findIndex(word => text.includes(word)) + 1
    const kind = cargoKinds.findIndex(word => text.includes(word)) + 1
    // Cargo is noted only for a loaded direction, whether this sentence says so or an earlier one
    // did.
    const isLoaded = (state || fields[`${key}Type`]) === 2
    // The lookbehind keeps 预装, which speaks of the planned weight or count, from being read as
    // cargo. "装危险品甲醇" gives 危险品甲醇.
    const cargo = /(?<!预)[装拉运](\p{Script=Han}{2,8})/u.exec(text)?.[1]
    return { ...state && { [`${key}Type`]: state }, ...isLoaded && kind && { [`${key}CargoType`]: kind }, ...isLoaded && cargo && { [`${key}Cargo`]: cargo } }
  }
  return { ...place && { zyplaceCode: place.value, zyplaceName: place.label }, ...way('in', '进'), ...way('out', '出') }
}

function readBulk(text: string, { entrustList }: Fields): Fields {
  const numbers = text.match(/\bWT\w+/g) ?? []
  const [former, entrustNo] = numbers
  // In a correction the first number is the old one and the second the new: "WT1委托号改成WT2" swaps
  // that entry and keeps the others.
  if (entrustList && text.includes('委托号改成'))
    return { entrustNo, entrustList: entrustList.map((one: Fields) => one.entrustNo === former ? { entrustNo } : one) }
  const weight = /(\d+(?:\.\d+)?)吨/.exec(text)?.[1]
  return {
    ...numbers[0] && { entrustNo: numbers[0] },
    ...numbers.length > 1 && { entrustList: numbers.map(entrustNo => ({ entrustNo })) },
    ...weight && { bulkWeight: weight },
  }
}

/** What is still needed, in the order of the questions. */
function missingOf({ type, fields }: Talk): [name: string, question: string, suggestions?: string[]][] {
  const { orderDetails: [work] = [{}] } = fields as { orderDetails?: Fields[] }
  // The last element of each row is truthy when its question needn't be asked. Thus ctnno1 is
  // asked only for work '03' or '04', and a cargo only for directions that aren't empty. For
  // containers only the first work is examined.
  const all: [name: string, question: string, suggestions?: string[], isThere?: unknown][] = type === 'CONTAINER'
    ? [
        ['zytype', '请问是提箱还是进箱？（如：提两个40尺空箱）', ['提空', '提重', '进空', '进重'], work!.zytype],
        ['vehicle', '请提供车牌号（如：津C12345）', [], fields.truckno],
        ['zyplace', '请问到哪个码头或场站作业？', dicts.container_appoint_place!.slice(0, 4).map(({ label }) => label!), fields.zyplace],
        ['wtno', '请提供委托号（如：WT269001）', [], work!.wtno || !['PSA', 'XDF', 'LYGKY', 'XYT', 'KXZX'].includes(fields.zyplace) || work!.zytype === '03'],
        ['ctnno1', '请提供箱号（如：HCXU4120317）', [], work!.ctnno1 || !['03', '04'].includes(work!.zytype)],
      ]
    : type === 'BULK'
      ? [
          ['vehicle', '请提供车牌号', [], fields.truckno],
          ['entrustNo', '请提供委托号', [], fields.entrustNo],
          ['bulkWeight', '请问预装多少吨？', ['30吨', '35吨'], fields.bulkWeight],
        ]
      : [
          ['vehicle', '请提供车牌号', [], fields.truckno],
          ['zyplace', '请问到哪里作业？', dicts.bulk_appoint_place!.slice(0, 3).map(({ label }) => label!), fields.zyplaceCode],
          ['inType', '请问空车进港还是重车进港？', ['空进重出', '重进空出'], fields.inType && fields.outType],
          ['inCargo', '请问装的什么货？（如：装危险品甲醇）', [], (fields.inType === 1 || fields.inCargo) && (fields.outType === 1 || fields.outCargo)],
        ]
  return all.filter(([, , , isThere]) => !isThere).map(([name, question, suggestions]) => [name, question, suggestions])
}

export default (app: Hono) => {
  app.post('/api/extract/layered/port_reservation', async (c) => {
    const { text: spoken, session_id } = await c.req.json()
    // A session id that isn't known gets replaced, so the caller must go on with the id in the
    // reply.
    const id = session_id && talks.has(session_id) ? session_id : idOf()
    const text = written(spoken)
    const known = talks.get(id) ?? { fields: {} }
    const type = types.find(([, words]) => words.test(text))?.[0]
    // A correction may name anything; only who asks for another service gets one.
    const changes = type && (!known.type || text.endsWith('预约')) && type !== known.type
    // A change of kind starts with empty fields; otherwise the stored object goes on and is
    // changed in place.
    const talk: Talk = changes ? { type, fields: {} } : known
    talks.set(id, talk)
    const reply = { success: true, session_id: id, sub_type: null, action_required: null }
    if (!talk.type)
      return c.json({ ...reply, reservation_type: null, fields: {}, missing_fields: [], is_complete: false, next_question: '请问您要办理哪种预约？', suggestions: ['集装箱预约', '散货预约', '特种预约', '其他预约'] })

    // The last plate named counts, so a sentence that gives the old one and then the new one ends
    // with the new.
    const plate = text.match(/[津冀京鲁豫晋沪苏][A-Z][A-Z\d]{5,6}/g)?.at(-1)
    const phone = /\b1\d{10}\b/.exec(text)?.[0]
    // Later spreads win, so what the reader of this kind finds prevails over fields given by name.
    // The readers still see the fields as they were before this sentence.
    Object.assign(talk.fields, {
      ...plate && { truckno: plate },
      ...valuesOf(text, named),
      ...phone && { contactPhone: phone },
      ...talk.type === 'CONTAINER' ? readContainer(text, talk.fields) : talk.type === 'BULK' ? readBulk(text, talk.fields) : readVisit(text, talk.fields),
    })
    const missing = missingOf(talk)
    const hasTime = /明天|今天|后天|\d点|[一二三四五六七八九十]点/.test(text)
    // With nothing missing, the defaults supply the closing sentence and no suggestions.
    const [, question = '预约信息已整理好，请核对后提交。', suggestions = []] = missing[0] ?? []
    return c.json({
      ...reply,
      reservation_type: talk.type,
      fields: talk.fields,
      missing_fields: missing.map(([name]) => name),
      is_complete: !missing.length,
      next_question: (hasTime ? '预约不分时段，有效期内随时可以进港。' : '') + question,
      suggestions,
    })
  })
}
