// Runs after every `npx cap sync` (and so after `cap add`): tells the phone what the application
// may ask for, and why, and keeps what it holds private. The native projects are made from this
// repository, not kept in it.
import { existsSync, mkdirSync, readFileSync, writeFileSync } from 'node:fs'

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

/** For the sources that the phone's project is built from: a new version of theirs must not slip through. */
function mend(file, from, to) {
  const text = readFileSync(file, 'utf8')
  if (text.includes(to))
    return
  if (!text.includes(from))
    throw new Error(`${file} has changed: see why scripts/preparePhone.mjs mends it`)
  writeFileSync(file, text.replace(from, to))
}

amend('android/app/src/main/AndroidManifest.xml', '</manifest>', android.map(name => ({
  name: `android.permission.${name}"`,
  line: `<uses-permission android:name="android.permission.${name}" />`,
})))
amend('ios/App/App/Info.plist', '</dict>', Object.entries(ios).map(([name, reason]) => ({
  name: `<key>${name}</key>`,
  line: `<key>${name}</key><string>${reason}</string>`,
})))

// What the application knows of its user stays out of backups, and of what one phone hands to the next.
// On iOS the keychain keeps the tokens on this phone.
if (existsSync('android')) {
  const nothing = '<exclude domain="root" path="." /><exclude domain="file" path="." /><exclude domain="database" path="." /><exclude domain="sharedpref" path="." /><exclude domain="external" path="." />'
  mkdirSync('android/app/src/main/res/xml', { recursive: true })
  writeFileSync('android/app/src/main/res/xml/data_extraction_rules.xml', `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
    <cloud-backup>${nothing}</cloud-backup>
    <device-transfer>${nothing}</device-transfer>
</data-extraction-rules>
`)
}
replace('android/app/src/main/AndroidManifest.xml', 'android:allowBackup="true"', `android:allowBackup="false"
        android:dataExtractionRules="@xml/data_extraction_rules"`)

// Both clients turn every JSON answer into numbers of JavaScript, which round the gateway's 64-bit ids.
// One that is asked for as a "document" keeps its text.
mend('node_modules/@capacitor/android/capacitor/src/main/java/com/getcapacitor/plugin/util/HttpRequestHandler.java', '} else if (contentType != null && contentType.contains(MimeType.APPLICATION_JSON', '} else if (responseType != ResponseType.DOCUMENT && contentType != null && contentType.contains(MimeType.APPLICATION_JSON')
mend('node_modules/@capacitor/ios/Capacitor/Capacitor/Plugins/HttpRequestHandler.swift', 'if contentType.contains("application/json") || responseType == .json {', 'if responseType != .document && (contentType.contains("application/json") || responseType == .json) {')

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
