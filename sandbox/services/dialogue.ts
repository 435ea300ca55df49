/*
 * Answers the assistant with fixed questions and one fixed transcript. Transcription needs some
 * speech and the token handed out here, otherwise it returns error 3300.
 */
import type { Hono } from 'hono'
import { ok } from '../core'

const questions = {
  出口: ['从洛阳运两个40尺高箱到青屿', '从保定运一个20尺箱到雪见'],
  国内: ['从澜汐到西安怎么走', '从上海到石家庄'],
  船期: ['最近有哪些船期'],
}

/** Behind the assistant's dialogues. It hears the same words in every recording. */
export default (app: Hono) => {
  // Category ids follow the key order above, starting from 1.
  app.post('/digitalPortal/manage/problem/all', c => c.json(ok(Object.entries(questions).flatMap(([btnName, texts], at) =>
    texts.map(text => ({ problemCategoryId: at + 1, btnName, text }))))))
  app.post('/cms/aiDialogueHistory/getBaiduToken', c => c.json(ok('sandbox-speech')))
  app.post('/cms/aiDialogueHistory/VoiceToText', async (c) => {
    const { token, speech } = await c.req.json()
    return c.json(token === 'sandbox-speech' && speech ? { err_no: 0, result: ['从洛阳运两个高箱到青屿'] } : { err_no: 3300 })
  })
}
