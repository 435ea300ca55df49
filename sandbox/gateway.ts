/*
 * Assembles the sandbox server from the modules in two folders. Modules in `routes` share one app
 * under `/sandbox/gateway`, while a module in `services` gets its own app under its file name.
 * Planned failures are checked before the endpoints.
 */
import type { Failure } from './failures'
import { Hono } from 'hono'
import { planFailure, playFailures } from './failures'

type Routes = (app: Hono) => void

/** Every file adds its endpoints to the gateway, or to the service that its name in `services` says. */
const routes = import.meta.glob<{ default: Routes }>('./routes/*.ts', { eager: true })
const services = import.meta.glob<{ default: Routes }>('./services/*.ts', { eager: true })

export const gateway = new Hono().use(playFailures)

gateway.post('/sandbox/failures', async (c) => {
  planFailure(...await c.req.json<Failure[]>())
  return c.json({ code: 0 })
})

const main = new Hono()
const owners = new Map<string, string>()
for (const [file, { default: add }] of Object.entries(routes)) {
  // `main.routes` grows with `add`, so the slice from this length holds what the current file
  // defined.
  const known = main.routes.length
  add(main)
  for (const { method, path } of main.routes.slice(known)) {
    // Parameter names are levelled: `GET /a/:id` and `GET /a/:key` both become `GET /a/:id` and
    // clash.
    const endpoint = `${method} ${path.replace(/:\w+/g, ':id')}`
    // The second one would never be asked.
    if ((owners.get(endpoint) ?? file) !== file)
      throw new Error(`${file} and ${owners.get(endpoint)} both define ${endpoint}`)
    owners.set(endpoint, file)
  }
}
// Hono copies the routes at this moment, so `main` has to be filled first.
gateway.route('/sandbox/gateway', main)

for (const [file, { default: add }] of Object.entries(services)) {
  const service = new Hono()
  add(service)
  gateway.route(`/sandbox/${/([\w-]+)\.ts$/.exec(file)![1]}`, service)
}

gateway.notFound(c => c.json({ code: 1, msg: `沙箱没有这个接口：${c.req.method} ${c.req.path.replace('/sandbox/gateway', '')}` }, 404))
