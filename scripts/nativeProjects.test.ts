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

/** Runs a tool like Gradle and Xcode do, without build settings in the environment. */
function runWithoutSettings(tool: string, ...args: string[]) {
  const env: NodeJS.ProcessEnv = {...process.env, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1'}
  for (const name of ['EXPO_NO_DOTENV', 'NODE_ENV', ...Object.keys({...SETTINGS, ...PHONE_SETTINGS})])
    delete env[name]
  const options = {cwd: folder, env, stdio: 'pipe'} as const
  return execFileSync(process.execPath, [path.join(root, 'node_modules', tool), ...args], options)
}

/** Generates both native projects in a temporary folder. */
function generate(settings: Record<string, string>) {
  const sources = ['package.json', 'app.config.ts', 'react-native.config.js', 'assets', 'modules']
  for (const name of [...sources, 'src/platform/settings.ts'])
    fs.cpSync(path.join(root, name), path.join(folder, name), {recursive: true})
  if (!fs.existsSync(path.join(folder, 'node_modules')))
    fs.symlinkSync(path.join(root, 'node_modules'), path.join(folder, 'node_modules'), 'junction')
  const lines = Object.entries(settings).map(([name, value]) => `${name}=${value}`)
  fs.writeFileSync(path.join(folder, '.env.local'), lines.join('\n'))
  runWithoutSettings('expo/bin/cli', 'prebuild', '--no-install', '--clean')
  const {APP_NAME = 'Quillora', APP_ID = 'com.example.quillora'} = settings
  return {
    android: read('android/app/src/main/AndroidManifest.xml'),
    start: read('android/app/src/main/java', ...APP_ID.split('.'), 'MainApplication.kt'),
    activity: read('android/app/src/main/java', ...APP_ID.split('.'), 'MainActivity.kt'),
    styles: read('android/app/src/main/res/values/styles.xml'),
    gradle: read('android/app/build.gradle'),
    ios: read('ios', APP_NAME, 'Info.plist'),
    delegate: read('ios', APP_NAME, 'AppDelegate.swift'),
    xcode: read('ios', `${APP_NAME}.xcodeproj`, 'project.pbxproj'),
    rights: read('ios', APP_NAME, `${APP_NAME}.entitlements`),
  }
}

/** Returns the data that Gradle and CocoaPods get for linking the packages. */
const readLinks = (...args: string[]) =>
  JSON.parse(
    `${runWithoutSettings('expo-modules-autolinking/bin/expo-modules-autolinking.js', ...args, '--json')}`,
  )
/** Returns the steps that the Crashlytics package adds to the build in Xcode. */
const readCrashReportScripts = () =>
  readLinks('react-native-config', '-p', 'ios').dependencies['@react-native-firebase/crashlytics'].platforms
    .ios.scriptPhases

/** Returns all permissions of the Android app, including those that packages add during the build. */
function permissionsOf(manifest: string) {
  const {dependencies} = JSON.parse(fs.readFileSync(path.join(root, 'package.json'), 'utf8'))
  const expo = JSON.parse(fs.readFileSync(path.join(root, 'node_modules/expo/package.json'), 'utf8'))
  const packages = Object.keys({...dependencies, ...expo.dependencies})
    .map(name => path.join(root, 'node_modules', name, 'android/src/main/AndroidManifest.xml'))
    .filter(file => fs.existsSync(file))
    .map(file => fs.readFileSync(file, 'utf8'))
  const tags = [manifest, ...packages].flatMap(text => text.match(/<uses-permission[^>]*>/g) ?? [])
  const nameOf = (tag: string) => tag.match(/name="([^"]+)"/)?.[1] ?? tag
  const removed = tags.filter(tag => tag.includes('tools:node="remove"')).map(nameOf)
  return [...new Set(tags.map(nameOf))].filter(name => !removed.includes(name)).sort()
}

let sandboxBuild: ReturnType<typeof generate>
beforeAll(() => {
  sandboxBuild = generate({SANDBOX_URL: 'http://localhost:8080'})
})

test('the app requests only the permissions that it needs, and explains them', () => {
  const {android, ios} = sandboxBuild
  expect(permissionsOf(android)).toEqual([
    'android.permission.ACCESS_NETWORK_STATE',
    'android.permission.ACCESS_WIFI_STATE',
    'android.permission.INTERNET',
    'android.permission.POST_NOTIFICATIONS',
    'android.permission.VIBRATE',
    'android.permission.WAKE_LOCK',
    'android.permission.WRITE_EXTERNAL_STORAGE',
    // For Firebase Analytics. The README says how to declare it in Google Play.
    'com.google.android.gms.permission.AD_ID',
  ])
  // Up to Android 9, web views need it to save a file. It replaces the packages' own requests.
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
  // Another package has backup rules, too, which would be a conflict.
  expect(android).toContain('tools:replace="android:fullBackupContent,android:dataExtractionRules"')
  expect(android).toContain('"@xml/secure_store_backup_rules"')
  expect(start).toContain('"Poppins-SemiBoldItalic"')
  expect(gradle).not.toContain('com.google.gms')
  expect(ios).toContain('<string>qlr</string>')
  expect(ios).toContain('Poppins_600SemiBold_Italic.ttf')
  expect(ios).toContain('EXExpoAppSceneDelegate')
  expect(ios).not.toContain('UIInterfaceOrientationPortraitUpsideDown')
  expect(rights).not.toContain('associated-domains')
  expect(JSON.stringify(readLinks('resolve', '-p', 'android'))).toContain('SmsCodeModule')
  // The script would fail without Firebase's file.
  expect(readCrashReportScripts()).toEqual([])
})

test('a link or a notification opens once, also when it starts the app', () => {
  const {activity} = sandboxBuild
  expect(activity).toContain('import android.content.Intent')
  expect(activity).toMatch(/isFromHistory\) intent = Intent\(Intent\.ACTION_MAIN\)\s*super\.onCreate\(/)
  expect(activity).toMatch(/onNewIntent\(intent: Intent\) \{\s*setIntent\(intent\)/)
  expect(activity).toContain(
    'CleverTapAPI.getDefaultInstance(this)?.pushNotificationClickedEvent(intent.extras)',
  )
  expect(JSON.stringify(readLinks('resolve', '-p', 'ios'))).toContain('PushTapsDelegate')
})

test('a link in a web page can’t pass itself off as a notification, which could show any page over the app', () => {
  const {activity} = sandboxBuild
  expect(activity).toContain('hasCategory(Intent.CATEGORY_BROWSABLE)) intent.replaceExtras(Bundle())')
  for (const start of ['onCreate', 'onNewIntent'])
    expect(activity).toMatch(new RegExp(`dropWebExtras\\(intent\\)\\n[^}]* super\\.${start}\\(`))
})

test('known faults of Android don’t end the app, cover it or change its look', () => {
  const {activity, styles} = sandboxBuild
  expect(activity).toMatch(/registerOnActivity[^}]*clearOnExitAnimationListener\(\)[^}]*super\.onCreate/)
  expect(activity).toMatch(/invokeDefaultOnBackPressed\(\) \{\s*if \(isTaskRoot\)/)
  expect(activity).toMatch(/super\.dispatchTouchEvent\(event\)\s*\} catch/)
  for (const change of ['useBoundsForWidth', 'forceDarkAllowed'])
    expect(styles).toContain(`"android:${change}">false`)
})

test('SDWebImage is linked once, for Expo and for CleverTap', () => {
  // Expo's prebuilt frameworks contain SDWebImage, which leaves the pod that CleverTap links empty.
  const modules = path.join(root, 'node_modules')
  const users = fs.readdirSync(modules).filter(name => {
    const parts = path.join(modules, name, 'spm.config.json')
    return fs.existsSync(parts) && fs.readFileSync(parts, 'utf8').includes('SDWebImage')
  })
  expect(users).toContain('expo-image')
  expect(readLinks('resolve', '-p', 'ios').configuration.buildFromSource).toEqual(users)
})

const patches = fs
  .readdirSync(path.join(root, 'patches'))
  .map(file => fs.readFileSync(path.join(root, 'patches', file), 'utf8'))
  .join('')

test('our fixes of packages are installed; if not, run `npm ci`, then `npx patch-package`', () => {
  for (const change of patches.split(/^diff --git .*$/m).slice(1)) {
    const [, file = ''] = change.match(/^\+\+\+ b\/(.*)$/m) ?? []
    const added = [...change.matchAll(/^\+(?!\+\+ )(.*)$/gm)].map(([, line]) => line)
    expect(fs.readFileSync(path.join(root, file), 'utf8').split('\n')).toEqual(expect.arrayContaining(added))
  }
})

test('packages with our fixes are compiled, not linked as their makers built them', () => {
  const prebuilt: Record<string, string> = {android: 'local-maven-repo', ios: 'prebuilds'}
  for (const [, name = '', platform = ''] of patches.matchAll(
    /^\+\+\+ b\/node_modules\/(.+?)\/(android|ios)\//gm,
  ))
    if (fs.existsSync(path.join(root, 'node_modules', name, prebuilt[platform] ?? '')))
      expect(readLinks('resolve', '-p', platform).configuration.buildFromSource).toContain(name)
})

test('a phone build for real users supports push notifications and links, and accepts only signed updates', () => {
  const files = {
    'google-services.json': '{}',
    'google-services.plist':
      '<plist version="1.0"><dict><key>REVERSED_CLIENT_ID</key><string>com.google.back</string></dict></plist>',
    'updates.pem': '-----BEGIN CERTIFICATE-----',
    'upload.jks': '',
  }
  for (const [name, content] of Object.entries(files)) fs.writeFileSync(path.join(folder, name), content)
  const settings = {
    ...exampleDeployment,
    BUILD_NUMBER: '42',
    ANDROID_KEYSTORE: './upload.jks',
    ANDROID_KEYSTORE_PASSWORD: `"it's a \\ \\$ecret, #1"`,
    GOOGLE_SERVICES_JSON: './google-services.json',
    GOOGLE_SERVICES_PLIST: './google-services.plist',
    UPDATES_CERTIFICATE: path.join(folder, 'updates.pem'),
  }
  expect(() => generate({...settings, ANDROID_KEYSTORE: './lost.jks'})).toThrow(
    'Build setting ANDROID_KEYSTORE is wrong: there is no file ./lost.jks.',
  )
  const {android, gradle, ios, delegate, xcode, rights} = generate(settings)
  expect(android).toContain('-----BEGIN CERTIFICATE-----')
  expect(android).not.toContain('usesCleartextTraffic="true"')
  expect(gradle).toContain('com.google.gms.google-services')
  expect(android).toContain('android.permission.POST_NOTIFICATIONS')
  expect(android).toContain('com.google.firebase.MESSAGING_EVENT')
  expect(android).toContain('autoVerify="true"')
  expect(android).toContain('android:host="service.example.com"')
  expect(android).toMatch(/CHECK_ON_LAUNCH" android:value="ERROR_RECOVERY_ONLY"/)
  // The redirect after signing in with Google.
  expect(ios).toContain('<string>com.google.back</string>')
  expect(readCrashReportScripts()).toHaveLength(1)
  expect(rights).toContain('aps-environment')
  // CleverTap adds it, but then reports each push that wakes the app as tapped.
  expect(ios).not.toContain('remote-notification')
  expect(rights).toContain('applinks:service.example.com')
  // The app leaves AppsFlyer's links to AppsFlyer, whose plugin only warns if it can't change this file.
  expect(delegate).toContain('AppsFlyerAttribution.shared().continue(userActivity')
  // Without 0, the links of push notifications, which the app opens itself.
  expect(ios).toMatch(
    /CTExpoURLDelegateChannels<\/key>\s*<array>\s*<integer>1<.*\s*<integer>2<.*\s*<\/array>/,
  )

  // The stores' requirements.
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

test('a setting with a missing or wrong file fails with one line, before the native projects are deleted', () => {
  fs.writeFileSync(path.join(folder, 'other.file'), 'text')
  fs.writeFileSync(path.join(folder, 'bare.plist'), '<plist version="1.0"><dict></dict></plist>')
  const isMissing = {file: './lost.file', problem: 'there is no file ./lost.file'}
  const isWrong = {file: './other.file', problem: './other.file is a file of another kind'}
  const isBare = {file: './bare.plist', problem: './bare.plist has no REVERSED_CLIENT_ID. Turn on Google .*'}
  for (const [name, {file, problem}] of [
    ['GOOGLE_SERVICES_JSON', isMissing],
    ['GOOGLE_SERVICES_JSON', isWrong],
    ['GOOGLE_SERVICES_PLIST', isMissing],
    ['GOOGLE_SERVICES_PLIST', isWrong],
    ['GOOGLE_SERVICES_PLIST', isBare],
    ['UPDATES_CERTIFICATE', isMissing],
    ['UPDATES_CERTIFICATE', isWrong],
  ] as const) {
    const build = () => generate({SANDBOX_URL: 'http://localhost:8080', [name]: file})
    expect(build).toThrow(
      new RegExp(`^Command failed: .*\\nBuild setting ${name} is wrong: ${problem}\\.\\n$`),
    )
  }
  expect(read('android/app/build.gradle')).toContain('versionCode')
})

test('Gradle and Xcode read the settings from .env.local, and fail without it', () => {
  const readConfig = () =>
    runWithoutSettings('expo-constants/scripts/getAppConfig.js', folder, path.join(folder, 'ios'))
  fs.writeFileSync(path.join(folder, '.env.local'), 'SANDBOX_URL=http://192.168.1.7:8080')
  readConfig()
  expect(read('ios/app.config')).toContain('"SANDBOX_URL":"http://192.168.1.7:8080"')
  // This tool doesn't load .env.local itself.
  runWithoutSettings(
    'expo-updates/utils/build/createUpdatesResources.js',
    'ios',
    folder,
    'ios',
    'only-fingerprint',
  )

  fs.rmSync(path.join(folder, '.env.local'))
  expect(readConfig).toThrow(/^Build settings are missing: .*$/m)
})

/**
 * Replaces the Android SDK's adb, and Java. It logs its calls, and a build lasts until the second phone is connected.
 */
const PHONE_TOOL = `#!/bin/sh
echo "$(basename "$0") $* ANDROID_HOME=$ANDROID_HOME" >> "$HOME/calls"
case "$*" in
  devices*) printf 'List of devices attached\\nphone-1\\tdevice\\nphone-2\\tdevice\\nphone-3\\tunauthorized\\n';;
  *assembleDebug*) for _ in $(seq 30); do sleep 1; grep -q 'phone-2 reverse' "$HOME/calls" && break; done; exit 1
esac
`

test('`npm run android` passes the SDK’s folder to Gradle, and the sandbox’s port to every phone', () => {
  for (const name of ['scripts', 'sandbox', 'src', 'tsconfig.json', 'package-lock.json'])
    fs.cpSync(path.join(root, name), path.join(folder, name), {recursive: true})
  const sdk = path.join(folder, process.platform === 'darwin' ? 'Library/Android/sdk' : 'Android/Sdk')
  for (const tool of [path.join(sdk, 'platform-tools/adb'), path.join(folder, 'jdk/bin/java')]) {
    fs.mkdirSync(path.dirname(tool), {recursive: true})
    fs.writeFileSync(tool, PHONE_TOOL, {mode: 0o755})
  }
  fs.writeFileSync(path.join(folder, 'android', 'old.txt'), 'from an outdated project')

  const port = `${20_000 + (process.pid % 10_000)}`
  const env = {...process.env, HOME: folder, JAVA_HOME: path.join(folder, 'jdk'), ANDROID_HOME: '', CI: '1'}
  spawnSync(process.execPath, ['scripts/dev.mjs', 'android', '--port', port], {cwd: folder, env})
  const calls = read('calls')
  expect(calls).toMatch(new RegExp(`^java .*assembleDebug.* ANDROID_HOME=${sdk}$`, 'm'))
  for (const phone of ['phone-1', 'phone-2'])
    expect(calls).toContain(`adb -s ${phone} reverse tcp:${port} tcp:${port}`)
  expect(fs.existsSync(path.join(folder, 'android', 'old.txt'))).toBe(false)
})
