import { defineStore } from 'pinia'

/** Which shared popups are open, and when SMS codes were last asked for. */
export const useModalStore = defineStore('modal', {
  state: () => ({
    /** The banner that explains a permission shows while there is a title. */
    authDescTitle: '',
    authDescContent: '',
    /** The form that the account popup shows; empty while it is closed. */
    auth: '',
    share: false,
    advHistory: [] as unknown[],
    lastTimer: { smsLogin: 0, smsRegister: 0, oldPhone: 0, newPhone: 0, retrieveUser: 0, setPassword: 0, changeEmail: 0 },
  }),
  persist: { key: 'modal-store', pick: ['lastTimer', 'advHistory'] },
})
