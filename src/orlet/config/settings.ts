/** What a build is told by its environment; `.env.example` explains each. */
const env = import.meta.env

/** Addresses may be given relative to where the application is served from. */
function address(value = '') {
  return value.startsWith('/') ? location.origin + value : value
}

/** A list of places, each "id name". */
function placesIn(text = '') {
  return text.split(',').filter(Boolean).map((entry) => {
    const [id = '', name = ''] = entry.trim().split(/ (.*)/)
    return { value: Number(id), label: name }
  })
}

const [longitude = 0, latitude = 0] = (env.VITE_HOME_PORT_POSITION ?? '').split(',').map(Number)

/** Where users reach the platform's own people. */
export const serviceNumber = '0123-45678901'

export const settings = {
  applicationName: '禾川智运',
  gateway: address(env.VITE_GATEWAY_URL),
  /** Where the gateway's stored files lie, when that is another server. */
  fileStore: address(env.VITE_FILE_STORE_URL),
  contentService: address(env.VITE_CONTENT_URL),
  contentAppKey: env.VITE_CONTENT_APP_KEY ?? '',
  contentAppSecret: env.VITE_CONTENT_APP_SECRET ?? '',
  registrationService: address(env.VITE_REGISTRATION_URL),
  /** Extracts port reservations from a conversation; takes the sign-in token. */
  reservationService: address(env.VITE_RESERVATION_URL),
  routeParameterService: address(env.VITE_ROUTE_PARAMETER_URL),
  routeParameterClient: env.VITE_ROUTE_PARAMETER_CLIENT ?? '',
  publicAddressService: address(env.VITE_PUBLIC_ADDRESS_URL),
  /** The face-verification vendor; its secret stays on the server. */
  face: {
    appId: env.VITE_FACE_APP_ID ?? '',
    service: address(env.VITE_FACE_URL),
    signatureService: address(env.VITE_FACE_SIGNATURE_URL),
  },
  /** Client id and secret with a colon between them. */
  oauthClient: env.VITE_OAUTH_CLIENT ?? '',
  passwordKey: env.VITE_PASSWORD_KEY ?? '',
  imAppKey: env.VITE_IM_APP_KEY ?? '',
  imLookupAddress: env.VITE_IM_LOOKUP_ADDRESS ?? '',
  imLinkAddress: env.VITE_IM_LINK_ADDRESS ?? '',
  /** The service's pictures for new groups, `groupAvatar1.png` to `groupAvatar5.png`; without them a group shows its name. */
  imPictures: env.VITE_IM_PICTURES_URL ?? '',
  /** Where the service presents itself. */
  imWebAddress: env.VITE_IM_WEB_URL ?? '',
  /** The service's own sample of a sign-in, apart from this application's; dead without both. */
  imSample: {
    service: address(env.VITE_IM_SAMPLE_URL),
    appKey: env.VITE_IM_SAMPLE_KEY ?? '',
  },
  /** Behind the assistant's dialogues: questions to begin with, under the agent's id, and speech turned into text. */
  dialogue: {
    service: address(env.VITE_DIALOGUE_URL),
    agent: env.VITE_DIALOGUE_AGENT ?? '',
  },
  speechAppId: env.VITE_SPEECH_APP_ID ?? '',
  /** Where the application stands on the web: shared links lead there. Elsewhere than on a phone its own address will do. */
  webAddress: env.VITE_WEB_URL ?? '',
  appCode: env.VITE_APP_CODE ?? '',
  /** What a browser runs; a phone knows it from its package, which was made with the same. */
  version: { name: env.VITE_VERSION_NAME ?? '1.0.0', code: env.VITE_VERSION_CODE ?? '100' },
  /** Title and number of the port's rules on who may drive in, as notices quote them. */
  portEntryRules: env.VITE_PORT_ENTRY_RULES || '《港口车辆进出管理规定》',
  copyright: env.VITE_COPYRIGHT ?? '',
  copyrightLine: env.VITE_COPYRIGHT_LINE ?? '',
  registrationNumber: env.VITE_ICP_NUMBER ?? '',
  /** Where anybody can look up that number. */
  registrationRegister: address(env.VITE_ICP_REGISTER_URL),
  /** Takes reports of faulty or forbidden content. */
  problemReportService: address(env.VITE_PROBLEM_REPORT_URL),
  /** Where boxes with a discount on the motorway pass: refunds name them. */
  tollRefund: {
    stations: placesIn(env.VITE_REFUND_STATIONS),
    wharves: placesIn(env.VITE_REFUND_WHARVES),
  },
  /** Where ship schedules and maps begin. */
  homePort: {
    name: env.VITE_HOME_PORT_NAME ?? '',
    /** Of its district. */
    areaCode: env.VITE_HOME_PORT_AREA ?? '',
    longitude,
    latitude,
    /** Province and city, joined by "-". */
    cityName: env.VITE_HOME_CITY_NAME ?? '',
    cityCode: env.VITE_HOME_CITY_AREA ?? '',
  },
  /** Who helps barges with shore power. */
  shorePower: { name: env.VITE_SHORE_POWER_NAME ?? '', mobile: env.VITE_SHORE_POWER_MOBILE ?? '' },
  map: {
    /** With the places "{z}", "{x}" and "{y}". */
    tiles: address(env.VITE_MAP_TILES),
    /** This application's own with the service that searches places. */
    key: env.VITE_MAP_KEY ?? '',
    /** Where the same service draws a route as a picture. */
    pictures: address(env.VITE_STATIC_MAP_URL),
    /** Route planners on the web, for phones without the map application. */
    routes: {
      amap: address(env.VITE_AMAP_ROUTES_URL),
      baidu: address(env.VITE_BAIDU_ROUTES_URL),
      tencent: address(env.VITE_TENCENT_ROUTES_URL),
    },
    /** This application's registration with the last of them. */
    referer: env.VITE_TENCENT_REFERER ?? '',
  },
  /** Storage areas of the gateway that uploads go to. */
  storage: {
    general: env.VITE_OSS_GENERAL ?? '',
    avatar: env.VITE_OSS_AVATAR ?? '',
    certification: env.VITE_OSS_CERTIFICATION ?? '',
    driverLicense: env.VITE_OSS_DRIVER_LICENSE ?? '',
    /** Photos and papers of the port's services. */
    portDocuments: env.VITE_OSS_PORT_DOCUMENTS ?? '',
    proof: env.VITE_OSS_PROOF ?? '',
    vehicle: env.VITE_OSS_VEHICLE ?? '',
    ship: env.VITE_OSS_SHIP ?? '',
    orderAttachment: env.VITE_OSS_ORDER_ATTACHMENT ?? '',
    helpAndApprovals: env.VITE_OSS_HELP_AND_APPROVALS ?? '',
  },
} as const
