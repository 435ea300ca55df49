/*
 * Decides whether an account may quote on a cargo. askStanding gathers the facts from the gateway,
 * and passGates judges them and leads the user to what is missing. Both must be given the same
 * cargo and the same isCompany, because the standing of a company says that it has a vehicle
 * without anyone having asked. A transport type other than 1 or 2 has no needs and passes both.
 */
import type { CargoSource } from '@/orlet/api/order'
import type { ApiReply } from '@/orlet/api/request'
import { isOk } from '@/orlet/api/request'
import { getQualifyInfoByAccountId } from '@/orlet/api/user'
import { judgeHaveShipInfo, judgeHaveVehicle } from '@/orlet/api/vehicle'
import { modal, toast } from '@/orlet/platform/dialogs'
import { go } from '@/orlet/router'

/** What an account must hold to quote on lorry or ship transport. */
const needs = {
  1: { person: ['TRUCKER', '司机'], company: ['FLEET', '车队'] },
  2: { person: ['SHIP_OWNER', '个人船东'], company: ['SHIP_COMPANY', '船公司'] },
} as const

/** What the gateway knows of the account: its qualifications, and whether it has the lorry or ship that a person needs. */
export interface Standing {
  qualifications: { qualifyType: string, isExpired: unknown }[]
  hasVehicle: boolean
}

/**
 * If a request is refused, that reply is handed on as it came, and the caller has to check it
 * before using the data.
 */
export async function askStanding({ capacityType }: CargoSource, isCompany: boolean): Promise<ApiReply<Standing>> {
  const standing = { code: 0, data: { qualifications: [], hasVehicle: true } }
  if (!(capacityType in needs))
    return standing
  // A company needs no lorry or ship of its own, so a ready-made good reply stands in for the
  // request. Number lets the type be 1 or '1'.
  const equipment = isCompany ? { code: 0, data: true } : Number(capacityType) === 1 ? judgeHaveVehicle() : judgeHaveShipInfo()
  const [qualifications, vehicle] = await Promise.all([getQualifyInfoByAccountId(), equipment])
  if (!isOk(qualifications))
    return qualifications as ApiReply<never>
  if (!isOk(vehicle))
    return vehicle as ApiReply<never>
  // Anything but a plain true counts as having no vehicle.
  return { code: 0, data: { qualifications: qualifications.data, hasVehicle: vehicle.data === true } }
}

/** Tells what keeps the account from quoting, with the way to mend it. True when nothing does. */
export async function passGates({ capacityType }: CargoSource, isCompany: boolean, { qualifications, hasVehicle }: Standing) {
  const need = needs[capacityType as keyof typeof needs]
  if (!need)
    return true
  // For type 1, a person needs TRUCKER and a company FLEET.
  const [type, name] = need[isCompany ? 'company' : 'person']
  const own = qualifications.filter(({ qualifyType }) => qualifyType === type)
  // One expired entry of the needed type is enough, even beside a valid one; expired entries of
  // other types do not matter.
  const isExpired = own.some(one => one.isExpired === true)

  if (!own.length || isExpired) {
    const question = isExpired
      ? { title: '认证已过期', content: `${name}认证已过期，不可报价，是否前往重新认证？` }
      : { title: '未认证', content: `未进行${name}认证，不可报价，是否前往认证？` }
    // Whoever agrees leaves for another page, so nothing more is asked. Whoever declines is still
    // told about a missing vehicle.
    if (await modal(question)) {
      if (isCompany)
        go('/pages/user/companyQualify/detail', { type, status: isExpired ? '1' : undefined })
      else
        go('/pages/user/qualify/index')
      return false
    }
  }
  // A missing ship gets a notice without a question, because it has to be added elsewhere; a
  // missing lorry can be added on the page opened below.
  if (!hasVehicle && Number(capacityType) === 2)
    void toast('当前账户下没有船信息，请前往网页管理端进行添加')
  else if (!hasVehicle && await modal({ title: '暂无车辆', content: '当前账户下没有车信息，是否前往添加？' }))
    go('/pages/index/app/driver/list_vehiclemanagement')
  // Declining a question mends nothing, so the verdict is taken from the facts again: TRUCKER
  // still valid but no lorry gives false.
  return own.length > 0 && !isExpired && hasVehicle
}
