/*
 * Asks for a ship's dated statuses by vessel and voyage, and passes on calls from './vehicle' so
 * that both can be imported from here.
 */
import { GET, listOf, query } from './endpoint'

export interface TrendEvent {
  eventTime: string
  status: string
}

/** Both texts empty ask for all ships. */
export const getShipTrendList = GET('/industry/hhShipTask/getListByVesselAndVoyage', query<{ vessel: string, voyage: string }>(), listOf<TrendEvent>())

/**
 * The same function as getShipTrendList, under a second name.
 */
export default { vehiclePage: getShipTrendList }
export {
  addObj,
  addShip,
  delObjsById,
  delShipById,
  getAllRegistryPort,
  getModelStandard,
  getObj,
  getShip,
  getShipList,
  getStandardModel,
  getVehicleModel,
  getVehicleStandard,
  judgeHaveShipInfo,
  judgeHaveVehicle,
  putObj,
  putShip,
} from './vehicle'
