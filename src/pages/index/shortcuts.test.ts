/*
 * Checks which shortcuts an account gets, under which key they are stored, and how an icon's name
 * becomes an address. Each test starts with a new Pinia, and the second one also counts on
 * localStorage being empty at its start.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { useUserStore } from '@/orlet/store/user'
import { iconAddress, loadShortcuts, saveShortcuts } from './shortcuts'

const names = () => loadShortcuts().map(({ name }) => name)
/**
 * The names from the two built-in lists in their order; a change there has to be repeated here.
 */
const usual = { P: ['车辆管理', '运单列表', '资质认证', '扫码接单'], C: ['车辆管理', '资质认证', '司机管理', '开票资料'] }

function actAs(accountId: string, accountType: 'P' | 'C') {
  const user = useUserStore()
  user.isLogin = true
  // The user stays the same throughout, so the account alone makes the keys differ: moreApp_12_34
  // and moreApp_56_34.
  user.userInfo = { userId: '34' }
  user.accountInfo = { accountId, accountType }
}

beforeEach(() => setActivePinia(createPinia()))

it('keeps a list for each account, an empty one included', () => {
  actAs('12', 'C')
  expect(names()).toEqual(usual.C)
  saveShortcuts([])
  expect(localStorage.getItem('moreApp_12_34')).toBe('[]')
  expect(names()).toEqual([])
  actAs('56', 'P')
  expect(names()).toEqual(usual.P)
})

it('stores nothing while nobody knows whose list it is', () => {
  actAs('12', 'C')
  // Without a userId there is no key, but the account is still a company, so its usual list is
  // shown.
  useUserStore().userInfo = {}
  saveShortcuts([])
  expect(localStorage).toHaveLength(0)
  expect(names()).toEqual(usual.C)
})

it('shows a visitor nothing of the user before', () => {
  actAs('12', 'C')
  saveShortcuts([{ name: '放箱', icon: '', path: '/x' }])
  useUserStore().resetUserData()
  // After the reset the account type is no longer C, which leads to the personal list.
  expect(names()).toEqual(usual.P)
})

it.each([
  ['common common-cheliangguanli', '/static/icons/glyph/common-cheliangguanli.png'],
  ['local-fpgl', '/static/icons/svg/fpgl.svg'],
  ['/static/index/badge.png', '/static/index/badge.png'],
])('draws the icon %s', (icon, address) => expect(iconAddress(icon)).toBe(address))
