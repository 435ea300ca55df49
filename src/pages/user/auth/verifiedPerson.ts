import { shallowRef } from 'vue'

/** Whose face was checked last: for the result page, whose address is no place for a name. */
export const verifiedName = shallowRef('')
