import type { ApiFailure, RequestOptions } from './request'
import { settings } from '../config/settings'
import { callGateway } from './request'

export interface Suggestion {
  text: string
  action?: string
  params?: unknown
}

/** This server's nulls arrive as they are. */
export interface ExtractionReply {
  success: boolean
  session_id: string
  /** "CONTAINER", "BULK", "SPECIAL" or "OTHER". */
  reservation_type?: string
  sub_type?: string
  /** What has been understood so far. */
  fields?: Record<string, unknown> | null
  /** The first one is what `next_question` asks for. */
  missing_fields?: string[] | null
  is_complete?: boolean
  action_required?: string
  next_question?: string | null
  suggestions?: (string | Suggestion)[] | null
}

export default {
  extractReservation: (data: { text: string, session_id: string | null }, getTask?: RequestOptions['getTask']) => callGateway({
    url: '/api/extract/layered/port_reservation',
    method: 'POST',
    baseURL: settings.reservationService,
    data,
    getTask,
  }) as Promise<unknown> as Promise<ExtractionReply | ApiFailure>,
}
