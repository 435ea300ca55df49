/*
 * Keeps the address book in the imported array, which is changed in place and shared by whoever
 * asks.
 */
import type { Hono } from 'hono'
import { dayFromNow, idOf, ok, refuse } from '../core'
import { addresses } from '../data/addresses'

const path = '/order/contactAddressLibrary'
/**
 * Gives -1 for an unknown id; reading that index yields undefined, which leads to the refusal
 * below.
 */
const find = (id: string) => addresses.findIndex(one => one.id === id)

export default (app: Hono) => {
  app.get(`${path}/list`, c => c.json(ok(addresses)))
  app.get(`${path}/getById/:id`, (c) => {
    const found = addresses[find(c.req.param('id'))]
    return c.json(found ? ok(found) : refuse('地址不存在'))
  })
  app.post(path, async (c) => {
    // `id` and `createTime` come last and override what was sent.
    addresses.unshift({ ...await c.req.json(), id: idOf(), createTime: dayFromNow(0) })
    return c.json(ok())
  })
  app.put(`${path}/change/:id`, async (c) => {
    const at = find(c.req.param('id'))
    if (at < 0)
      return c.json(refuse('地址不存在'))
    // Merges, so fields that were not sent keep their values.
    Object.assign(addresses[at]!, await c.req.json())
    return c.json(ok())
  })
  app.delete(path, async (c) => {
    for (const id of await c.req.json())
      addresses.splice(find(id), 1)
    return c.json(ok())
  })
}
