/**
 * Every screen of the application, by folder in the order of declaration:
 * [folder, group, [[name, navigation title, marks, other title, other group], …]].
 *
 * Marks: A needs a signed-in user (a: says that it does not), P personal certification,
 * E enterprise certification, s sync, t the title is also the screen's registered title,
 * g carries the folder's group, r pull down to refresh, bar a plain title bar,
 * tab and a number: tab page at that position.
 */
type Row = [name: string, title?: string, marks?: string, otherTitle?: string, otherGroup?: string]

/**
 * Only the name is required in a row. The places count, so a row that needs a later one fills
 * those before it with '': ['news', '资讯', 's t tab7', '', '商城'] has no other title but does have
 * another group. Folders are written without the leading "/", which toRecord adds. A folder's
 * group reaches a screen only through the mark g, so addcars in 司机服务 has no group while
 * list_vehiclemanagement has one. withoutInsideOnly looks screens up by the same paths: after a
 * rename here that is not repeated there, the screen keeps all its query parameters.
 */
const folders: [folder: string, group: string, rows: Row[]][] = [
  ['pages/index', '商城', [
    ['index', '首页', 'a s t g tab0'],
    ['user', '个人中心', 's t g tab1'],
    ['app', '应用', 's t g tab2'],
    ['search', '搜索', 's t g'],
  ]],
  ['pages/index/findpassword', '', [
    ['findpassword', '找回密码', 's t'],
  ]],
  ['pages/index/news', '', [
    ['news', '资讯', 's t tab7', '', '商城'],
    ['new-detail', '新闻详情', 'A s t', '', '资讯'],
    ['notice-detail', '公告详情', 'A s t', '', '资讯'],
  ]],
  ['pages/index/login', '', [
    ['login', '登录'],
    ['bindPhone', '绑定手机号'],
  ]],
  ['pages/index/register', '', [
    ['register', '注册'],
  ]],
  ['pages/Velquo/pages/Conversation', '', [
    ['list'],
    ['index', '', 'tab3'],
    ['messageContent'],
  ]],
  ['pages/Velquo/pages/Conversation/conversation-list', '', [
    ['platform-message'],
    ['platform-message-detail'],
  ]],
  ['pages/Velquo/pages/Login', '', [
    ['index'],
  ]],
  ['pages/Velquo/pages/Chat/message', '', [
    ['p2p-set'],
  ]],
  ['pages/Velquo/pages/Group/group-set', '', [
    ['index'],
    ['group-info-edit'],
    ['nick-in-team'],
    ['group-manage'],
    ['transform-team'],
    ['group-manager-list'],
    ['add-group-manager'],
  ]],
  ['pages/Velquo/pages/Contact', '', [
    ['index'],
  ]],
  ['pages/Velquo/pages/Contact/contact-list', '', [
    ['group-list'],
    ['valid-list'],
    ['black-list'],
  ]],
  ['pages/Velquo/pages/Chat', '', [
    ['index'],
    ['video-play'],
    ['forward'],
  ]],
  ['pages/Velquo/pages/Group/group-member', '', [
    ['index'],
  ]],
  ['pages/Velquo/pages/Group/group-create', '', [
    ['index'],
  ]],
  ['pages/Velquo/pages/Group/group-add', '', [
    ['index'],
  ]],
  ['pages/Velquo/pages/Friend/add-friend', '', [
    ['index'],
  ]],
  ['pages/Velquo/pages/user-card/friend', '', [
    ['index'],
  ]],
  ['pages/Velquo/pages/user-card/my', '', [
    ['index'],
    ['setting'],
  ]],
  ['pages/Velquo/pages/user-card/my-detail', '', [
    ['index'],
  ]],
  ['pages/Velquo/pages/user-card/detail-item', '', [
    ['index'],
  ]],
  ['pages/query', '', [
    ['route'],
    ['search'],
    ['list'],
    ['detail'],
    ['addOrder'],
  ]],
  ['orlet/components/s-startCountry-picker', '', [
    ['s-startCountry-picker'],
  ]],
  ['orlet/components/s-startNode-picker', '', [
    ['s-startNode-picker'],
  ]],
  ['orlet/components/s-endCountry-picker', '', [
    ['s-endCountry-picker'],
  ]],
  ['orlet/components/s-endNode-picker', '', [
    ['s-endNode-picker'],
  ]],
  ['orlet/components/s-cargoType-picker', '', [
    ['s-cargoType-picker'],
  ]],
  ['pages/shipSchedule', '', [
    ['shipSchedule'],
    ['route'],
    ['scheduleDetail'],
    ['filter'],
  ]],
  ['pages/shop', '店铺', [
    ['index', '店铺主页', 'A s t g'],
    ['list', '店铺列表', 'A s t g'],
    ['detail', '店铺印象', 'A s t g'],
    ['qualifications', '店铺资质', 'A s t g'],
  ]],
  ['pages/aichat', '', [
    ['index', 'AI助手'],
  ]],
  ['pages/index/user', '', [
    ['basefunction_list', '常用功能列表'],
    ['icons', '图标查看'],
  ]],
  ['pages/index/app/driver', '司机服务', [
    ['list_dispatching', '派工单列表'],
    ['detail_dispatching', '派工单详情'],
    ['list_waybill', '运单列表', 'A t'],
    ['list_vehiclemanagement', '车辆管理', 'A P s t g r'],
    ['detailcars', '车辆详情', 'A s t r'],
    ['addcars', '新增车辆', 'A t'],
    ['detail_waybill', '运单详情', 'A t'],
    ['list_shipmanagement', '船舶管理', 'A t r'],
    ['detailships', '船舶详情', 'A t'],
    ['addships', '新增船舶', 'A t'],
    ['transportenter', '运载工具管理', 'A P t'],
  ]],
  ['pages/index/app/driver/components', '', [
    ['shipType', '选择船舶类型', 'A t'],
    ['countrySelect', '选择国家', 'A t'],
    ['registryPortSelect', '选择船舶登记港', 'A t'],
  ]],
  ['pages/index/app/driverManagement', '', [
    ['list', '司机列表', 'A P E t r'],
    ['edit', '新增司机', 'A P E t r'],
  ]],
  ['pages/index/app/invoicing', '', [
    ['index', '发票申请'],
  ]],
  ['pages/index/app', '', [
    ['addFunction', '新增常用功能', 'A', '新增常用'],
  ]],
  ['pages/chart/grid', '', [
    ['index', '网格化', 'a t'],
  ]],
  ['pages/chart/express', '', [
    ['index', '班列', 'a t'],
  ]],
  ['pages/chart/logistics', '', [
    ['index', '物流控股', 'a t'],
  ]],
  ['pages/chart/boats', '', [
    ['index', '船舶动态', 'a t'],
  ]],
  ['pages/goods', '商品', [
    ['index', '商品详情', 'A s g', '普通商品'],
    ['groupon', '拼团商品', 's t g'],
    ['seckill', '秒杀商品', 's t g'],
    ['score', '积分商品', 's t g'],
    ['list', '商品列表', 's t g r'],
    ['service_index', '', 'A'],
  ]],
  ['pages/goods/comment', '', [
    ['add', '评价商品', 'A'],
    ['list', '商品评价', 'A'],
  ]],
  ['pages/goods/components', '', [
    ['select_area'],
  ]],
  ['pages/order', '订单中心', [
    ['detail', '订单详情', 'A P t'],
    ['transport_detail', '订单详情', 'A P E t'],
    ['price_detail', '报价详情', 'A P t'],
    ['confirm_price', '确认报价', 'A P t'],
    ['transport_list', '我的运输订单', 'A P E s g'],
    ['transport', '物流详情', 'A P r'],
    ['invoice', '发票详情', 'A P t'],
    ['transport_log', '运输日志', 'A P t'],
    ['attachment_upload'],
    ['service_detail', '', 'A P'],
    ['service_list', '', 'A E s g', '用户服务类订单'],
    ['service_confirm_price'],
    ['service_price_detail'],
  ]],
  ['pages/order/waybill', '订单中心', [
    ['waybill', '', 'A s g', '用户运单'],
    ['service_waybill', '', 'A s g', '用户服务单'],
  ]],
  ['pages/order/contract', '', [
    ['contract'],
  ]],
  ['pages/order/components', '', [
    ['pdf_view'],
  ]],
  ['pages/business/order', '订单中心', [
    ['route_transport_list', '', 'A E s g', '路径规划订单'],
    ['transport_list', '', 'A E s g', '商家运输类订单'],
    ['transport_detail'],
    ['service_list', '', 'A E s g', '商家服务类订单'],
    ['service_detail'],
  ]],
  ['pages/business/workOrder', '订单中心', [
    ['list_dispatching', '派工单列表', 'A E s g', '商家派工单列表'],
    ['detail_dispatching', '派工单详情', 'A E t'],
    ['review_detail', '工单审核', 'A t'],
    ['assign_order', '指派工单', 'A t'],
  ]],
  ['pages/business/wayBill', '订单中心', [
    ['list_sea_waybill', '运单列表', 'A E s g', '商家运单列表'],
    ['detail_waybill', '运单详情', 'A t'],
    ['list_highway_waybill', '', 'A E s g', '商家运单列表'],
    ['list_railway_waybill', '', 'A E s g', '商家运单列表'],
    ['list_river_waybill', '', 'A E s g', '商家运单列表'],
    ['detail_railway_waybill', '', 'A P s'],
    ['detail_sea_waybill', '', 'A P s'],
    ['detail_river_waybill', '', 'A P s'],
  ]],
  ['pages/business/rev', '订单中心', [
    ['shop-rev', '', 'A E s g', '商家交易评价'],
  ]],
  ['pages/business/components', '', [
    ['contract', '', 'A P s'],
    ['subOrder_price'],
    ['waybill'],
    ['subOrder_waybill'],
    ['transport_servicebill'],
  ]],
  ['pages/business/subOrder', '订单中心', [
    ['subOrder', '', 'A E s g', '商家分订单列表'],
    ['subOrder_detail', '', 'A P s'],
  ]],
  ['pages/user/helpcenter', '', [
    ['index', '帮助中心'],
    ['commonquestion', '常见问题'],
    ['questionfeedback', '问题反馈', 'A s'],
    ['onlineask', '在线问答', 'a s'],
  ]],
  ['pages/user/helpcenter/questions', '', [
    ['detail', '问题详情页', 'a s'],
    ['list', '帮助列表'],
    ['collection', '我的收藏', 'A s'],
  ]],
  ['pages/user/helpcenter/asks', '', [
    ['detail', '在线问答详情页'],
    ['add', '在线提问', 'A s'],
  ]],
  ['pages/user/customer', '用户中心', [
    ['list', '客户管理列表', 'A P s t g r'],
    ['detail', '客户详情', 'A P s t g'],
    ['edit', '新增客户', 'A P s t g'],
  ]],
  ['pages/user/auth', '用户中心', [
    ['human', '实名认证', 'A s t g'],
    ['human-info', '实名认证信息展示', 'A s t g'],
    ['enterprise', '企业认证', 'A P s t g'],
    ['enterprise-result', '企业认证结果', 'A s t g'],
    ['enterprise-info', '企业认证信息展示', 'A s t g'],
    ['human-result', '认证结果', 'A s t g'],
  ]],
  ['pages/user/qualify', '用户中心', [
    ['index', '个体资质认证', 'A P s t g'],
  ]],
  ['pages/user/qualify/trucker-qualify', '用户中心', [
    ['index', '司机认证', 'A P s t g'],
    ['mask', '驾驶证蒙层', 'A P s t g'],
    ['result', '司机认证结果', 'A P s t g'],
    ['info', '司机认证信息', 'A P s t g'],
  ]],
  ['pages/user/qualify/ship-owner-qualify', '用户中心', [
    ['index', '船东认证', 'A P s t g'],
    ['info', '船东认证信息', 'A P s t g'],
    ['result', '船东认证结果', 'A P s t g'],
  ]],
  ['pages/user/companyQualify', '用户中心', [
    ['index', '业务资质认证', 'A P s t g'],
    ['detail', '业务资质认证详情', 'A P s t g'],
    ['apply_qualify', '认证业务资质', 'A P s t g'],
  ]],
  ['pages/user', '用户中心', [
    ['info', '我的信息', 'A s g', '用户信息'],
    ['goods-collect', '商品收藏', 'A s t g'],
    ['shops-collect', '关注店铺', 'A s t g'],
    ['goods-log', '我的足迹', 'A s g', '浏览记录'],
    ['goods-special', '专属商品', 'A E s t g'],
    ['my-rev', '我的评价', 'A P s t g'],
    ['my-work-rev', '工单评价', 'A P s t g'],
    ['add-rev', '新增评价', 'A P s t g'],
    ['add-work-rev', '新增工单评价', 'A P s t g'],
    ['change-password', '修改密码', 'A P s t g'],
  ]],
  ['pages/user/address', '用户中心', [
    ['list', '收货地址', 's g', '地址管理'],
    ['edit', '编辑地址', 'A t'],
  ]],
  ['pages/user/invoice', '用户中心', [
    ['list', '发票管理', 'A s t g'],
    ['edit', '编辑发票', 'A t'],
  ]],
  ['pages/user/bill', '用户中心', [
    ['list', '开票资料', 'A E s t g'],
    ['edit', '编辑开票', 'A t'],
    ['info-edit', '编辑信息', 'A t'],
  ]],
  ['pages/user/invitation', '', [
    ['innerInvitation'],
    ['driverInvitation'],
  ]],
  ['pages/user/invitation/components', '', [
    ['vehicleSelect'],
  ]],
  ['pages/oa', '', [
    ['flow-list', '发起流程', 'A E', '编辑开票'],
    ['task-pending', '待办任务', 'A E', '编辑开票'],
  ]],
  ['pages/oa/flow-detail', '', [
    ['flow-detail', '', 'A E', '编辑开票'],
  ]],
  ['pages/oa/start-flow', '', [
    ['start-flow', '', 'A E', '编辑开票'],
  ]],
  ['pages/oa/components/forms', '', [
    ['oa-user-list', '', 'A E', '用户列表'],
    ['oa-dept-list', '', 'A E', '部门列表'],
  ]],
  ['pages/survey', '', [
    ['list', '调查问卷', 'A', '问卷列表'],
    ['surveyForm', '调查问卷', 'A t'],
  ]],
  ['pages/public', '通用', [
    ['setting', '系统设置', 's t g'],
    ['policy-list', '平台协议', 's t g'],
    ['feedback', '问题反馈', 'A s t g'],
    ['upgrade', '升级'],
    ['richtext', '富文本', 's t g'],
    ['contract-text', '协议内容', 's t g'],
    ['faq', '常见问题', 's t g'],
    ['error', '错误页面'],
    ['webview', 'webview', 'bar'],
  ]],
  ['pages/pay', '支付', [
    ['index', '收银台'],
    ['wait', '支付跳转'],
    ['result', '支付结果'],
    ['recharge', '充值余额', 'A s t g'],
    ['recharge-log', '充值记录', 'A s t g'],
    ['withdraw', '申请提现', 'A s t g'],
    ['withdraw-log', '提现记录', 'A s t g'],
  ]],
  ['pages/driver', '', [
    ['index', '司机运输信息', 'A P s t r'],
    ['shipIndex'],
  ]],
  ['pages/driver/components', '', [
    ['takeOrderDetail', '待承接', 'A s t r'],
  ]],
  ['pages/accountPayment', '', [
    ['APList', '预付账款', 'A s r', '预收账款'],
    ['ARList', '预收账款', 'A s t r'],
    ['PList', '应付账款', 'A s t r'],
    ['RList', '应收账款', 'A s t r'],
    ['detail', '账款明细', 'A s t r'],
  ]],
  ['pages/payrecord', '', [
    ['upList', '应收流水', 'A s t r'],
    ['downList', '应付流水', 'A s t r'],
  ]],
  ['pages/bill', '', [
    ['upList', '应收账单', 'A s t r'],
    ['downList', '应付账单', 'A s t r'],
    ['detail', '明细', 'A s t r'],
  ]],
  ['pages/addedService', '', [
    ['index', '增值服务', 'r'],
    ['detail', '服务详情'],
    ['submitOrder', '确认订单'],
    ['myOrder', '我的订单', 'r'],
    ['myRights', '我的权益', 'r'],
    ['useRecord', '使用记录', 'r'],
    ['orderDetail', '订单详情', 'r'],
  ]],
  ['pages/market', '', [
    ['index', '云配货', 'A s t'],
    ['personal', '我的', 'tab6'],
  ]],
  ['pages/market/order', '', [
    ['myQuote', '', 'A P s', '云配货'],
    ['list', '', 'A P s', '云配货'],
    ['detail', '', 'A P s', '云配货'],
    ['driver_list', '', 'A P s', '云配货'],
    ['driver_detail', '', 'A P s', '云配货'],
  ]],
  ['pages/market/goods', '', [
    ['list', '', 'A s r tab5', '云配货'],
    ['post_goods', '', 'A P s', '运力详情'],
    ['my_goods', '', 'A P s', '运力详情'],
    ['my_detail', '', 'A P s', '运力详情'],
    ['detail', '', 'A P s', '货源详情'],
    ['confirm_price', '', 'A P s', '运力详情'],
    ['myBidding', '', 'A P s', '运力详情'],
  ]],
  ['pages/market/transport', '', [
    ['list', '', 'A s r tab4', '云配货'],
    ['post_transport', '发布运力', 'A P s t'],
    ['my_transport', '我的运力', 'A P s t'],
    ['detail', '运力详情', 'A P s t'],
  ]],
  ['pages/market/components', '', [
    ['vehicle_type_list', '', 'A P s', '运力详情'],
    ['vehicle_specifications', '', 'A P s', '运力详情'],
    ['transport_vehicle_specifications', '', 'A P s', '运力详情'],
  ]],
  ['pages/market/order/waybill', '', [
    ['list', '', 'A P s', '运力详情'],
    ['detail', '', 'A P s', '运力详情'],
    ['assign_order', '', 'A P s', '运力详情'],
    ['createRequire', '', 'A P s', '运力详情'],
  ]],
  ['pages/index/record', '', [
    ['recordInfo'],
  ]],
  ['pages/shipDeclaration', '船舶', [
    ['index', '船舶申报', 's t g'],
    ['form', '船舶申报', 's t g'],
    ['detail', '船舶申报详情', 's t g'],
    ['history', '船舶申报历史', 's t g'],
    ['edit', '船舶申报历史修改', 's t g'],
    ['shipList', '船舶列表', 's t g'],
    ['fence', '电子围栏', 's t g'],
  ]],
  ['pages/routePlan', '路径规划', [
    ['index', '路径规划', 's t g'],
    ['robotEntry', '路径规划'],
  ]],
  ['pages/order/create', '', [
    ['index', '下单', 'bar'],
    ['add-cargo', '添加货物信息', 'bar'],
  ]],
  ['pages/shortHaul', '', [
    ['takeOrders', '扫码接单', 'bar'],
  ]],
  ['pages/shortHaul/vehicle', '', [
    ['index', '短倒车辆', 'r'],
    ['add', '新增短倒车辆'],
  ]],
  ['pages/shortHaul/statics', '', [
    ['index', '短倒统计', 'r'],
  ]],
  ['pages/shortHaul/staticsToDriver', '', [
    ['index', '我的运单', 'r'],
  ]],
  ['pages/shortHaul/waybill', '', [
    ['index', '短倒运输明细', 'r'],
    ['entered', '录入运单'],
  ]],
  ['pages/shortHaul/components', '', [
    ['selectOrders', '选择订单', 'r'],
    ['selectVehicle', '选择车辆', 'r'],
    ['selectCargo', '选择货物', 'r'],
    ['selectCtnNo', '选择箱号', 'r'],
  ]],
  ['pages/shortHaul/dispatch', '', [
    ['entered', '录入运单(司机)'],
    ['index', '短倒运单', 'r'],
    ['completeOrder', '完成运单', 'r'],
    ['selectLocation', '选择作业地点'],
  ]],
  ['pages/shortHaul/order', '', [
    ['index', '短倒订单', 'r'],
    ['detail', '短倒订单详情', 'r'],
  ]],
  ['pages/shortHaul/order/components', '', [
    ['takeOrder', '框架箱订单接单', 'r'],
    ['qrCode', '生成二维码', 'r'],
    ['qrCodePreview', '接单二维码'],
  ]],
  ['pages/portService/special', '港口服务', [
    ['list', '特种货运预约历史', 'A P s t g r'],
    ['confirm', '特种货运预约确认列表', 'A P s t g r'],
    ['release', '特种车辆放行列表', 'A P s t g r'],
  ]],
  ['pages/portService/other', '港口服务', [
    ['list', '其他货运预约历史', 'A P s t g r'],
    ['confirm', '其他货运预约确认列表', 'A P s t g r'],
    ['release', '其他车辆放行列表', 'A P s t g r'],
  ]],
  ['pages/portService/components', '港口服务', [
    ['add', '新增预约', 'A P s t g'],
    ['apply', '申请作废或离港', 'A P s t g r'],
    ['detail', '预约详情', 'A P s t g'],
    ['map', '地图', 'A P s t g'],
    ['vehicle', '选择车牌', 'A P s t g r'],
    ['confirmCompany', '选择预约确认方', 'A P s t g r'],
    ['zyplace', '选择作业地点', 'A P s t g'],
    ['port', '选择码头公司', 'A P s t g'],
    ['inoutStation', '选择进出场站', 'A P s t g'],
    ['ctnOwner', '选择箱主', 'A P s t g'],
    ['driver', '选择司机', 'A P s t g'],
    ['appointCarrier', '选择承运商', 'A P s t g'],
    ['recipient', '选择开票抬头人', 'A P s t g'],
    ['insurer', '选择保险公司', 'A P s t g'],
    ['invoiceType', '选择票据类型', 'A P s t g'],
    ['invoiceComp', '选择开票抬头人', 'A P s t g'],
    ['invoiceChargeType', '选择费点', 'A P s t g'],
    ['vehicleCategory', '选择车辆类型', 'A P s t g'],
    ['vehicleType', '选择车型类别', 'A P s t g'],
    ['cooperation', '选择车业务合作单位', 'A P s t g'],
    ['vehicleLength', '选择车辆长度', 'A P s t g'],
    ['vehicleAttribute', '选择车型轴数', 'A P s t g'],
    ['refundType', '选择售后类型', 'A P s t g'],
  ]],
  ['pages/portService/routine', '港口服务', [
    ['attachmentUpload', '附件上传', 'A P s t g'],
    ['appoint', '事务申报历史', 'A P s t g r'],
    ['add', '事务车辆预约', 'A P s t g'],
    ['detail', '事务预约详情', 'A P s t g'],
  ]],
  ['pages/portService/longTermCard', '港口服务', [
    ['index', '长期卡申领', 'A P s t g r'],
    ['buyList', '长期卡申领记录', 'A P s t g r'],
    ['buyRecord', '卡变动记录', 'A P s t g r'],
    ['buy', '长期卡可购买记录', 'A P s t g'],
    ['add', '长期卡申领', 'A P s t g'],
    ['vehicleSelect', '车辆选择', 'A P s t g'],
    ['attachUpload', '长期卡附件上传', 'A P s t g'],
    ['addAgreement', '添加码头协议', 'A P s t g'],
    ['detail', '长期卡申领详情', 'A P s t g'],
  ]],
  ['pages/portService/bulk', '港口服务', [
    ['index', '散货预约', 'A P s t g r'],
    ['confirmList', '散货预约确认列表', 'A P s t g r'],
    ['add', '选择委托', 'A P s t g r'],
    ['appointInfo', '预约信息', 'A P s t g'],
    ['result', '预约结果', 'A P s t g'],
    ['detail', '散货预约详情', 'A P s t g'],
  ]],
  ['pages/portService/whiteList', '港口服务', [
    ['index', '预约白名单', 'A P s t g r'],
    ['add', '新增白名单', 'A P s t g r'],
  ]],
  ['pages/portService/tallyingInspection/onSiteInspection', '港口服务', [
    ['index', '汽车集疏港运提送货单', 'A P s t g r'],
    ['vehicle', '选择车牌', 'A P s t g r'],
    ['detail', '查验记录详情', 'A P s t g r'],
  ]],
  ['pages/portService/tallyingInspection/checkRecords', '港口服务', [
    ['index', '查验记录', 'A P s t g r'],
  ]],
  ['pages/portService/tallyingInspection/delegateBinding', '港口服务', [
    ['index', '委托绑定', 'A P s t g r'],
    ['entrust', '新增委托绑定', 'A P s t g r'],
    ['record', '交班记录', 'A P s t g r'],
  ]],
  ['pages/portService/tallyingInspection/shipmentConfirmation', '港口服务', [
    ['index', '发货确认', 'A P s g r', '发货确认记录'],
    ['step0', '发货确认', 'A P s g', '发货确认步骤一'],
    ['step1', '发货确认', 'A P s g', '发货确认步骤二'],
    ['step2', '发货确认', 'A P s g', '发货确认步骤三'],
  ]],
  ['pages/portService/tallyingInspection/receiptConfirmation', '港口服务', [
    ['index', '收货确认', 'A P s g r', '收货确认记录'],
    ['step0', '收货确认', 'A P s g', '收货确认步骤一'],
    ['step1', '收货确认', 'A P s g', '收货确认步骤二'],
    ['step2', '收货确认', 'A P s g', '收货确认步骤三'],
  ]],
  ['pages/portService/tallyingInspection/dayData', '港口服务', [
    ['index', '24小时数据', 'A P s t g'],
    ['detail', '24小时数据详情', 'A P s t g'],
  ]],
  ['pages/portService/tallyingInspection/summaryData', '港口服务', [
    ['index', '当班统计', 'A P s t g'],
  ]],
  ['pages/portService/container', '港口服务', [
    ['index', '集装箱预约历史', 'A P s t g r'],
    ['confirmList', '集装箱预约确认列表', 'A P s t g r'],
    ['add', '集装箱预约申请', 'A P s t g'],
    ['guide', '集装箱作业指南', 'A P s t g'],
    ['switch', '集装箱调箱门', 'A P s t g'],
    ['recordWeight', '集装箱补录箱皮重', 'A P s t g'],
    ['result', '集装箱预约结果', 'A P s t g'],
    ['detail', '集装箱预约详情', 'A P s t g'],
  ]],
  ['pages/portService/highway', '港口服务', [
    ['index', '高速优惠退费', 'A P s t g r'],
    ['add', '退费申请', 'A P s t g'],
    ['cargoSelect', '退费申请箱号选择', 'A P s t g'],
    ['detail', '退费详情', 'A P s t g'],
    ['list', '选择预约', 'A P s t g'],
    ['verify', '高速核实情况', 'A P s t g'],
  ]],
  ['pages/portService/order', '港口服务', [
    ['index', '订单列表', 'A P s t g r'],
    ['detail', '订单详情', 'A P s t g'],
    ['confirm', '待支付订单', 'A P s t g'],
    ['pay', '支付订单', 'A P s t g'],
    ['refundApply', '申请退款', 'A P s t g'],
  ]],
  ['pages/portService/entrust', '港口服务', [
    ['index', '预约委托', 'A P s t g r'],
    ['detail', '预约委托详情', 'A P s t g'],
  ]],
  ['pages/portService/qualification', '港口服务', [
    ['index', '资质申报历史', 'A P s t g r'],
    ['add', '资质申报', 'A P s t g'],
    ['detail', '资质申报详情', 'A P s t g'],
  ]],
  ['pages/portService/wasterTransfer', '港口服务', [
    ['index', '废料转运', 'A P s t g r'],
    ['list', '预约选择', 'A P s t g r'],
    ['add', '新增废料转运', 'A P s t g'],
    ['detail', '废料转运详情', 'A P s t g'],
  ]],
  ['pages/portService/pallet', '港口服务', [
    ['claim', '货盘认领', 'A P s t g r'],
    ['add', '新增委托', 'A P s t g'],
    ['dispatch', '指派司机', 'A P s t g r'],
    ['my', '我的货盘', 'A P s t g r'],
    ['myAdd', '货盘发布', 'A P s t g'],
    ['myWtSelect', '我的货盘选择', 'A P s t g'],
    ['myDetail', '货盘详情', 'A P s t g'],
  ]],
  ['pages/portService/invoice', '港口服务', [
    ['index', '开票管理', 'A P s t g r'],
    ['add', '设置开票组织', 'A P s t g'],
    ['detail', '订单详情', 'A P s t g'],
    ['applyList', '开票申请列表', 'A P s t g'],
  ]],
  ['pages/portService/custom', '港口服务', [
    ['index', '客户关系', 'A P s t g'],
    ['add', '新增客户', 'A P s t g'],
  ]],
  ['pages/shipTrend', '船舶动态', [
    ['index', '船舶动态', 'A s t g'],
    ['trend-detail', '船舶动态详情', 'A s t g'],
  ]],
  ['pages/haiHeTransport', '', [
    ['index', '我的任务'],
    ['shipMissionLog', '船舶日志'],
  ]],
]

/**
 * What a row's marks say about a screen beyond its bar and tab. A key is there only if a mark or
 * one of the two "other" places put it there, so absent means "not stated". The marks don't imply
 * one another: P sets personalAuth and leaves auth alone, which is why rows with P or E write A as
 * well.
 */
export interface PageMeta {
  /**
   * Has three states: true from A, false from a, and absent when the row has neither. The home
   * page says false, the sign-in page says nothing; code that must tell these apart has to compare
   * with false instead of testing for a falsy value.
   */
  auth?: boolean
  /**
   * Typed as true and not as boolean because toRecord leaves the key out where the mark is
   * missing; there is no false to test for. The same holds for the next two.
   */
  personalAuth?: true
  enterpriseAuth?: true
  sync?: true
  /**
   * May differ from the navigation title: /pages/goods/index shows 商品详情 in its bar and is
   * registered as 普通商品. Without the mark t and without another title the key is absent even if the
   * bar has a title, as for /pages/order/transport.
   */
  title?: string
  /**
   * The row's own group goes before the folder's, and needs no mark g: new-detail gets 资讯 although
   * its folder has an empty group.
   */
  group?: string
}

/**
 * One screen with its row spelled out. Apart from meta, the fields are filled for every screen, so
 * readers need no defaults for them. The objects in pageMetaTable are built once and handed out as
 * they are; changing one changes it for all who look it up.
 */
export interface PageRecord {
  /** With its leading "/". */
  path: string
  /**
   * Empty when the row gives no title, even if meta.title has one: list_highway_waybill has ''
   * here and 商家运单列表 there.
   */
  navigationTitle: string
  /**
   * False, not absent, without the mark r. It stands outside meta, so a screen marked with r alone
   * still has no meta.
   */
  pullDownRefresh: boolean
  /**
   * Comes from the whole word "bar", which sets neither a nor r although it contains both letters.
   */
  plainBar: boolean
  /** Position among the tab pages; -1 on every other page. */
  tab: number
  /**
   * Undefined, not an empty object, when nothing in the row calls for a key. That is so for rows
   * without marks, such as the sign-in page, and for rows with only r, bar or a tab number, such
   * as /pages/public/webview. Readers must allow for it before they ask for auth or title.
   */
  meta?: PageMeta
}

/**
 * Turns a row and its folder into a record. For example, 'pages/shop' with the group 店铺 and the
 * row ['index', '店铺主页', 'A s t g'] gives the path /pages/shop/index, tab -1, no refresh and the
 * meta { auth: true, sync: true, title: '店铺主页', group: '店铺' }. The defaults replace places that
 * are left out, so a bare ['list'] becomes a screen with an empty title and no marks.
 */
function toRecord(folder: string, group: string, [name, title = '', marks = '', otherTitle, otherGroup]: Row): PageRecord {
  // Marks are compared as whole words, split at spaces. A search for letters in the string would
  // find a in "tab0" and r in "bar". A row without marks yields a set that holds just '', which
  // matches none of the marks. Case counts: A and a are opposites.
  const has = new Set(marks.split(' '))
  // Reads a single digit, so positions go from 0 to 9; "tab10" would be read as 1. The search runs
  // over the string instead of the set because the number is part of the word.
  const tab = /tab(\d)/.exec(marks)
  // Spreading false adds no key, and this keeps unstated things absent and lets the count of keys
  // below decide whether there is a meta at all. For title and group, || skips the '' that only
  // holds a place, so news with 's t tab7' and '' falls back to its own 资讯. "as const" is needed
  // where PageMeta wants the type true, since a plain true would widen to boolean; auth takes
  // either.
  const meta: PageMeta = {
    ...(has.has('A') && { auth: true }),
    ...(has.has('a') && { auth: false }),
    ...(has.has('P') && { personalAuth: true as const }),
    ...(has.has('E') && { enterpriseAuth: true as const }),
    ...(has.has('s') && { sync: true as const }),
    ...((otherTitle || has.has('t')) && { title: otherTitle || title }),
    ...((otherGroup || has.has('g')) && { group: otherGroup || group }),
  }
  // The test for a tab is on the match and not on the number, because position 0 is a tab page
  // too. The count of keys must come after meta is complete.
  return {
    path: `/${folder}/${name}`,
    navigationTitle: title,
    pullDownRefresh: has.has('r'),
    plainBar: has.has('bar'),
    tab: tab ? Number(tab[1]) : -1,
    meta: Object.keys(meta).length ? meta : undefined,
  }
}

/**
 * All screens by path, built once when the module loads; folders has to be declared above it,
 * while toRecord, as a function declaration, could stand anywhere. The map keeps the order of
 * declaration. If a path were written twice, the later record would take the place of the earlier
 * one without an error. Keys have the leading "/" and no query, so a link must be brought to that
 * form before it is looked up; an unknown path gives undefined.
 */
export const pageMetaTable: ReadonlyMap<string, PageRecord> = new Map(
  folders.flatMap(([folder, group, rows]) => rows.map((row) => {
    // The key is taken from the finished record, so that the path is put together in one place and
    // key and record can't disagree.
    const record = toRecord(folder, group, row)
    // "as const" keeps this typed as a pair of key and value, as the Map constructor expects, and
    // not as an array of either.
    return [record.path, record] as const
  })),
)

/**
 * Paths of the tab pages by position, whatever the order of declaration: market/goods/list is
 * declared before market/transport/list but comes after it, with 5 against 4. The positions now
 * run from 0 to 7 without a gap, so the index in this list equals the record's tab; taking a
 * number out without closing the gap would end that. Sorting works in place, but on the new array
 * from the filter, so the map keeps its own order.
 */
export const tabPageList: readonly string[] = [...pageMetaTable.values()]
  .filter(page => page.tab >= 0)
  .sort((a, b) => a.tab - b.tab)
  .map(page => page.path)

/**
 * Has to match a row of the table, and nothing checks that it does: if folder or name changes
 * there, it must change here too, or a lookup of this path gives undefined. The same goes for the
 * three below. This one is the first of tabPageList.
 */
export const homePage = '/pages/index/index'
/**
 * Also the folder of other screens, such as /pages/index/user/icons, so compare whole paths; a
 * test for the beginning would take those for this page.
 */
export const userPage = '/pages/index/user'
/**
 * The name appears twice because the folder and the screen in it are both called login. Its record
 * has no meta.
 */
export const signInPage = '/pages/index/login/login'
/**
 * One of the few screens with a plain bar, and without a meta.
 */
export const webViewPage = '/pages/public/webview'
