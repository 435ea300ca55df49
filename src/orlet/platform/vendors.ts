import type { ImService } from './imService'

export interface PushService {
  init: () => void
  /** Asks for the permission where the phone wants to be asked; false when notifications are off. */
  notificationsAllowed: () => Promise<boolean>
  openNotificationSettings: () => void
  onConnection: (listener: (connected: boolean) => void) => void
  /** `opened` when the user tapped the notification. */
  onNotification: (listener: (event: { opened: boolean }) => void) => void
  registrationId: () => Promise<string>
  setAlias: (alias: string, sequence: number) => void
  deleteAlias: (sequence: number) => void
  clearBadge: () => void
}

export interface WeChat {
  /** Asks for the authorisation alone, without the user's profile. */
  authorize: () => Promise<{ code?: string }>
  shareLink: (link: { href: string, title: string, summary: string, imageUrl: string }) => Promise<void>
}

export interface FaceCheck {
  /** What the service wants to know of this phone; it travels to the gateway as it is. */
  getMetaInfo: () => unknown
  /** Resolves when the check has ended, however it went: the outcome is the gateway's to tell. */
  verify: (options: { certifyId: string, extParams: Record<string, string> }) => Promise<{ code: string | number }>
}

export interface QrScanner {
  /**
   * Reads one QR code with the camera, vibrates and says nothing; no text when the user turned
   * away. Rejects when it cannot be started: then the application's own scanner takes over.
   */
  scan: () => Promise<string | undefined>
}

/** What a speech engine tells, by the codes that `platform/speech` names. */
export interface SpeechReport {
  code: number
  /** The text that was heard, how loud it is, or what went wrong. */
  msg?: string | number
  /** Nothing more of this utterance will come. */
  isLast?: boolean
  /** How long the speaking will take, in milliseconds. */
  duration?: number
}

type SpeechListener = (report: SpeechReport) => void

export interface SpeechEngine {
  /** Once, before anything else. */
  init: (options: { appId: string, speaker: string, accent: string }) => void
  /** Hears one utterance: text and volume, then the end or an error. */
  listen: (listener: SpeechListener) => void
  stopListening: () => void
  /** Tells when it begins to speak, and when it has ended. */
  speak: (text: string, listener: SpeechListener) => void
  stopSpeaking: () => void
  /** Waits in the background for the wake word. */
  startWakeUp: (listener: SpeechListener) => void
  stopWakeUp: () => void
}

/** Audio and video calls between two users of the messaging service. */
export interface Calls {
  /** Type 1 without pictures, 2 with them. */
  start: (call: { remoteUserAccid: string, currentUserAccid: string, type: 1 | 2, remoteShowName: string }) => void
}

export type PayMethod = 'wechat' | 'alipay' | 'apple' | 'money' | 'offline'

export interface Payment {
  /** Whether this phone has what the method needs. */
  offers: (method: PayMethod) => boolean
  /** Opens the provider's screens with what the gateway prepared; the gateway alone knows whether money moved. */
  pay: (method: PayMethod, parameters: unknown) => Promise<'ended' | 'failed' | 'cancelled'>
}

/** A place on the map, as far as the service knows it. */
export interface MapPlace {
  name: string
  province: string
  city: string
  district: string
  address: string
  /** Six digits, of the district. */
  adcode: string
  /** Longitude and latitude (GCJ-02), joined by ",". */
  location: string
}

/** Searches places; `key` is this application's own with the service. Both reject when the service was not reached. */
export interface PlaceService {
  /** The nearest first. */
  search: (text: string, near: string, key: string) => Promise<MapPlace[]>
  /** What lies at a location. */
  describe: (location: string, key: string) => Promise<MapPlace | undefined>
}

/**
 * What only the makers of other services can supply: their SDKs and plugins. A build for real
 * phones fills this record in `src/vendors.ts`; without an entry the capability is not there,
 * and the screens say so. In development the sandbox plays some of the parts.
 */
export interface Vendors {
  calls: Calls
  payment: Payment
  im: ImService
  push: PushService
  wechat: WeChat
  face: FaceCheck
  scanner: QrScanner
  places: PlaceService
  speech: SpeechEngine
}

export const vendors: Partial<Vendors> = {}
