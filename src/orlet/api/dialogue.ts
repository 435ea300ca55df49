import type { ApiReply } from './request'
import { settings } from '../config/settings'
import { answer, body, listOf, POST } from './endpoint'
import { isOk } from './request'

export interface SampleQuestion {
  problemCategoryId: number
  /** The kind of question. */
  btnName: string
  text: string
}

const server = { baseURL: settings.dialogue.service, says200: true }

async function read<T>(call: Promise<ApiReply<T>>) {
  const reply = await call
  return isOk(reply) ? reply.data : undefined
}

const getQuestions = POST('/digitalPortal/manage/problem/all', body('aiAgentId'), listOf<SampleQuestion>(), server)
export const sampleQuestions = async () => settings.dialogue.agent ? await read(getQuestions(settings.dialogue.agent)) ?? [] : []

/** It reads a body from each request, also where there is nothing to say. */
const getSpeechToken = POST('/cms/aiDialogueHistory/getBaiduToken', body<object>(), answer<string>(), server)
const voiceToText = POST('/cms/aiDialogueHistory/VoiceToText', body<object>(), server)

/** The words in a recording, an empty text where it has none; nothing when nobody could tell. */
export async function recogniseSpeech({ data, size }: { data: string, size: number }): Promise<string | undefined> {
  const token = await read(getSpeechToken({}))
  if (!token)
    return
  // The service's own answer, without an envelope.
  const reply = await voiceToText({ format: 'pcm', rate: 16_000, channel: 1, cuid: 'cuid', token, dev_pid: 80001, speech: data, len: size }) as unknown as { err_no?: number, result?: string[] }
  return reply.err_no === 0 ? reply.result?.[0] ?? '' : undefined
}
