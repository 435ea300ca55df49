import { failureText, isOk } from '@/orlet/api/request'
import { getUserQualifyStatus } from '@/orlet/api/user'
import { modal, toast } from '@/orlet/platform/dialogs'
import { onShow, topPage, usePage } from '@/orlet/platform/pageStack'
import { back, go } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'

/** People may keep vehicles and join fleets once they are approved as drivers: the others are asked each time the screen shows. */
export function useTruckerGate() {
  const page = usePage()
  const user = useUserStore()
  let approved = false
  let asking = false

  onShow(async () => {
    // Right after the start nobody knows yet whose account it is.
    await user.identify()
    if (approved || asking || user.accountInfo.accountType !== 'P')
      return
    const reply = await getUserQualifyStatus()
    if (!isOk(reply))
      return void toast(failureText(reply))
    // An answer without any applications tells nothing of them: the gateway refuses in the end whom it must.
    if (!reply.data || asking || topPage.value !== page)
      return
    approved = String(reply.data.TRUCKER?.auditFlag) === '1'
    if (approved)
      return
    asking = true
    const agreed = await modal({
      title: '提示',
      content: '您还没有司机资质，请先进行资质申报。申报后需要禾川客服审核，客服电话：45678901',
      confirmText: '点击前往',
      cancelText: '取消',
    })
    asking = false
    if (agreed)
      go('/pages/user/qualify/index')
    else if (topPage.value === page)
      back()
  })
}
