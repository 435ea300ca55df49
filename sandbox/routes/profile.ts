/*
 * Serves the user's own avatar, password and WeChat link. Handlers take the user from userOf,
 * refuse when a condition is not met, and otherwise write straight to that user object.
 */
import type { Hono } from 'hono'
import { ok, refuse, userOf } from '../core'

export default (app: Hono) => {
  app.put('/admin/user/personal/edit', async (c) => {
    const user = userOf(c)
    const { userId, avatar } = await c.req.json()
    if (!user || user.userId !== userId)
      return c.json(refuse('只能修改本人的资料'))
    user.avatar = avatar
    return c.json(ok())
  })

  app.get('/admin/sysUserConfig/isExistPassword', (c) => {
    const user = userOf(c)
    // The data is true while no password is set and false once there is one.
    return c.json(user ? ok(!user.password) : refuse('未登录'))
  })
  app.put('/admin/sysUserConfig/setUserPassword', async (c) => {
    const user = userOf(c)
    const { password, oldPassword } = await c.req.parseBody<Record<string, string>>()
    if (!user || !password)
      return c.json(refuse('请输入新密码'))
    // The old password is compared only when one is set, so a first password goes through without
    // oldPassword.
    if (user.password && user.password !== oldPassword)
      return c.json(refuse('原密码错误'))
    user.password = password
    return c.json(ok())
  })

  app.post('/admin/social/bind', (c) => {
    const user = userOf(c)
    if (!user || !c.req.query('code'))
      return c.json(refuse('微信授权已过期'))
    user.wxUnionid = c.req.query('code')
    return c.json(ok())
  })
  app.post('/admin/user/unbinding', (c) => {
    const user = userOf(c)
    if (!user?.wxUnionid)
      return c.json(refuse('尚未绑定微信'))
    delete user.wxUnionid
    return c.json(ok())
  })
}
