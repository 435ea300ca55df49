/*
 * Collects what the user centre shows about the signed-in user. Each time the screen shows, load
 * refreshes the user and then starts several reads that fill their own fields as they arrive. All
 * of them write into the record that was current when they began. A watcher puts a new record in
 * its place when the account changes or the user signs out, so late answers do not mix with those
 * of the next account.
 */
import type { ApiReply } from '@/orlet/api/request'
import type { QualificationApplication } from '@/orlet/api/user'
import type { AccountOption } from '@/orlet/utils/accountSwitch'
import { ref, watch } from 'vue'
import { isValidityOver, qualifications } from '@/components/user/qualifications'
import { useExpiredSignIn } from '@/components/user/useExpiredSignIn'
import { getAdvanceAccountInfo } from '@/orlet/api/advance'
import goods from '@/orlet/api/goods'
import { isOk } from '@/orlet/api/request'
import { getUnReadNum, getUserQualifyStatus, isCertifySuccess } from '@/orlet/api/user'
import { onShow } from '@/orlet/platform/pageStack'
import { useUserStore } from '@/orlet/store/user'
import { fetchAccountOptions } from '@/orlet/utils/accountSwitch'

/** What the screen tells of the user; missing until the gateway has said it. */
interface Facts {
  personalCertify?: boolean
  enterpriseCertify?: boolean
  /** To change between; empty for a user with one account. */
  accounts?: AccountOption[]
  unread?: number
  seenGoods?: number
  /** Fen. */
  balance?: number
  qualifications: string[]
}

const noFacts = (): Facts => ({ qualifications: [] })

/**
 * A refused reply leaves the field as it was. take is awaited too, so the certification counts as
 * read only when the accounts are in.
 */
async function read<T>(call: Promise<ApiReply<T>>, take: (data: T) => unknown) {
  const reply = await call
  if (isOk(reply))
    await take(reply.data)
}

/**
 * Drops empty entries, those past their validity and types without a known label; the remaining
 * labels keep their order.
 */
function qualificationLabels(applications: (QualificationApplication | undefined)[]) {
  const labels: Partial<Record<string, { label: string }>> = qualifications
  return applications
    .filter(application => application?.qualifyApplyType && !isValidityOver(application))
    .map(application => labels[application!.qualifyApplyType!]?.label)
    .filter(label => label !== undefined)
}

export function useUserCentre() {
  const user = useUserStore()
  useExpiredSignIn()
  const facts = ref(noFacts())

  // The first account to arrive keeps the record; a change from 12 to 56, or signing out, replaces
  // it. It must run synchronously, so that load finds the new record right after updateUserData.
  watch(() => user.isLogin && user.accountInfo.accountId, (account, former) => {
    if (!account || former)
      facts.value = noFacts()
  }, { flush: 'sync' })

  async function loadCertification(own = facts.value) {
    await read(isCertifySuccess(), async (flags) => {
      // When the reply is good but carries no flags, the store's own view of the user counts.
      own.personalCertify = flags ? flags.personalCertify === '1' : user.isPersonalAuth
      own.enterpriseCertify = flags ? flags.enterpriseCertify === '1' : user.isEnterpriseAuth
      // An empty list means that there is nothing to change between, while a missing one means not
      // asked yet; findAccounts relies on the difference.
      own.accounts = own.personalCertify ? await fetchAccountOptions() : []
    })
  }

  async function load() {
    if (!user.isLogin)
      return
    await user.updateUserData()
    // What arrives for a user who has gone falls into a record that is no longer shown.
    const own = facts.value
    const { userInfo, accountInfo } = user
    // Checked again, because the user may have been signed out while the data was being refreshed.
    if (!user.isLogin)
      return
    void loadCertification(own)
    // Adds up all kinds of messages: counts of "2", null and 3 give 5.
    void read(getUnReadNum(), counts => own.unread = Object.values(counts ?? {}).reduce((sum, count) => sum + Number(count ?? 0), 0))
    void read(goods.getPeHistoryGoods(), seen => own.seenGoods = seen?.total ?? 0)
    if (userInfo.name) {
      if (accountInfo.accountId)
        void read(getAdvanceAccountInfo(accountInfo.accountId), account => own.balance = account?.balance ?? 0)
      void read(getUserQualifyStatus(), statuses => own.qualifications = qualificationLabels(Object.values(statuses ?? {})))
    }
  }
  onShow(load)

  /** Asks for the accounts when they are not here yet, or were lost on the way. */
  async function findAccounts() {
    // An empty list passes as known, so a user without a choice is not asked about again. After a
    // failed read the result is still undefined.
    if (!facts.value.accounts)
      await loadCertification()
    return facts.value.accounts
  }

  return { facts, findAccounts }
}
