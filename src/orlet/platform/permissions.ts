import { isPhone } from './device'
import { toast } from './dialogs'

/** Not every web view knows these names, or tells. */
async function isGranted(name: 'camera' | 'microphone') {
  const status = await navigator.permissions?.query({ name: name as PermissionName }).catch(() => undefined)
  return status?.state === 'granted'
}

export const cameraAllowed = () => isGranted('camera')

export async function microphoneAllowed() {
  if (!isPhone)
    return isGranted('microphone')
  const { VoiceRecorder } = await import('capacitor-voice-recorder')
  return (await VoiceRecorder.hasAudioRecordingPermission()).value
}

async function requestMicrophone() {
  if (isPhone) {
    const { VoiceRecorder } = await import('capacitor-voice-recorder')
    return (await VoiceRecorder.requestAudioRecordingPermission()).value
  }
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ audio: true })
    stream.getTracks().forEach(track => track.stop())
    return true
  }
  catch (failure) {
    if ((failure as Error).name === 'NotAllowedError')
      return false
    throw failure
  }
}

/** "blocked": the phone no longer asks, only its settings help. Rejects when there is nothing to ask for. */
export async function askForMicrophone(): Promise<'granted' | 'refused' | 'blocked'> {
  const asked = Date.now()
  if (await requestMicrophone())
    return 'granted'
  // Nobody reads a question and answers it this fast.
  return Date.now() - asked < 300 ? 'blocked' : 'refused'
}

/** Shows what the phone lets this application do. */
export async function openAppSettings() {
  if (!isPhone)
    return toast('请在浏览器的网站设置中开启权限')
  const { AndroidSettings, IOSSettings, NativeSettings } = await import('capacitor-native-settings')
  await NativeSettings.open({ optionAndroid: AndroidSettings.ApplicationDetails, optionIOS: IOSSettings.App })
}
