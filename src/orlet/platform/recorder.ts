import { VoiceRecorder } from 'capacitor-voice-recorder'

export interface Recording {
  file: File
  /** In milliseconds. */
  duration: number
}

/** Rejects without a microphone, and without leave to use it. */
export async function startRecording() {
  await VoiceRecorder.startRecording()
}

/** Phones record AAC, browsers what they can. */
export async function stopRecording(): Promise<Recording> {
  const { value: { recordDataBase64 = '', msDuration, mimeType } } = await VoiceRecorder.stopRecording()
  const type = mimeType.split(';')[0]!
  const bytes = Uint8Array.from(atob(recordDataBase64), letter => letter.charCodeAt(0))
  return { file: new File([bytes], `voice.${type.split('/')[1]}`, { type }), duration: msDuration }
}
