/*
 * Changes a user's name, phone or e-mail directly on the user object, after checking that a name
 * or phone is free and that the needed codes fit. An e-mail change takes two calls: the first
 * stores the address with a code, the second compares the code and applies the address.
 */
import type { Hono } from 'hono'
import { ok, refuse, userOf } from '../core'
import { users } from '../data/users'
import { takeSmsCode } from './signIn'

/** Addresses that wait for their code, by user. */
const pendingEmails = new Map<string, { address: string, code: string }>()

export default (app: Hono) => {
  app.put('/admin/user/changeUsername', async (c) => {
    const user = userOf(c)
    const { username } = await c.req.json()
    // The user's own current name counts as taken too.
    if (!user || users.some(one => one.username === username))
      return c.json({ error: 1, msg: '该用户名已被使用', data: null })
    user.username = username
    return c.json({ error: 0, msg: '', data: null })
  })

  app.put('/admin/sysUserConfig/updateUserPhone', (c) => {
    const user = userOf(c)
    const { oldPhoneCode = '', newPhone = '', newPhoneCode = '' } = c.req.query()
    if (!user || users.some(one => one.phone === newPhone))
      return c.json(refuse('该手机号已被其他账号使用'))
    // A user without a phone skips this step and proves only the new number.
    if (user.phone && !takeSmsCode(user.phone, oldPhoneCode))
      return c.json(refuse('原手机号验证码错误'))
    if (!takeSmsCode(newPhone, newPhoneCode))
      return c.json(refuse('新手机号验证码错误'))
    user.phone = newPhone
    return c.json(ok())
  })

  app.get('/admin/sysUserConfig/sendUserEmail', (c) => {
    const user = userOf(c)
    const address = c.req.query('emailPath')
    if (!user || !address)
      return c.json(refuse('请输入新邮箱'))
    // Always six digits: a random value of 0 gives 100000, and 0.5 gives 550000.
    const code = String(Math.floor(100_000 + Math.random() * 900_000))
    // There is one entry for each user, so asking again makes the earlier code useless.
    pendingEmails.set(user.userId, { address, code })
    // eslint-disable-next-line no-console -- the sandbox's log stands for the mailbox
    console.info(`[sandbox] e-mail code for ${address}: ${code}`)
    return c.json(ok(true, '验证码已发送'))
  })
  app.get('/admin/sysUserConfig/changeUserEmail', (c) => {
    const user = userOf(c)
    const pending = user && pendingEmails.get(user.userId)
    if (!pending || pending.code !== c.req.query('emailCode'))
      return c.json(refuse('验证码错误'))
    // The address comes from the stored entry and not from this request, so it is the one the code
    // was made for.
    user.email = pending.address
    // Removing the entry makes the code work only once.
    pendingEmails.delete(user.userId)
    return c.json(ok(true, '邮箱设置成功'))
  })
}
