import purify from 'dompurify'

// Set once: rules that are given with each call are prepared anew each time, which long lists feel.
purify.setConfig({
  USE_PROFILES: { html: true },
  FORBID_TAGS: ['style', 'form', 'input', 'button', 'textarea', 'select', 'dialog'],
  FORBID_ATTR: ['id', 'class', 'name', 'width', 'height', 'srcset'],
  RETURN_DOM_FRAGMENT: true,
})

/** Only functions fetch, also in variables and in escaped letters: no bracket but that of a colour, and no backslash. */
const plainRule = /^(?:[^\\()]|rgba?\([\d\s.,/%]*\))*$/i

/** Text from outside as elements that can neither run, nor send a form, nor cover the screen. */
export const cleanHtml = (html: string) => purify.sanitize(html) as unknown as DocumentFragment

/** Leaves only pictures, sounds and films whose address passes, and none in the styles. */
export function dropPictures(fragment: DocumentFragment, passes: (address: string) => boolean) {
  for (const media of fragment.querySelectorAll('[src]'))
    passes(media.getAttribute('src')!) || media.remove()
  for (const attribute of ['poster', 'background'])
    fragment.querySelectorAll(`[${attribute}]`).forEach(media => passes(media.getAttribute(attribute)!) || media.removeAttribute(attribute))
  for (const element of fragment.querySelectorAll('[style]'))
    element.setAttribute('style', element.getAttribute('style')!.split(';').filter(rule => plainRule.test(rule)).join(';'))
}
