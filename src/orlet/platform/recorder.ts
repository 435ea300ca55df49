import { VoiceRecorder } from 'capacitor-voice-recorder'
import { emitEvent } from './events'

export interface Recording {
  file: File
  /** In milliseconds. */
  duration: number
}

/** Rejects without a microphone, and without leave to use it. */
export async function startRecording() {
  // Asks once; afterwards the phone remembers.
  await VoiceRecorder.requestAudioRecordingPermission()
  await VoiceRecorder.startRecording()
  emitEvent('recordingStarted')
}

/** Phones record AAC, browsers what they can. */
export async function stopRecording(): Promise<Recording> {
  const { value: { recordDataBase64 = '', msDuration, mimeType } } = await VoiceRecorder.stopRecording()
  const type = mimeType.split(';')[0]!
  const bytes = Uint8Array.from(atob(recordDataBase64), letter => letter.charCodeAt(0))
  return { file: new File([bytes], `voice.${type.split('/')[1]}`, { type }), duration: msDuration }
}

/** As services that recognise speech want it: one channel of 16-bit samples, 16,000 a second, as Base64. */
export async function toPcm(recording: Blob) {
  // Whatever it decodes takes the rate of the context.
  const audio = await new OfflineAudioContext(1, 1, 16_000).decodeAudioData(await recording.arrayBuffer())
  const samples = Int16Array.from(audio.getChannelData(0), level => Math.max(-1, Math.min(1, level)) * 0x7FFF)
  const bytes = new Uint8Array(samples.buffer)
  return { size: bytes.length, data: btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join('')) }
}
