import type { Attachments } from '@/orlet/api/portService'
import type { DetailRow } from '@/orlet/components/detail'
import { getHarborTemplate } from '@/orlet/api/portService'
import { failureText, isOk } from '@/orlet/api/request'
import { gatewayPicture } from '@/orlet/api/storedFile'
import { toast } from '@/orlet/platform/dialogs'
import { openDocument } from '@/orlet/platform/documents'

/** Fetches a paper that the port wants filled in, and opens it. */
export async function openTemplate(code: string) {
  const reply = await getHarborTemplate(code)
  if (isOk(reply) && reply.data) {
    const { templateUrl, templateName = templateUrl } = reply.data
    await openDocument(gatewayPicture(templateUrl), templateName.split(/[\\/]/).at(-1)!, { arrived: '下载成功', missing: '下载失败', unreadable: '无法打开文件' })
  }
  else {
    void toast(failureText(reply, '下载失败'))
  }
}

/** The pictures that are there, each under its caption, in the order of `captions`: the block of an `SDetail`, or none. */
export function attachmentBlocks(attachments: Attachments, captions: Record<string, string>): DetailRow[][] {
  const rows = Object.entries(captions).filter(([key]) => attachments[key]).map(([key, label]) => ({ label, value: attachments[key], image: true }))
  return rows.length ? [rows] : []
}
