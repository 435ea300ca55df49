/*
 * Gives tasks of ships and, for two of them, a log of the voyage. Log entries take their hour from
 * the step's position and are then sorted by time as text, latest first.
 */
import { dayFromNow } from '../core'

type Row = Record<string, any>

/** Tasks of sea-river ships: 0 open, 1 finished. */
export const shipTasks: Row[] = [
  ['6201', '汐远驳6', '2612E', 3, 0],
  ['6202', '澜江运35', '2611W', 0, 0],
  ['6203', '汐远驳9', '2610E', -1, 0],
  ['6204', '澜江运21', '2609W', -9, 1],
].map(([id, vessel, voyage, days, status]) => ({ id, vessel, voyage, shipDate: dayFromNow(Number(days), '08:00:00'), status }))

/**
 * In the order of the voyage: step 0 is at 07:20, step 6 at 19:20. Beyond nine steps the hour
 * would pass 23.
 */
const steps = ['抵达江汐锚地', '靠泊江汐港区2号泊位', '开始装货', '装货完成', '离泊下航', '通过澜江大闸', '进入澜汐港水域']
const entry = (shipTaskId: string, status: string, time: string): Row => ({ shipTaskId, status, eventTime: time, createTime: time, createUser: '赵船东' })
/** The latest entry first. */
export const shipTaskLogs: Row[] = ['6203', '6204'].flatMap((id, task) => steps.map((status, at) => entry(id, status, dayFromNow(-2 - task * 8, `${String(7 + at * 2).padStart(2, '0')}:20:00`)))).toSorted((one, other) => one.createTime < other.createTime ? 1 : -1)
