import type { AnyRecord } from './answers'
import type { Id, Paged } from './endpoint'
import { anyPage } from './answers'
import { answer, body, DELETE, GET, listOf, pageOf, POST, PUT, query } from './endpoint'

export interface Vehicle {
  id: string
  /** The plate. */
  vehicle: string
  plateColorCode: string
  plateColorName: string
  vehicleCategoryCode?: string
  vehicleCategoryName?: string
  /** "0" carries freight, "1" only visits the port. */
  vehicleType?: string
  contacts: string
  contactPhone: string
  contactCertNo?: string
  remark?: string
  insurer?: string
  insureNo?: string
  insureAmount?: Id
  insureBegin?: string
  insureEnd?: string
  createUserName?: string
  createTime?: string
  /** There for a lorry. */
  vehicleFreightVO?: AnyRecord | null
  /** There for a vehicle that only visits the port. */
  vehicleRoutineVO?: AnyRecord | null
}

export interface VehicleFilter {
  vehicle?: string
  vehicleCategoryCode?: string
  /** Several codes, joined by ",". */
  vehicleCategoryCodes?: string
  contacts?: string
  contactPhone?: string
}

export interface Ship {
  id: string
  shipCode: string
  shipTypeCode: string
  shipTypeName?: string
  /** The IMO number. */
  cusNo: string
  /** The port's name. */
  registryPort: string
  shipNameEn: string
  shipNameCn: string
  shipCompany: string
  /** A country's code. */
  shipNationality: string
  shipNationalityName?: string
  /** "YYYY-MM-DD". */
  buileddate?: string
  markLiner?: string
  markBarge?: string
  callsign?: string
  mmsi?: string
  shipTel?: string
  /** Measures, and the paths of stored certificates. */
  [field: string]: string | undefined
}

export interface OwnTruck {
  /** The plate. */
  vehicle: string
  vehTypeName: string
  axleNum: Id
}

export interface VehicleStandard {
  id: Id
  vehicleLength: Id
  loadMin: Id
  loadMax: Id
  volumeMin: Id
  volumeMax: Id
  /** Of the box, in metres. */
  lengthMin: Id
  lengthMax: Id
  heightMin?: Id
  heightMax?: Id
  widthMin?: Id
  widthMax?: Id
}

export default {
  vehiclePage: GET('/industry/vehicle/page', query(), anyPage),
}

export const getVehiclePage = GET('/industry/vehicleInfo/page', query<Paged<VehicleFilter>>(), pageOf<Vehicle>())
export const getObj = GET('/industry/vehicleInfo/{id}', answer<Vehicle>())
export const addObj = POST('/industry/vehicleInfo', body<AnyRecord>())
export const putObj = PUT('/industry/vehicleInfo', body<AnyRecord>())
export const delVehicle = DELETE('/industry/vehicleInfo', body<Id[]>())
export const delObjsById = DELETE('/industry/vehicle/{id}')
export const getVehicleList = GET('/industry/vehicle/list', query(), listOf<OwnTruck>())

export const getVehicleModel = GET('/industry/vehicleModel/list', listOf<{ id: Id, vehicleModelCode: string }>())
export const getVehicleStandard = GET('/industry/vehicleStandard/list', listOf<VehicleStandard>())
/** The ids of the standards that fit a model, by the model's id. */
export const getModelStandard = GET('/industry/vehicleRelation/list/modelStandard', answer<Record<string, Id[]>>())
/** The ids of the models that fit a standard, by the standard's id. */
export const getStandardModel = GET('/industry/vehicleRelation/list/standardModel', answer<Record<string, Id[]>>())

export const judgeHaveVehicle = GET('/industry/vehicle/check/judgeHaveVehicle', answer<boolean>())
export const judgeHaveShipInfo = GET('/industry/shipInfo/check/judgeHaveShipInfo', answer<boolean>())

export const getShipList = GET('/industry/shipInfo/getShipInfoByComp', query<Paged>(), pageOf<Ship>())
export const getShip = GET('/industry/shipInfo/{id}', answer<Ship>())
export const addShip = POST('/industry/shipInfo', body<Partial<Ship>>())
export const putShip = PUT('/industry/shipInfo', body<Partial<Ship>>())
export const delShipById = DELETE('/industry/shipInfo', body<Id[]>())
/** Ports are the nodes of type "1". */
export const getAllRegistryPort = GET('/sku/sysMainNode/list?nodeType={nodeType}', listOf<{ nodeName: string }>())
