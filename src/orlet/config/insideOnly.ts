/**
 * What the application alone may tell a screen: words that it shows as its own, outcomes, and records
 * that are accepted unseen. Anybody can write a link or print a code: what comes from outside loses these.
 */
const insideOnly: Record<string, string[]> = {
  '/pages/pay/result': ['payState'],
  '/pages/public/error': ['errMsg'],
  '/pages/public/richtext': ['title'],
  '/pages/oa/start-flow/start-flow': ['flowName'],
  '/pages/oa/flow-detail/flow-detail': ['processName'],
  '/pages/user/address/list': ['address', 'countryCode', 'areaCode'],
  '/pages/user/invitation/components/vehicleSelect': ['data'],
  '/pages/order/attachment_upload': ['orderId', 'orderTransportId'],
  '/pages/order/contract/contract': ['orderId', 'partaAccountId', 'partbAccountId'],
  '/pages/business/components/contract': ['orderId', 'partaAccountId', 'partbAccountId'],
  '/pages/shortHaul/order/components/takeOrder': ['orderId'],
  '/pages/portService/components/map': ['name', 'location'],
  '/pages/portService/container/result': ['type', 'msg', 'vehicle', 'plateColor', 'zyplace'],
  '/pages/portService/longTermCard/addAgreement': ['mtCompName'],
  '/pages/shipDeclaration/form': ['shipName'],
  '/pages/Velquo/pages/Chat/video-play': ['videoUrl'],
}

export function withoutInsideOnly({ path, query }: { path: string, query: Record<string, string> }) {
  return Object.fromEntries(Object.entries(query).filter(([name]) => !insideOnly[path]?.includes(name)))
}
