import type { DocumentTexts } from '../platform/documents'
import { fileLink } from '../api/storedFile'
import { openDocument } from '../platform/documents'
import { previewImage } from '../platform/images'

const endingOf = (name: string) => /\.(\w{1,5})$/.exec(name)?.[1]?.toLowerCase()

/**
 * Shows a picture, and opens any other file in what the phone has for its kind. `path` is read as one of the
 * gateway's own, unless `address` leads elsewhere; its ending tells the kind, else that of the file's name.
 */
export function openStoredFile(path: string, name = '', texts?: DocumentTexts, address = fileLink(path)) {
  const ending = endingOf(path) ?? endingOf(name) ?? ''
  if (/^(?:jpe?g|png|gif|bmp|webp)$/.test(ending))
    return previewImage(address)
  return openDocument(address, !ending || endingOf(name) === ending ? name : `${name || '附件'}.${ending}`, texts)
}
