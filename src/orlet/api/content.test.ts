/*
 * Pins how `fixCmsUrl` completes picture addresses: bare paths go under the content service,
 * addresses with a host keep it, and an empty path stays empty.
 */
import { expect, it } from 'vitest'
import { settings } from '../config/settings'
import { fixCmsUrl } from './content'

// Dots are removed before the address is recognised, hence the double slash in the fifth row.
it.each([
  ['/upload/a.png', `${settings.contentService}/upload/a.png`],
  ['../upload/a.png', `${settings.contentService}/upload/a.png`],
  ['upload/a.png', `${settings.contentService}/upload/a.png`],
  ['//pictures.example/a.png', 'https://pictures.example/a.png'],
  ['http://pictures.example/../a.png', 'http://pictures.example//a.png'],
  ['data:image/png;base64,iVBOR//8', 'data:image/png;base64,iVBOR//8'],
  ['', ''],
])('shows the picture "%s" from %s', (path, address) => {
  expect(fixCmsUrl(path)).toBe(address)
})
