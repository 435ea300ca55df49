/**
 * Endpoints that the gateway's documentation leaves open. The paths are this client's choice:
 * whoever connects a gateway that names them otherwise changes them here.
 */
export const chosenPaths = {
  user: {
    profile: '/admin/user/info',
    logout: '/auth/token/logout',
    nimInfo: '/admin/user/nimInfo',
    accountLogin: '/admin/user/accountLogin',
    smsLogin: '/admin/user/smsLogin',
    smsRegister: '/admin/user/smsRegister',
    resetPassword: '/admin/user/resetPassword',
    changeUsername: '/admin/user/changeUsername',
    currentUserAuthInfo: '/admin/sysPersonalAuthApply/currentUserAuthInfo',
    isCertify: '/admin/sysEnterpriseAuthApply/isCertify',
    isExistPassword: '/admin/sysUserConfig/isExistPassword',
    thirdOauthInfo: '/admin/social/thirdOauthInfo',
    invoice: '/user/invoice',
    account: '/user/account',
  },
  order: {
    detail: '/order/goodsOrder/{id}',
    remove: '/order/goodsOrder/{id}',
    comment: '/order/goodsOrder/{id}/comment',
    tracking: '/order/goodsOrder/{id}/tracking',
    invoice: '/order/goodsOrder/invoice/{id}',
  },
  goods: {
    comment: '/goods/comment/{id}',
    exchange: '/app/scoreShop/order',
  },
  trade: {
    order: '/trade/order/{orderSn}',
    orderLog: '/trade/orderLog',
    recharge: '/trade/recharge',
    rechargeRules: '/trade/rechargeRules',
  },
  settlement: {
    invoiceApplication: '/settlement/invoiceApply',
  },
  pay: {
    withdraw: '/pay/withdraw',
    withdrawRules: '/pay/withdraw/rules',
  },
} as const
