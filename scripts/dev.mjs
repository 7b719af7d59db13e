// npm run dev: the app with hot reload in a browser, with the sandbox as its backend.
// npm run android, npm run ios: the same on a phone or emulator. They need the Android SDK or Xcode.
import {spawn} from 'node:child_process'
import os from 'node:os'
import path from 'node:path'
import {checkPort, generateNativeProject, prepare, readArguments, run, stop, TOOLS} from './project.mjs'
import {startSandbox} from './sandbox.mjs'

const {values, positionals} = readArguments({port: {type: 'string', default: '8081'}})
const [phone] = positionals

const {env, platform} = process
const sdkFolders = {darwin: 'Library/Android/sdk', win32: 'AppData/Local/Android/Sdk'}
const androidSdk = env.ANDROID_HOME || path.join(os.homedir(), sdkFolders[platform] ?? 'Android/Sdk')
const adb = path.join(androidSdk, 'platform-tools', 'adb')
const java = env.JAVA_HOME ? path.join(env.JAVA_HOME, 'bin', 'java') : 'java'
if (phone === 'android') {
  if (!(await run(adb, ['version'])).ok)
    stop('This needs the Android SDK: install Android Studio, or set ANDROID_HOME to the folder of the SDK.')
  if (!(await run(java, ['-version'])).ok)
    stop('This needs Java: install JDK 17, or set JAVA_HOME to its folder.')
  // Gradle doesn't look in the SDK's default folder.
  env.ANDROID_HOME = androidSdk
}
if (phone === 'ios') {
  if (!(await run('xcodebuild', ['-version'])).ok) stop('This needs a Mac with Xcode.')
  if (/\s/.test(process.cwd()))
    stop('Xcode can’t build the app in a folder with a space in its path. Rename or move it.')
}

await checkPort(values.port)
await prepare()
if (phone) await generateNativeProject(phone)
const sandbox = await startSandbox({port: 0})
const address = `http://localhost:${values.port}`
const place = phone ? 'starts on the phone' : `is at  ${address}`
console.log(`\nThe app ${place}  as soon as it is built.\n${sandbox.howToSignIn}\n`)

const expo = spawn(process.execPath, [TOOLS.expo, phone ? `run:${phone}` : 'start', '--port', values.port], {
  stdio: 'inherit',
  env: {
    ...env,
    // The app and the sandbox share one address: metro.config.js forwards the sandbox's paths.
    SANDBOX_URL: address,
    SANDBOX_PORT: sandbox.port,
    SANDBOX_PATHS: sandbox.paths,
  },
})
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => expo.kill(signal))
expo.on('exit', code => process.exit(code ?? 0))

// Makes this computer's port available on Android devices. Repeated, since a device may be plugged in at any time.
async function forwardPort() {
  const {output} = await run(adb, ['devices'])
  for (const [, device] of output.matchAll(/^(\S+)\tdevice\s*$/gm))
    await run(adb, ['-s', device, 'reverse', `tcp:${values.port}`, `tcp:${values.port}`])
}
if (phone === 'android') setInterval(forwardPort, 5000)
