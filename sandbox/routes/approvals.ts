/*
 * Serves approval processes from one shared in-memory array. A start request turns a flow and its
 * form values into a process at the front of that array, and the list, detail and node endpoints
 * read it from there. Completing a task finds the process through the task id and the signed-in
 * user, then leaves the decision to decide. Users are compared as objects, so userOf must return
 * the same instances that the processes hold. The department endpoint is separate and only reads
 * the tree.
 */
import type { Context, Hono } from 'hono'
import type { Process } from '../data/approvals'
import type { User } from '../data/users'
import { ok, refuse, userOf } from '../core'
import { decide, departments, flowGroups, flows, processes, startProcess } from '../data/approvals'

const find = (id: unknown) => processes.find(process => process.id === id)

/**
 * Shapes one step of a process as a task row. The default position 0 serves the copy list, where
 * the reader has no step of their own, so a process needs at least one step. Once endTime is set
 * the row reads 2, even if this step was never decided.
 */
function entry(process: Process, at = 0) {
  const { flow, applicant, createTime, endTime } = process
  const step = process.steps[at]!
  return {
    id: step.taskId,
    processInstanceId: process.id,
    flowId: flow.flowId,
    taskId: step.taskId,
    nodeId: step.id,
    status: endTime || step.status === 2 ? 2 : 1,
    processName: `${applicant.name}的${flow.name}申请`,
    rootUserName: applicant.name,
    rootUserAvatarUrl: applicant.avatar,
    startTime: createTime,
    taskCreateTime: step.reachedAt,
  }
}

function started(process: Process) {
  const { flow: { flowId, name, logo }, createTime, endTime } = process
  // The first step with status 0 is the one being waited for; without one, the node name falls
  // back to 结束.
  const now = process.steps.find(step => step.status === 0)
  return { id: process.id, processInstanceId: process.id, flowId, name, logo, nodeName: now?.name ?? '结束', status: endTime ? 2 : 1, createTime, endTime }
}

/** What a user finds in each list. */
const lists: Record<string, (process: Process, user: User) => object | undefined> = {
  queryMineTask(process, user) {
    const at = process.steps.findIndex(step => step.user === user && step.status === 0)
    return at < 0 ? undefined : entry(process, at)
  },
  queryMineEndTask(process, user) {
    // Takes the user's first finished step, so someone who decided two steps of a process still
    // sees it once.
    const at = process.steps.findIndex(step => step.user === user && step.status === 2)
    return at < 0 ? undefined : entry(process, at)
  },
  queryMineStarted: (process, user) => process.applicant === user ? started(process) : undefined,
  queryMineCC: (process, user) => process.copies.includes(user) ? entry(process) : undefined,
}

async function list(c: Context, read: typeof lists[string]) {
  const { current = 1, size = 10 } = await c.req.json()
  const user = userOf(c)
  const found = user ? processes.map(process => read(process, user)).filter(Boolean) : []
  // The total is counted before slicing, so it covers all pages. Page 2 of size 10 takes positions
  // 10 to 19.
  return c.json(ok({ records: found.slice((current - 1) * size, current * size), total: found.length }))
}

export default (app: Hono) => {
  // Leaves the form items out of each flow; getDetail delivers them for one flow.
  app.get('/task/combination/group/listCurrentUserStartGroup', c => c.json(ok(flowGroups.map(({ name, items }) => ({ name, items: items.map(({ items, ...flow }) => flow) })))))
  app.get('/task/process/getDetail', (c) => {
    const flow = flows.find(({ flowId }) => flowId === c.req.query('flowId'))
    return c.json(flow ? ok({ formItems: JSON.stringify(flow.items) }) : refuse('流程不存在或已停用'))
  })
  app.post('/task/process-instance/startProcessInstance', async (c) => {
    const { flowId, paramMap } = await c.req.json()
    const flow = flows.find(one => one.flowId === flowId)
    const user = userOf(c)
    if (!flow || !user)
      return c.json(refuse('流程不存在或已停用'))
    processes.unshift(startProcess(flow, user, paramMap))
    return c.json(ok())
  })

  // The keys of lists are also the last part of the paths, so renaming a key moves its endpoint.
  for (const [name, read] of Object.entries(lists))
    app.post(`/task/process-instance/${name}`, c => list(c, read))

  app.get('/task/process-instance/detail', (c) => {
    const process = find(c.req.query('processInstanceId'))
    return c.json(process ? ok({ formItems: process.items }) : refuse('流程不存在'))
  })
  app.post('/task/process-instance/formatStartNodeShow', async (c) => {
    const process = find((await c.req.json()).processInstanceId)
    if (!process)
      return c.json(refuse('流程不存在'))
    const handler = ({ userId, name, avatar }: User, approveDesc?: string) => [{ id: userId, name, avatar, approveDesc }]
    return c.json(ok([
      { id: 'root', name: '提交申请', type: 0, status: 2, userVoList: handler(process.applicant) },
      ...process.steps.map(({ id, name, status, user, approveDesc }) => ({ id, name, type: 1, status, userVoList: handler(user, approveDesc) })),
    ]))
  })
  app.post('/task/task/completeTask', async (c) => {
    const { taskId, paramMap, taskLocalParamMap } = await c.req.json()
    // The task must belong to the caller, so somebody else's task id gets the same refusal as a
    // handled one.
    const process = processes.find(({ steps }) => steps.some(step => step.taskId === taskId && step.user === userOf(c)))
    const node = process?.steps.find(step => step.taskId === taskId)?.id
    // The answer's key carries the node id: for node n1 it is n1_approve_condition. Only a literal
    // true approves; a missing key or the text "true" counts as a rejection.
    const done = process && decide(process, taskId, paramMap[`${node}_approve_condition`] === true, taskLocalParamMap.approveDesc)
    return c.json(done ? ok() : refuse('该任务已处理'))
  })

  app.get('/admin/dept/orgFlow', (c) => {
    const trail = []
    // Climbs from the asked department to the top and puts each parent in front, so the trail
    // reads from the root down and its last entry is the asked one. An unknown id leaves the trail
    // empty. The parents must not form a circle, or the climb would not end.
    for (let one = departments.find(({ id }) => id === (c.req.query('parentDeptId') ?? '0')); one; one = departments.find(({ id }) => id === one!.parent))
      trail.unshift(one)
    const own = trail.at(-1)
    return c.json(own
      ? ok({
          titleDepartments: trail.map(({ id, name }) => ({ id, name })),
          childDepartments: departments.filter(({ parent }) => parent === own.id).map(({ id, name }) => ({ id, name })),
          roleList: [],
          employees: own.people.map(([id, realname]) => ({ id, realname })),
        })
      : refuse('部门不存在'))
  })
}
