/*
 * Ties each way of travel to the wording, requests and detail page that its waybill screens need,
 * so that a screen can work from one entry picked by its ModeName. Railway, sea and river share
 * their search and number settings, while highway is searched by truck and shows waybillNo.
 */
import type { Waybill } from '@/orlet/api/waybill'
import { getRiverPagePartA, getSeaPagePartA, getWaybillLand, waybillRailway } from '@/orlet/api/order'
import { getWaybillLandDetail, getWaybillRialWayDetail, getWaybillSeaDetail } from '@/orlet/api/waybill'

interface Mode {
  title: string
  /**
   * The land requests stand for the type of all four modes, so another mode's request must be
   * callable in the same way.
   */
  pageList: typeof getWaybillLand
  /** What the list is searched by. */
  search: 'truckno' | 'waybillId'
  searchHint: string
  /** The number that its waybills go by. */
  number: keyof Pick<Waybill, 'waybillNo' | 'waybillId'>
  detail: string
  getOne: typeof getWaybillLandDetail
}

/**
 * Without `as const` the two 'waybillId' values would widen to string and no longer satisfy Mode.
 */
const byNumber = { search: 'waybillId', searchHint: '请输入运单号检索', number: 'waybillId' } as const
const path = '/pages/business/wayBill'

/** The issuer's waybills, by how they travel. */
export const modes = {
  highway: { title: '公路运单', pageList: getWaybillLand, search: 'truckno', searchHint: '请输入车号检索', number: 'waybillNo', detail: `${path}/detail_waybill`, getOne: getWaybillLandDetail },
  railway: { ...byNumber, title: '铁路运单', pageList: waybillRailway, detail: `${path}/detail_railway_waybill`, getOne: getWaybillRialWayDetail },
  sea: { ...byNumber, title: '海运运单', pageList: getSeaPagePartA, detail: `${path}/detail_sea_waybill`, getOne: getWaybillSeaDetail },
  river: { ...byNumber, title: '内河运单', pageList: getRiverPagePartA, detail: `${path}/detail_river_waybill`, getOne: getWaybillSeaDetail },
} satisfies Record<string, Mode>

/**
 * The keys stay the four literal names because `modes` is checked with `satisfies`; an annotation
 * as Record would turn this into string.
 */
export type ModeName = keyof typeof modes
