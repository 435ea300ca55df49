import type { QualifyType } from './qualifications'
import type { QualificationApplication } from '@/orlet/api/user'
import { isOk } from '@/orlet/api/request'
import { addQualifyApply, editQualifyApply, getQualifyInfo } from '@/orlet/api/user'
import { useAction } from '@/orlet/hooks/useAction'
import { useDraft } from '@/orlet/hooks/useDraft'
import { useRecord } from '@/orlet/hooks/useRecord'
import { modal, toast } from '@/orlet/platform/dialogs'
import { topPage, usePage } from '@/orlet/platform/pageStack'
import { redirect, returnTo } from '@/orlet/router'
import { useUserStore } from '@/orlet/store/user'
import { companyList, newApplication, personalScreenOf } from './application'
import { qualifications } from './qualifications'

/** An application from its first to its last step, for every type: look up, fill in, send, follow. */
export function useQualifyForm(type: QualifyType, retry: boolean) {
  const { label, accountType } = qualifications[type]
  const user = useUserStore()
  const page = usePage()
  /** Answers may come after the user has turned back. */
  const isHere = () => topPage.value === page

  /**
   * Another attempt stands on the earlier application: without it the form stays closed,
   * or an empty one would take its place.
   */
  const application = useRecord<QualificationApplication>(async () => {
    const fresh = { code: 0, data: newApplication(type) }
    if (!retry && type !== 'SHIP_OWNER')
      return fresh
    const reply = await getQualifyInfo(type)
    if (!isOk(reply)) {
      if (retry)
        return reply
      void toast('获取认证信息失败')
      return fresh
    }
    const earlier = reply.data
    if (earlier && !retry && ['0', '1', '-1'].includes(earlier.auditFlag ?? '') && isHere())
      redirect(personalScreenOf(type, earlier))
    return { code: 0, data: { ...fresh.data, ...earlier } }
  }, '获取认证信息失败')
  /** Phones may end the application while its camera is open. */
  const draft = useDraft(() => application.value)
  void application.load()

  const { run: submit, busy } = useAction({
    loading: '加载中',
    makes: `qualification ${type}`,
    call: () => {
      const record = { ...application.value, siteId: user.userInfo.siteId }
      return retry && record.id ? editQualifyApply(record) : addQualifyApply(record)
    },
    fallback: '提交失败',
    async done() {
      draft.forget()
      void user.getInfo()
      await modal(accountType === 'P'
        ? { title: '系统提示', content: `您的${label}认证申请已提交，请等待客服审核`, showCancel: false }
        : { title: '提交成功', content: '认证申请提交成功，请等待客服审核', showCancel: false })
    },
    leave() {
      if (accountType === 'P')
        redirect(personalScreenOf(type, { auditFlag: '0' }))
      else
        returnTo(companyList)
    },
  })

  return { application, draft, submit, busy }
}
