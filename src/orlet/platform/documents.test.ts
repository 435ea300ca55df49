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
  for (const name of names)
    expect(name).toMatch(/^[^./\\][^/\\]*保函\.docx$|^保函\.docx$/)
})
