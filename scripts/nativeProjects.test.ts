import {execFileSync} from 'node:child_process'
import fs from 'node:fs'
import os from 'node:os'
import path from 'node:path'
import {exampleDeployment} from './exampleDeployment'

const root = path.dirname(__dirname)
const folder = fs.mkdtempSync(path.join(os.tmpdir(), 'native-'))
const read = (...names: string[]) => fs.readFileSync(path.join(folder, ...names), 'utf8')
afterAll(() => fs.rmSync(folder, {recursive: true}))

/** Writes both native projects, as for a phone build, without touching the project's own folder. */
function generate(settings: Record<string, string> = {}) {
  for (const name of ['package.json', 'app.config.ts', 'assets', 'src/app/settings.ts'])
    fs.cpSync(path.join(root, name), path.join(folder, name), {recursive: true})
  if (!fs.existsSync(path.join(folder, 'node_modules')))
    fs.symlinkSync(path.join(root, 'node_modules'), path.join(folder, 'node_modules'), 'junction')
  execFileSync(
    process.execPath,
    [path.join(root, 'node_modules/expo/bin/cli'), 'prebuild', '--no-install', '--clean'],
    {
      cwd: folder,
      env: {...process.env, ...settings, CI: '1', EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1'},
      stdio: ['ignore', 'pipe', 'pipe'],
    },
  )
  const {APP_NAME = 'Quillora', APP_ID = 'com.example.quillora'} = settings
  return {
    android: read('android/app/src/main/AndroidManifest.xml'),
    start: read('android/app/src/main/java', ...APP_ID.split('.'), 'MainApplication.kt'),
    gradle: read('android/app/build.gradle'),
    ios: read('ios', APP_NAME, 'Info.plist'),
    rights: read('ios', APP_NAME, `${APP_NAME}.entitlements`),
  }
}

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
  sandboxBuild = generate()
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
    // Tells which advertisement led to the installation.
    'com.google.android.gms.permission.AD_ID',
  ])
  const reasons = [...ios.matchAll(/<key>NS(\w+)UsageDescription<\/key>\s*<string>(.*)<\/string>/g)]
  expect(reasons.map(([, what, why]) => [what, why])).toEqual([
    ['Camera', expect.stringMatching(/^You can take a photo for /)],
    ['Microphone', expect.stringMatching(/^You can record a video for /)],
    ['PhotoLibraryAdd', expect.stringMatching(/^You can save a picture /)],
    ['PhotoLibrary', expect.stringMatching(/^You can choose a photo for /)],
  ])
})

test('a phone build for the sandbox needs no settings', () => {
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
  expect(rights).not.toContain('associated-domains')
})

test('a phone build for real people gets pushes and links, and takes only signed updates', () => {
  const files = {
    'google-services.json': '{}',
    'google-services.plist':
      '<plist version="1.0"><dict><key>REVERSED_CLIENT_ID</key><string>com.google.back</string></dict></plist>',
    'updates.pem': '-----BEGIN CERTIFICATE-----',
  }
  for (const [name, content] of Object.entries(files)) fs.writeFileSync(path.join(folder, name), content)
  const {android, gradle, ios, rights} = generate({
    ...exampleDeployment,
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
  expect(rights).toContain('aps-environment')
  expect(rights).toContain('applinks:service.example.com')
})
