import { defineStore } from 'pinia'

/** The forms of the account popup. */
export type AccountFormKind
  = | 'accountLogin' | 'smsLogin' | 'smsRegister' | 'retrieveUser'
    | 'changeMobile' | 'setPassword' | 'changePassword' | 'changeUsername' | 'changeEmail'

/** Which shared popups are open, and when SMS codes were last asked for. */
export const useModalStore = defineStore('modal', {
  state: () => ({
    /** The banner that explains a permission shows while there is a title. */
    authDescTitle: '',
    authDescContent: '',
    /** The form that the account popup shows; empty while it is closed. */
    auth: '' as AccountFormKind | '',
    share: false,
    advHistory: [] as unknown[],
    lastTimer: { smsLogin: 0, smsRegister: 0, oldPhone: 0, newPhone: 0, retrieveUser: 0, setPassword: 0, changeEmail: 0 },
  }),
  persist: { key: 'modal-store', pick: ['lastTimer', 'advHistory'] },
})

export type CodePurpose = keyof ReturnType<typeof useModalStore>['lastTimer']

export function openAccountModal(kind: AccountFormKind = 'accountLogin') {
  useModalStore().auth = kind
}

export function closeAccountModal() {
  useModalStore().auth = ''
}
