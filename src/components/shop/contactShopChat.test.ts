/*
 * Checks what `contactPublisher` tells the user when the reply succeeds but has no conversation in
 * it. A company's own reason is passed on, while a person's success text gives way to the
 * fallback.
 */
import { expect, it, vi } from 'vitest'
import shops from '@/orlet/api/shops'
import { toast } from '@/orlet/platform/dialogs'
import { contactPublisher } from './contactShopChat'

vi.mock('@/orlet/platform/dialogs')

it.each([
  { publisher: 'company', transportType: 1, msg: '该企业未开通群聊', told: '该企业未开通群聊' },
  { publisher: 'person', transportType: 0, msg: '操作成功', told: '操作失败，请稍后再试' },
])('tells why a $publisher can\'t be written to, and of no success', async ({ transportType, msg, told }) => {
  vi.spyOn(shops, 'getTeamByAccountId').mockResolvedValue({ code: 0, msg, data: null })
  await contactPublisher({ createUserId: '1001', createAccountId: '2001', transportType })
  expect(toast).toHaveBeenLastCalledWith(told)
})
