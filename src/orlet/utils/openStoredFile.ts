import type { DocumentTexts } from '../platform/documents'
import { fileLink } from '../api/storedFile'
import { openDocument } from '../platform/documents'
import { previewImage } from '../platform/images'

const endingOf = (name: string) => /\.(\w{1,5})$/.exec(name)?.[1]?.toLowerCase()

/** Phones find the application by the ending of the name, which is the one that people gave the file: the path knows the kind. */
export function fileName(path: string, name?: string) {
  const given = name || '附件'
  const ending = endingOf(path)
  return !ending || endingOf(given) === ending ? given : `${given}.${ending}`
}

/**
 * Shows a picture, and opens any other file in what the phone has for its kind. `path` is always read as one of
 * the gateway's own; its ending tells the kind, else that of the file's name.
 */
export function openStoredFile(path: string, name = '', texts?: DocumentTexts) {
  if (/^(?:jpe?g|png|gif|bmp|webp)$/.test(endingOf(path) ?? endingOf(name) ?? ''))
    return previewImage(fileLink(path))
  return openDocument(fileLink(path), fileName(path, name), texts)
}
