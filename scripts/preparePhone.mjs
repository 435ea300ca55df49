// Runs after every `npx cap sync` (and so after `cap add`): tells the phone what the application
// may ask for, and why, and keeps what it holds private. The native projects are made from this
// repository, not kept in it.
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

function replace(file, from, to) {
  if (existsSync(file))
    writeFileSync(file, readFileSync(file, 'utf8').replace(from, to))
}

amend('android/app/src/main/AndroidManifest.xml', '</manifest>', android.map(name => ({
  name: `android.permission.${name}"`,
  line: `<uses-permission android:name="android.permission.${name}" />`,
})))
amend('ios/App/App/Info.plist', '</dict>', Object.entries(ios).map(([name, reason]) => ({
  name: `<key>${name}</key>`,
  line: `<key>${name}</key><string>${reason}</string>`,
})))

// The user's token stays out of the backups that the phone makes.
replace('android/app/src/main/AndroidManifest.xml', 'android:allowBackup="true"', 'android:allowBackup="false"')

// Hides the screen in the list of recent applications and still allows screenshots: drivers keep their
// codes as pictures. The plugin that does it on iOS would forbid them here.
replace('android/app/src/main/java/com/hechuan/zhiyun/MainActivity.java', 'extends BridgeActivity {}', `extends BridgeActivity {
    @Override
    public void onCreate(android.os.Bundle state) {
        super.onCreate(state);
        if (android.os.Build.VERSION.SDK_INT >= 33) {
            setRecentsScreenshotEnabled(false);
        }
    }
}`)
