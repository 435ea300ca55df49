// Runs after every `npx cap sync` (and so after `cap add`). The native projects are made from this repository,
// not kept in it: what lies in `phone/` takes its place there, and the files that they bring themselves are amended here.
import { cpSync, existsSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { loadEnv } from 'vite'

const { VITE_VERSION_NAME: versionName = '1.0.0', VITE_VERSION_CODE: versionCode = '100' } = loadEnv('production', '.')

const androidPermissions = ['INTERNET', 'ACCESS_NETWORK_STATE', 'CAMERA', 'RECORD_AUDIO', 'ACCESS_FINE_LOCATION', 'ACCESS_COARSE_LOCATION', 'POST_NOTIFICATIONS', 'VIBRATE']
const iosReasons = {
  NSCameraUsageDescription: '用于拍摄证件、单据照片和扫描二维码',
  NSPhotoLibraryUsageDescription: '用于选择已拍摄的证件和单据照片',
  NSPhotoLibraryAddUsageDescription: '用于把海报和单据图片保存到相册',
  NSMicrophoneUsageDescription: '用于语音输入和语音唤醒',
  NSLocationWhenInUseUsageDescription: '用于确认您是否在作业区域内',
}

function amend(file, change) {
  writeFileSync(file, change(readFileSync(file, 'utf8')))
}

/** Done once; what is no longer there to be replaced must not slip through. */
function replace(text, from, to) {
  if (text.includes(to))
    return text
  if (!text.includes(from))
    throw new Error(`Nothing says "${from}" any more: see what scripts/preparePhone.mjs needs it for`)
  return text.replace(from, () => to)
}

/** The last of the places counts. */
function insertBefore(text, place, line) {
  const at = text.lastIndexOf(place)
  return text.includes(line) ? text : `${text.slice(0, at)}${line}\n${text.slice(at)}`
}

if (existsSync('android')) {
  const pictures = 'android/app/src/main/res'
  readdirSync(pictures).forEach(folder => rmSync(`${pictures}/${folder}/splash.png`, { force: true }))
  cpSync('phone/android', 'android', { recursive: true })
  amend('android/app/build.gradle', text => text
    .replace(/versionCode .*/, `versionCode ${versionCode}`)
    .replace(/versionName .*/, `versionName "${versionName}"`))
  const manifest = 'android/app/src/main/AndroidManifest.xml'
  amend(manifest, text => replace(text, 'android:allowBackup="true"', 'android:allowBackup="false"\n        android:dataExtractionRules="@xml/data_extraction_rules"'))
  amend(manifest, text => replace(text, 'android:roundIcon="@mipmap/ic_launcher_round"', 'android:roundIcon="@mipmap/ic_launcher"'))
  amend(manifest, text => androidPermissions
    .map(name => `    <uses-permission android:name="android.permission.${name}" />`)
    .reduce((text, line) => insertBefore(text, '</manifest>', line), text))
}

if (existsSync('ios')) {
  rmSync('ios/App/App/Assets.xcassets/Splash.imageset', { recursive: true, force: true })
  cpSync('phone/ios', 'ios', { recursive: true })
  amend('ios/App/App/Base.lproj/LaunchScreen.storyboard', text => replace(text, 'contentMode="scaleAspectFill"', 'contentMode="center"'))
  amend('ios/App/App/Info.plist', text => [
    // The phone's own dialogs speak the application's language, and all of it is light.
    '<key>CFBundleLocalizations</key><array><string>zh-Hans</string></array>',
    '<key>UIUserInterfaceStyle</key><string>Light</string>',
    // What the user keeps of the gateway's files, and nothing else, stands among the phone's own.
    '<key>UIFileSharingEnabled</key><true/>',
    '<key>LSSupportsOpeningDocumentsInPlace</key><true/>',
    ...Object.entries(iosReasons).map(([name, reason]) => `<key>${name}</key><string>${reason}</string>`),
  ].reduce((text, line) => insertBefore(text, '</dict>', `\t${line}`), text))
  const project = 'ios/App/App.xcodeproj/project.pbxproj'
  amend(project, text => text
    .replace(/MARKETING_VERSION = .*;/g, `MARKETING_VERSION = ${versionName};`)
    .replace(/CURRENT_PROJECT_VERSION = .*;/g, `CURRENT_PROJECT_VERSION = ${versionCode};`))
  amend(project, text => [
    ['/* End PBXFileReference section */', '\t\t5E10C0DE0000000000000001 /* PrivacyInfo.xcprivacy */ = {isa = PBXFileReference; lastKnownFileType = text.xml; path = PrivacyInfo.xcprivacy; sourceTree = "<group>"; };'],
    ['/* End PBXBuildFile section */', '\t\t5E10C0DE0000000000000002 /* PrivacyInfo.xcprivacy in Resources */ = {isa = PBXBuildFile; fileRef = 5E10C0DE0000000000000001 /* PrivacyInfo.xcprivacy */; };'],
    ['\t\t\t\t504EC3131FED79650016851F /* Info.plist */,', '\t\t\t\t5E10C0DE0000000000000001 /* PrivacyInfo.xcprivacy */,'],
    ['\t\t\t\t504EC30F1FED79650016851F /* Assets.xcassets in Resources */,', '\t\t\t\t5E10C0DE0000000000000002 /* PrivacyInfo.xcprivacy in Resources */,'],
  ].reduce((text, [place, line]) => insertBefore(text, place, line), text))
}

// Both clients turn every JSON answer into numbers of JavaScript, which round the gateway's 64-bit ids.
// One that is asked for as a "document" keeps its text.
amend('node_modules/@capacitor/android/capacitor/src/main/java/com/getcapacitor/plugin/util/HttpRequestHandler.java', text => replace(text, '} else if (contentType != null && contentType.contains(MimeType.APPLICATION_JSON', '} else if (responseType != ResponseType.DOCUMENT && contentType != null && contentType.contains(MimeType.APPLICATION_JSON'))
amend('node_modules/@capacitor/ios/Capacitor/Capacitor/Plugins/HttpRequestHandler.swift', text => replace(text, 'if contentType.contains("application/json") || responseType == .json {', 'if responseType != .document && (contentType.contains("application/json") || responseType == .json) {'))
