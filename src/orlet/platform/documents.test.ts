/*
 * Checks openDocument on both of its paths: in a browser, by catching the name on the clicked
 * link, and on a phone, with the device, file system and file opener mocked.
 */
import { expect, it, vi } from 'vitest'
import { openDocument } from './documents'

it('keeps names from outside within the folder', async () => {
  const names: string[] = []
  vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
    names.push(this.download)
  })
  for (const name of ['../../保函.docx', '..\\保函.docx', '/etc/保函.docx', '保函.docx'])
    await openDocument('/sandbox/gateway/harbor/templateFile/guarantee_template', name)
  expect(names).toHaveLength(4)
  // For example, "../../保函.docx" becomes ".._.._保函.docx" and, without its leading dots,
  // "_.._保函.docx".
  for (const name of names)
    expect(name).toMatch(/^[^./\\][^/\\]*保函\.docx$|^保函\.docx$/)
})

it('leaves its user a file that nothing on the phone opens', async () => {
  // Forces a fresh import of the documents module below, so that it picks up the mocks set here.
  vi.resetModules()
  const writeFile = vi.fn(async () => ({ uri: '' }))
  vi.doMock('./device', async original => ({ ...await original<object>(), isPhone: true }))
  vi.doMock('@capacitor/filesystem', () => ({ Directory: { Documents: 'DOCUMENTS' }, Filesystem: { writeFile } }))
  vi.doMock('@capacitor-community/file-opener', () => ({ FileOpener: { open: () => Promise.reject(new Error('No application')) } }))
  const phone = await import('./documents')
  await phone.openDocument('/sandbox/gateway/harbor/templateFile/guarantee_template', '提箱清单.dwg', { kept: '已保存到本地' })
  // The last write is the kept copy, under the bare name; the one before it went into the cache
  // folder.
  expect(writeFile).toHaveBeenLastCalledWith(expect.objectContaining({ path: '提箱清单.dwg', directory: 'DOCUMENTS' }))
})
