import purify from 'dompurify'

// Set once: rules that are given with each call are prepared anew each time, which long lists feel.
purify.setConfig({
  USE_PROFILES: { html: true },
  FORBID_TAGS: ['style', 'form', 'input', 'button', 'textarea', 'select', 'dialog'],
  FORBID_ATTR: ['id', 'class', 'name', 'width', 'height', 'srcset'],
  RETURN_DOM_FRAGMENT: true,
})

/** Text from outside as elements that can neither run, nor send a form, nor cover the screen. */
export const cleanHtml = (html: string) => purify.sanitize(html) as unknown as DocumentFragment

/** Leaves only pictures, sounds and films whose address passes, and none in the styles. */
export function dropPictures(fragment: DocumentFragment, passes: (address: string) => boolean) {
  for (const media of fragment.querySelectorAll('[src]'))
    passes(media.getAttribute('src')!) || media.remove()
  for (const attribute of ['poster', 'background'])
    fragment.querySelectorAll(`[${attribute}]`).forEach(media => passes(media.getAttribute(attribute)!) || media.removeAttribute(attribute))
  for (const { style } of fragment.querySelectorAll<HTMLElement>('[style]')) {
    for (const name of [...style]) {
      if (name.startsWith('--') || style.getPropertyValue(name).includes('url('))
        style.removeProperty(name)
    }
  }
}
