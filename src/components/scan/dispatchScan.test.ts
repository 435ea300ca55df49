/*
 * Runs the scan of a dispatch code through the real user store and work order module, with only
 * the camera, the dialogs and the agree call replaced. Each case scans the code "77" and checks
 * whether the order is taken and which toast appears. The cases share one spy on the agree call.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import workOrder from '@/orlet/api/workOrder'
import { toast } from '@/orlet/platform/dialogs'
import { useUserStore } from '@/orlet/store/user'
import { planFailure } from '../../../sandbox/failures'
import { doScan } from './dispatchScan'

vi.mock('@/orlet/ui/scanCode', () => ({ scanByCamera: async () => '77' }))
vi.mock('@/orlet/platform/dialogs', () => ({ toast: vi.fn(async () => {}), showLoading: vi.fn(), hideLoading: vi.fn() }))

const agree = vi.spyOn(workOrder, 'workOrderDispatchAgree').mockResolvedValue({ code: 1 })

beforeEach(() => {
  setActivePinia(createPinia())
  // The first part of the token, 1001, comes back below as `driverUserId`; the middle part lies an
  // hour ahead.
  localStorage.setItem('token', JSON.stringify(`Bearer 1001.${Date.now() + 3_600_000}.2001`))
  // With `isLogin` set, a missing user id ends in the network toast; without it `doScan` would
  // open the login.
  useUserStore().isLogin = true
})

it('takes no order in nobody\'s name: a profile that was lost at the sign-in is asked for first', async () => {
  planFailure({ path: '/admin/user/info', kind: 'drop' })
  await doScan()
  expect(agree).not.toHaveBeenCalled()
  expect(toast).toHaveBeenCalledExactlyOnceWith('网络连接失败，请稍后重试')
  await doScan()
  expect(agree).toHaveBeenCalledWith({ id: '77', waybillLand: { driverUserId: '1001', driver: '陈师傅', tel: '13800000001' } })
})

it('tells why there is no order to take, also where that is no refusal', async () => {
  agree.mockResolvedValue({ code: 0, msg: '该派工单已被承接', data: null })
  await doScan()
  expect(toast).toHaveBeenLastCalledWith('该派工单已被承接')
})
