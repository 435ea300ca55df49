/*
 * Builds the calls that lead up to a face check. Tickets are fetched with an access token,
 * `doSign` takes a ticket and a nonce, and `getFaceId` hands the signature on with the person's
 * data. App id and version are the same throughout.
 */
import { settings } from '../config/settings'
import { body, GET, POST, query } from './endpoint'

const { appId, service, signatureService } = settings.face
const version = '1.0.0'
/**
 * `doSign` spreads this too, but its own `baseURL` comes later and wins.
 */
const vendor = { baseURL: service }

const orderFaceCheck = POST('/server/getfaceid?orderNo={orderNo}', body<Record<string, string>>(), vendor)

/** The face-verification vendor's web service. Its access token comes from the server, never from here. */
export default {
  doSign: GET('/ems-partner/cert/signature', query('nonce', 'ticket', 'userid'), { ...vendor, baseURL: signatureService, params: { appid: appId, version } }),
  getSignTicket: GET('/oauth2/api_ticket', query('access_token', 'user_id'), { ...vendor, params: { app_id: appId, type: 'SIGN', version } }),
  getNonceTicket: GET('/oauth2/api_ticket', query('access_token', 'user_id'), { ...vendor, params: { app_id: appId, type: 'NONCE', version } }),
  // `orderNo` is passed twice: first for the placeholder in the address, then within the body.
  getFaceId: (userId: string, orderNo: string, name: string, idNo: string, sign: string, nonce: string) =>
    orderFaceCheck(orderNo, { appId, orderNo, name, idNo, userId, version, sign, nonce }),
}
