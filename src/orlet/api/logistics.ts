/*
 * Turns an utterance into route parameters, and those into routes ready for display. The text goes
 * to one of two extraction endpoints, and the reply gains `processedParams` once it holds
 * validated parameters; the caller passes these to `getRouteOptions`. Nothing is remembered here,
 * so the caller carries the session id and the parameters from one call to the next.
 */
import type { ApiFailure, ApiReply } from './request'
import type { PathQuery, RouteParameters } from './routeOption'
import { settings } from '../config/settings'
import { body, POST } from './endpoint'
import { getPath } from './goods'
import { failureText, isOk } from './request'
import { analyzeUserInput, getDestinationPorts, mockVoiceRecognition } from './routeDemo'
import { buildPathQuery, shapeRoute } from './routeOption'

interface Utterance {
  text: string
  session_id?: string
  confidence?: number
  audio_duration?: number
}

export interface RouteParameterReply {
  session_id?: string
  /** "confirmation" and "result" are complete, "clarification" asks back. */
  response_type?: string
  message?: string
  start_is_specific_enough?: boolean
  start_specificity_issue?: string
  end_is_specific_enough?: boolean
  end_specificity_issue?: string
  /** Something to look at beside the message: its kind, and JSON text. */
  type?: string
  dataStr?: string
  extracted_params?: { validated_params?: RouteParameters }
  /** Ready for `getRouteOptions`. */
  processedParams?: PathQuery
}

const parameterServer = { baseURL: settings.routeParameterService, useBasicAuth: true }

export const insetPathPlanningLog = POST('/sku/pathPlanningLog')
/**
 * Only this endpoint sets its own timeout; the other two use the shared options as they are.
 */
export const getRouteAddress = POST('/api/extract/v2/route-parameters', body<Utterance>(), { ...parameterServer, timeout: 100_000 })
export const getRouteVoice = POST('/api/extract/voice/route-parameters', body<Utterance>(), parameterServer)
export const getRouteConfirm = POST('/api/confirm/route-parameters', body<{ session_id: string, is_confirmed: boolean }>(), parameterServer)

/** This server answers without the gateway's envelope. */
const readReply = (call: Promise<ApiReply>) => call as Promise<unknown> as Promise<RouteParameterReply | ApiFailure>

/**
 * Both extraction calls differ only in their endpoint, so it is passed in.
 */
function extractWith(send: typeof getRouteAddress) {
  return async (text: string, sessionId?: string | null, confidence?: number | null, audioDuration?: number): Promise<RouteParameterReply | ApiFailure> => {
    // `||` also drops an empty session id, whereas `??` lets a confidence of 0 through.
    const reply = await readReply(send({
      text,
      session_id: sessionId || undefined,
      confidence: confidence ?? undefined,
      audio_duration: audioDuration,
    }))
    // The `in` test tells a parameter reply from a failure. Failures and questions back to the
    // user are returned unchanged.
    const found = 'extracted_params' in reply && reply.extracted_params?.validated_params
    return found ? { ...reply, processedParams: buildPathQuery(found) } : reply
  }
}

export const dealRouteInfo = extractWith(getRouteAddress)
export const dealRouteVoice = extractWith(getRouteVoice)

/**
 * Unlike the extraction calls, this adds no `processedParams`.
 */
export function dealRouteConfirm(sessionId: string, confirmed = true) {
  return readReply(getRouteConfirm({ session_id: sessionId, is_confirmed: confirmed }))
}

/** An unsuccessful search gives no routes and says why. */
export async function getRouteOptions(params: PathQuery) {
  const reply = await getPath(params)
  if (isOk(reply)) {
    // Ids count from 1 in the server's order, so they are unique only within one reply.
    const routes = reply.data.map((path, index) => shapeRoute(path, index + 1, params))
    return { code: 0, msg: '获取成功', data: { routes } }
  }
  // A failure with code 0 or none becomes -1, so it can't pass for success; a code such as 5 is
  // kept.
  return { code: reply.code || -1, msg: failureText(reply, '获取路线失败'), data: { routes: [] } }
}

export { analyzeUserInput, getDestinationPorts, getPath, mockVoiceRecognition }

export default {
  insetPathPlanningLog,
  dealRouteInfo,
  dealRouteVoice,
  getRouteOptions,
  mockVoiceRecognition,
  analyzeUserInput,
  getDestinationPorts,
}
