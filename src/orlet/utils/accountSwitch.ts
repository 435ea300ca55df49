/*
 * Lists a user's accounts and carries out a switch between them. A choice is first compared with
 * the current account, then sent to the gateway, and only a confirmed switch goes on to `enter`,
 * which replaces the account in the store, stops messaging, loads the new profile and restarts at
 * the user page.
 */
import { isOk } from '../api/request'
import { confirmByProfile, getAccounts, switchAccount } from '../api/user'
import { userPage } from '../config/pages'
import { useAction } from '../hooks/useAction'
import { stopMessaging } from '../messaging/messaging'
import { hideLoading, modal, showLoading, toast } from '../platform/dialogs'
import { reLaunch } from '../platform/pageStack'
import { useUserStore } from '../store/user'

export interface AccountOption {
  id: string
  name: string
}

/** The accounts that the user may change between: an empty list for one, nothing when the gateway did not tell. */
export async function fetchAccountOptions(): Promise<AccountOption[] | undefined> {
  const reply = await getAccounts()
  if (!isOk(reply))
    return
  const options = Object.entries(reply.data?.accountInfos ?? {}).map(([id, name]) => ({ id, name }))
  return options.length > 1 ? options : []
}

async function loadProfile() {
  void showLoading('切换中')
  try {
    // An empty result and a thrown error both become `false`, so the caller has a single case for
    // offering a reload.
    return Boolean(await useUserStore().getInfo())
  }
  catch {
    return false
  }
  finally {
    await hideLoading()
  }
}

function offerReload(accountName: string) {
  return modal({
    title: '提示',
    content: `已切换到“${accountName}”，但账户资料未能加载`,
    confirmText: '重新加载',
    cancelText: '稍后再说',
  })
}

async function enter({ accountName, accountId }: { accountName: string, accountId: string }) {
  // The store changes before the profile is asked for: if loading fails, the new id and name are
  // shown and not the old account's details.
  useUserStore().enterAccount({ accountId, accountName })
  stopMessaging()
  let loaded = await loadProfile()
  while (!loaded && await offerReload(accountName))
    loaded = await loadProfile()
  if (loaded)
    void toast('切换账户成功', { icon: 'success' })
  // Reached even when the user declines to reload, because the gateway has switched by then.
  reLaunch(userPage)
}

/** Gives the function that acts on the account picker's choice. */
export function useAccountSwitch(fallback: string) {
  const { run } = useAction({
    // Ids are compared as strings, since the profile may carry a number.
    call: ({ accountId }: { accountName: string, accountId: string }) => confirmByProfile(switchAccount(accountId), profile => String(profile.accountId) === accountId),
    loading: '切换中',
    failureAs: 'modal',
    fallback,
    done: (_, account) => enter(account),
  })
  return async (account: { accountName: string, accountId: string }) => {
    if (account.accountId === String(useUserStore().accountInfo.accountId))
      return void toast('当前已是该账户')
    await run(account)
  }
}
