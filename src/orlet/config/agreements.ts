/** The platform's own terms, as their links name them and as the gateway does. */
export const agreements = [
  { name: '服务协议', protocolName: '禾川商城服务协议', protocolType: 'service_policy', platformCode: 'KJXH_YAJ' },
  { name: '隐私协议', protocolName: '禾川商城隐私协议', protocolType: 'privacy_policy', platformCode: 'KJXH_YAJ' },
] as const

export const addedServiceAgreement = { name: '禾川智运增值服务协议', protocolName: '禾川智运增值服务协议', protocolType: 'service_policy', platformCode: 'KJXH_YAJ' } as const
