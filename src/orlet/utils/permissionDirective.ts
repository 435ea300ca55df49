/*
 * Hides an element through its inline display style unless the user is signed in and holds a
 * fitting code. This is decided on mounting and on each update of the surrounding component.
 */
import type { Directive } from 'vue'
import { useUserStore } from '../store/user'

function mayShow(codes: unknown) {
  const { isLogin, permissions } = useUserStore()
  if (!isLogin)
    return false
  if (!codes)
    return true
  // An empty list is truthy and gets here, where it matches nothing and hides the element; an
  // empty string doesn't.
  return [codes].flat().some(code => permissions.includes(code as string))
}

function apply(element: HTMLElement, { value }: { value: unknown }) {
  element.style.display = mayShow(value) ? '' : 'none'
}

/** `v-permission="'code'"`, or a list of codes of which one is enough. */
export const permissionDirective: Directive<HTMLElement, string | string[] | undefined> = {
  mounted: apply,
  updated: apply,
}
