import { defineStore } from 'pinia'

export interface DictItem {
  label: string
  value: string
  elTagType?: string
  elTagClass?: string
  /** In some dictionaries a JSON object of settings for the entry. */
  remarks?: string
}

/** Code lists of the gateway, fetched once and kept until sign-out. */
export const useDictStore = defineStore('dict', {
  state: () => ({ dict: [] as { key: string, value: DictItem[] }[] }),
  actions: {
    getDict(type: string) {
      return this.dict.find(entry => entry.key === type)?.value ?? null
    },
    setDict(type: string, items: DictItem[]) {
      if (type)
        this.dict.push({ key: type, value: items })
    },
    removeDict(type: string) {
      const at = this.dict.findIndex(entry => entry.key === type)
      return at >= 0 && this.dict.splice(at, 1).length > 0
    },
    clearDict() {
      this.dict = []
    },
  },
  persist: { key: 'dict-store' },
})
