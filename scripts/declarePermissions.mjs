// Runs after every `npx cap sync` (and so after `cap add`): tells the phone what the application
// may ask for, and why. The native projects are made from this repository, not kept in it.
import { existsSync, readFileSync, writeFileSync } from 'node:fs'

const android = ['INTERNET', 'ACCESS_NETWORK_STATE', 'CAMERA', 'RECORD_AUDIO', 'ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION', 'POST_NOTIFICATIONS', 'VIBRATE']
const ios = {
  NSCameraUsageDescription: '用于拍摄证件、单据照片和扫描二维码',
  NSPhotoLibraryUsageDescription: '用于选择已拍摄的证件和单据照片',
  NSPhotoLibraryAddUsageDescription: '用于把海报和单据图片保存到相册',
  NSMicrophoneUsageDescription: '用于语音输入和语音唤醒',
  NSLocationWhenInUseUsageDescription: '用于确认您是否在作业区域内',
  NSFaceIDUsageDescription: '用于保护您记住的密码',
}

function amend(file, closingTag, lines) {
  if (!existsSync(file))
    return
  const text = readFileSync(file, 'utf8')
  const missing = lines.filter(({ name }) => !text.includes(name)).map(({ line }) => `    ${line}\n`)
  const at = text.lastIndexOf(closingTag)
  writeFileSync(file, text.slice(0, at) + missing.join('') + text.slice(at))
}

amend('android/app/src/main/AndroidManifest.xml', '</manifest>', android.map(name => ({
  name: `android.permission.${name}"`,
  line: `<uses-permission android:name="android.permission.${name}" />`,
})))
amend('ios/App/App/Info.plist', '</dict>', Object.entries(ios).map(([name, reason]) => ({
  name: `<key>${name}</key>`,
  line: `<key>${name}</key><string>${reason}</string>`,
})))
