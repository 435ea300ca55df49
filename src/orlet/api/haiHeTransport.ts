import type { Id, Paged } from './endpoint'
import { body, GET, listOf, pageOf, POST, PUT, query } from './endpoint'

export interface ShipTask {
  id: Id
  vessel: string
  voyage: string
  shipDate?: string
  /** 0 open, 1 finished. */
  status: string | number
}

export interface ShipTaskLog {
  createTime: string
  /** What the crew wrote. */
  status: string
  createUser: string
}

interface ShipTaskLogForm {
  shipTaskId: Id
  status: string
  /** "YYYY-MM-DD HH:mm:ss" */
  eventTime: string
}

export default {
  getShipMissions: GET('/industry/hhShipTask/driver/page', query<Paged<{ keyword?: string }>>(), pageOf<ShipTask>()),
  getShipTaskLog: GET('/industry/hhShipTaskLog/id/{id}', listOf<ShipTaskLog>()),
  submitShipTask: POST('/industry/hhShipTaskLog', body<ShipTaskLogForm>()),
  // The gateway knows it by this path, with both slashes.
  finishTask: PUT('/industry//hhShipTask/finish/{id}'),
}
