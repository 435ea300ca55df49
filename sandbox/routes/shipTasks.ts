/*
 * Serves a list of ship tasks and the logs written about them, both held in shared arrays that the
 * handlers change in place. A log names its task through shipTaskId, and a new one goes to the
 * front of the list.
 */
import type { Hono } from 'hono'
import { dayFromNow, ok, page, refuse, userOf } from '../core'
import { shipTaskLogs, shipTasks } from '../data/shipTasks'

export default (app: Hono) => {
  const path = '/industry/hhShipTask'
  app.get(`${path}/driver/page`, (c) => {
    const keyword = c.req.query('keyword') ?? ''
    return c.json(page(c, shipTasks.filter(({ vessel, voyage }) => `${vessel} ${voyage}`.includes(keyword))))
  })
  app.get(`${path}Log/id/:id`, c => c.json(ok(shipTaskLogs.filter(({ shipTaskId }) => shipTaskId === c.req.param('id')))))
  app.post(`${path}Log`, async (c) => {
    const entry = await c.req.json()
    shipTaskLogs.unshift({ ...entry, createTime: dayFromNow(0), createUser: userOf(c)?.name })
    return c.json(ok())
  })
  app.put('/industry//hhShipTask/finish/:id', (c) => {
    const task = shipTasks.find(({ id }) => id === c.req.param('id'))
    // Any status other than 0 counts as finished, so a missing task and a repeated request get the
    // same refusal.
    if (!task || task.status)
      return c.json(refuse('任务不存在或已完成'))
    task.status = 1
    return c.json(ok())
  })
  app.get(`${path}/getListByVesselAndVoyage`, (c) => {
    const { vessel = '', voyage = '' } = c.req.query()
    // An empty vessel or voyage matches every task, because any text includes the empty string.
    const ids = shipTasks.filter(task => task.vessel.includes(vessel) && task.voyage.includes(voyage)).map(({ id }) => id)
    // toReversed answers a copy, so the shared list keeps its order.
    return c.json(ok(shipTaskLogs.filter(({ shipTaskId }) => ids.includes(shipTaskId)).toReversed()))
  })
}
