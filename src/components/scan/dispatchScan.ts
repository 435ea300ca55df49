import { failureText, isOk } from '@/orlet/api/request'
import workOrder from '@/orlet/api/workOrder'
import { hideLoading, showLoading, toast } from '@/orlet/platform/dialogs'
import { navigateTo, topPage } from '@/orlet/platform/pageStack'
import { openLogin } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'
import { scanByCamera, scanCode } from '@/orlet/ui/scanCode'

/** Takes on the dispatched work order whose id a code holds. */
async function takeOrder(id?: string) {
  if (!id)
    return
  void showLoading('正在接单')
  const user = useUserStore()
  const userId = await user.identify()
  if (!userId) {
    await hideLoading()
    return user.isLogin ? void toast('网络连接失败，请稍后重试') : openLogin(topPage.value?.path)
  }
  const { name = '', phone = '' } = user.userInfo
  const reply = await workOrder.workOrderDispatchAgree({ id, waybillLand: { driverUserId: userId, driver: name, tel: phone } })
  await hideLoading()
  if (isOk(reply) && reply.data) {
    // The number will do: names and phones of the waybill don't belong into an address.
    const { waybillNo } = reply.data
    navigateTo('/pages/driver/components/takeOrderDetail', { data: encodeURIComponent(JSON.stringify({ waybillNo })) })
  }
  else if (!isOk(reply) && reply.mayHaveWorked) {
    void toast('网络连接失败，可能已经接单，请先到我的运单核对')
  }
  else {
    // Why there is no order to take, the gateway also tells in a success without one.
    void toast((isOk(reply) && reply.msg) || failureText(reply, '无法承接该派工单'))
  }
}

/** Scans a dispatch code, with the scanner of the phone's build where there is one. */
export const pluginScan = async () => takeOrder(await scanCode())
/** As `pluginScan`, always with the camera. */
export const doScan = async () => takeOrder(await scanByCamera())
