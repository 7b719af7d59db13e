import {execFileSync, spawnSync} from 'node:child_process'
import fs from 'node:fs'
import os from 'node:os'
import path from 'node:path'
import {PHONE_SETTINGS, SETTINGS} from '../src/platform/settings'
import {exampleDeployment} from './exampleDeployment'

const root = path.dirname(__dirname)
const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'native-'))
const read = (...names: string[]) => fs.readFileSync(path.join(folder, ...names), 'utf8')
afterAll(() => fs.rmSync(folder, {recursive: true}))

/** Runs a tool as Gradle and Xcode do, which know no build settings when they are started from the desktop. */
function runBare(tool: string, ...args: string[]) {
  const env: NodeJS.ProcessEnv = {...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1'}
  for (const name of ['EXPO_NO_DOTENV', 'NODE_ENV', ...Object.keys({...SETTINGS, ...PHONE_SETTINGS})])
    delete env[name]
  const options = {cwd: folder, env, stdio: 'pipe'} as const
  return execFileSync(process.execPath, [path.join(root, 'node_modules', tool), ...args], options)
}

/** Writes both native projects, as for a phone build, without touching the project's own folder. */
function generate(settings: Record<string, string>) {
  const sources = ['package.json', 'app.config.ts', 'react-native.config.js', 'assets', 'modules']
  for (const name of [...sources, 'src/platform/settings.ts'])
    fs.cpSync(path.join(root, name), path.join(folder, name), {recursive: true})
  if (!fs.existsSync(path.join(folder, 'node_modules')))
    fs.symlinkSync(path.join(root, 'node_modules'), path.join(folder, 'node_modules'), 'junction')
  const lines = Object.entries(settings).map(([name, value]) => `${name}=${value}`)
  fs.writeFileSync(path.join(folder, '.env.local'), lines.join('\n'))
  runBare('expo/bin/cli', 'prebuild', '--no-install', '--clean')
  const {APP_NAME = 'Quillora', APP_ID = 'com.example.quillora'} = settings
  return {
    android: read('android/app/src/main/AndroidManifest.xml'),
    start: read('android/app/src/main/java', ...APP_ID.split('.'), 'MainApplication.kt'),
    gradle: read('android/app/build.gradle'),
    ios: read('ios', APP_NAME, 'Info.plist'),
    xcode: read('ios', `${APP_NAME}.xcodeproj`, 'project.pbxproj'),
    rights: read('ios', APP_NAME, `${APP_NAME}.entitlements`),
  }
}

/** What Gradle and CocoaPods hear about the packages when they link them. */
const readLinks = (...args: string[]) =>
  JSON.parse(`${runBare('expo-modules-autolinking/bin/expo-modules-autolinking.js', ...args, '--json')}`)
/** What the crash reports' package adds to the steps in which Xcode builds the app. */
const readCrashReportScripts = () =>
  readLinks('react-native-config', '-p', 'ios').dependencies['@react-native-firebase/crashlytics'].platforms
    .ios.scriptPhases

/** What Android asks the student for, or grants unasked: packages bring further permissions when the app is built. */
function permissionsOf(manifest: string) {
  const {dependencies} = JSON.parse(fs.readFileSync(path.join(root, 'package.json'), 'utf8'))
  const expo = JSON.parse(fs.readFileSync(path.join(root, 'node_modules/expo/package.json'), 'utf8'))
  const packages = Object.keys({...dependencies, ...expo.dependencies})
    .map(name => path.join(root, 'node_modules', name, 'android/src/main/AndroidManifest.xml'))
    .filter(file => fs.existsSync(file))
    .map(file => fs.readFileSync(file, 'utf8'))
  const asked = [manifest, ...packages].flatMap(text => text.match(/<uses-permission[^>]*>/g) ?? [])
  const nameOf = (tag: string) => tag.match(/name="([^"]+)"/)?.[1] ?? tag
  const removed = asked.filter(tag => tag.includes('tools:node="remove"')).map(nameOf)
  return [...new Set(asked.map(nameOf))].filter(name => !removed.includes(name)).sort()
}

let sandboxBuild: ReturnType<typeof generate>
beforeAll(() => {
  sandboxBuild = generate({SANDBOX_URL: 'http://localhost:8080'})
})

test('the app asks for no more than it needs, and says what for', () => {
  const {android, ios} = sandboxBuild
  expect(permissionsOf(android)).toEqual([
    'android.permission.ACCESS_NETWORK_STATE',
    'android.permission.ACCESS_WIFI_STATE',
    'android.permission.INTERNET',
    'android.permission.POST_NOTIFICATIONS',
    'android.permission.VIBRATE',
    'android.permission.WAKE_LOCK',
    'android.permission.WRITE_EXTERNAL_STORAGE',
    // Firebase reads it for its statistics. The README tells what Google Play wants to hear.
    'com.google.android.gms.permission.AD_ID',
  ])
  // Up to Android 9, a web view can't save a file without it. It takes the place of what packages ask for.
  expect(android).toMatch(/WRITE_EXTERNAL_STORAGE" android:maxSdkVersion="28" tools:node="replace"/)
  const reasons = [...ios.matchAll(/<key>NS(\w+)UsageDescription<\/key>\s*<string>(.*)<\/string>/g)]
  expect(reasons.map(([, what, why]) => [what, why])).toEqual([
    ['Camera', expect.stringMatching(/^You can take a photo for /)],
    ['Microphone', expect.stringMatching(/^You can record a video for /)],
    ['PhotoLibraryAdd', expect.stringMatching(/^You can save a picture /)],
    ['PhotoLibrary', expect.stringMatching(/^You can choose a photo for /)],
  ])
})

test('a phone build for the sandbox needs no other settings', () => {
  const {android, start, gradle, ios, rights} = sandboxBuild
  expect(android).toContain('android:scheme="qlr"')
  expect(android).toContain('usesCleartextTraffic="true"')
  expect(android).not.toContain('autoVerify')
  // A package has rules for backups of its own.
  expect(android).toContain('tools:replace="android:fullBackupContent,android:dataExtractionRules"')
  expect(android).toContain('"@xml/secure_store_backup_rules"')
  expect(start).toContain('"Poppins-SemiBoldItalic"')
  expect(gradle).not.toContain('com.google.gms')
  expect(ios).toContain('<string>qlr</string>')
  expect(ios).toContain('Poppins_600SemiBold_Italic.ttf')
  expect(ios).toContain('EXExpoAppSceneDelegate')
  expect(rights).not.toContain('associated-domains')
  expect(JSON.stringify(readLinks('resolve', '-p', 'android'))).toContain('SmsCodeModule')
  // It ends a build without Firebase's file.
  expect(readCrashReportScripts()).toEqual([])
})

test('the pictures’ library is linked once, for Expo and for CleverTap', () => {
  // Expo's ready-made frameworks bring the library along and leave nothing in the pod that CleverTap links.
  const modules = path.join(root, 'node_modules')
  const bringers = fs.readdirSync(modules).filter(name => {
    const parts = path.join(modules, name, 'spm.config.json')
    return fs.existsSync(parts) && fs.readFileSync(parts, 'utf8').includes('SDWebImage')
  })
  expect(bringers).toContain('expo-image')
  expect(readLinks('resolve', '-p', 'ios').configuration.buildFromSource).toEqual(bringers)
})

test('a phone build for real people gets pushes and links, and takes only signed updates', () => {
  const files = {
    'google-services.json': '{}',
    'google-services.plist':
      '<plist version="1.0"><dict><key>REVERSED_CLIENT_ID</key><string>com.google.back</string></dict></plist>',
    'updates.pem': '-----BEGIN CERTIFICATE-----',
  }
  for (const [name, content] of Object.entries(files)) fs.writeFileSync(path.join(folder, name), content)
  const {android, gradle, ios, xcode, rights} = generate({
    ...exampleDeployment,
    BUILD_NUMBER: '42',
    ANDROID_KEYSTORE: './upload.jks',
    ANDROID_KEYSTORE_PASSWORD: `"it's a \\ \\$ecret, #1"`,
    GOOGLE_SERVICES_JSON: './google-services.json',
    GOOGLE_SERVICES_PLIST: './google-services.plist',
    UPDATES_CERTIFICATE: './updates.pem',
  })
  expect(android).toContain('-----BEGIN CERTIFICATE-----')
  expect(android).not.toContain('usesCleartextTraffic="true"')
  expect(gradle).toContain('com.google.gms.google-services')
  expect(android).toContain('android.permission.POST_NOTIFICATIONS')
  expect(android).toContain('com.google.firebase.MESSAGING_EVENT')
  expect(android).toContain('autoVerify="true"')
  expect(android).toContain('android:host="service.example.com"')
  expect(android).toMatch(/CHECK_ON_LAUNCH" android:value="ERROR_RECOVERY_ONLY"/)
  // The way back from signing in with Google.
  expect(ios).toContain('<string>com.google.back</string>')
  expect(readCrashReportScripts()).toHaveLength(1)
  expect(rights).toContain('aps-environment')
  // CleverTap asks for it, and would take each push that wakes the app for one that was tapped.
  expect(ios).not.toContain('remote-notification')
  expect(rights).toContain('applinks:service.example.com')
  // A push's link is the app's to open.
  expect(ios).toMatch(
    /CTExpoURLDelegateChannels<\/key>\s*<array>\s*<integer>1<.*\s*<integer>2<.*\s*<\/array>/,
  )

  // What both stores want.
  expect(gradle).toContain('versionCode 42')
  expect(ios).toMatch(/CFBundleVersion<\/key>\s*<string>42</)
  expect(ios).toMatch(/ITSAppUsesNonExemptEncryption<\/key>\s*<false\/>/)
  expect(xcode).toContain(`DEVELOPMENT_TEAM = ${exampleDeployment.APPLE_TEAM_ID}`)
  expect(gradle).toMatch(/ release \{\s*storeFile file\('.*upload\.jks'\)/)
  expect(gradle).toContain(String.raw`storePassword 'it\'s a \\ $ecret, #1'`)
  expect(gradle.match(/signingConfig signingConfigs\.\w+/g)).toEqual([
    'signingConfig signingConfigs.debug',
    'signingConfig signingConfigs.release',
  ])
})

test('a setting that names no file ends the build with one line, and leaves the native projects alone', () => {
  for (const name of ['GOOGLE_SERVICES_JSON', 'GOOGLE_SERVICES_PLIST', 'UPDATES_CERTIFICATE']) {
    const build = () => generate({SANDBOX_URL: 'http://localhost:8080', [name]: './lost.file'})
    expect(build).toThrow(new RegExp(`^Command failed: .*\\nBuild setting ${name} .*lost\\.file\\.\\n$`))
  }
  expect(read('android/app/build.gradle')).toContain('versionCode')
})

test('Gradle and Xcode take the settings from their file, and build nothing without it', () => {
  const readAgain = () => runBare('expo-constants/scripts/getAppConfig.js', folder, path.join(folder, 'ios'))
  fs.writeFileSync(path.join(folder, '.env.local'), 'SANDBOX_URL=http://192.168.1.7:8080')
  readAgain()
  expect(read('ios/app.config')).toContain('"SANDBOX_URL":"http://192.168.1.7:8080"')
  // This one doesn't look for the file itself.
  runBare('expo-updates/utils/build/createUpdatesResources.js', 'ios', folder, 'ios', 'only-fingerprint')

  fs.rmSync(path.join(folder, '.env.local'))
  expect(readAgain).toThrow(/^Build settings are missing: .*$/m)
})

/** Stands for the Android SDK's adb and for Java: it writes down how it was called. A build takes as long as it must. */
const PHONE_TOOL = `#!/bin/sh
echo "$(basename "$0") $* ANDROID_HOME=$ANDROID_HOME" >> "$HOME/calls"
case "$*" in
  devices*) printf 'List of devices attached\\nphone-1\\tdevice\\nphone-2\\tdevice\\nphone-3\\tunauthorized\\n';;
  *assembleDebug*) for _ in $(seq 30); do sleep 1; grep -q 'phone-2 reverse' "$HOME/calls" && break; done; exit 1
esac
`
const testWithShell = process.platform === 'win32' ? test.skip : test

testWithShell('`npm run android` tells Gradle where the SDK is, and every phone where the sandbox is', () => {
  for (const name of ['scripts', 'sandbox', 'src', 'tsconfig.json', 'package-lock.json'])
    fs.cpSync(path.join(root, name), path.join(folder, name), {recursive: true})
  const sdk = path.join(folder, process.platform === 'darwin' ? 'Library/Android/sdk' : 'Android/Sdk')
  for (const tool of [path.join(sdk, 'platform-tools/adb'), path.join(folder, 'jdk/bin/java')]) {
    fs.mkdirSync(path.dirname(tool), {recursive: true})
    fs.writeFileSync(tool, PHONE_TOOL, {mode: 0o755})
  }
  fs.writeFileSync(path.join(folder, 'android', 'old.txt'), 'from a time when something was different')

  const port = `${20_000 + (process.pid % 10_000)}`
  const env = {...process.env, HOME: folder, JAVA_HOME: path.join(folder, 'jdk'), ANDROID_HOME: '', CI: '1'}
  spawnSync(process.execPath, ['scripts/dev.mjs', 'android', '--port', port], {cwd: folder, env})
  const calls = read('calls')
  expect(calls).toMatch(new RegExp(`^java .*assembleDebug.* ANDROID_HOME=${sdk}$`, 'm'))
  for (const phone of ['phone-1', 'phone-2'])
    expect(calls).toContain(`adb -s ${phone} reverse tcp:${port} tcp:${port}`)
  expect(fs.existsSync(path.join(folder, 'android', 'old.txt'))).toBe(false)
})
