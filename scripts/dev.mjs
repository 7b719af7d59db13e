// npm run dev: the app with hot reload in a browser, and the sandbox behind it.
// npm run android, npm run ios: the same on a phone or emulator. They need the Android SDK or Xcode.
import {spawn} from 'node:child_process'
import os from 'node:os'
import path from 'node:path'
import {claimPort, prepare, readArguments, run, stop, TOOLS} from './project.mjs'
import {startSandbox} from './sandbox.mjs'

const {values, positionals} = readArguments({port: {type: 'string', default: '8081'}})
const [phone] = positionals

const sdkPlaces = {darwin: 'Library/Android/sdk', win32: 'AppData/Local/Android/Sdk'}
const androidSdk =
  process.env.ANDROID_HOME || path.join(os.homedir(), sdkPlaces[process.platform] ?? 'Android/Sdk')
const adb = path.join(androidSdk, 'platform-tools', 'adb')
if (phone === 'android' && !(await run(adb, ['version'])).ok)
  stop('This needs the Android SDK: install Android Studio, or set ANDROID_HOME to the folder of the SDK.')
if (phone === 'ios' && !(await run('xcodebuild', ['-version'])).ok) stop('This needs a Mac with Xcode.')

await claimPort(values.port)
await prepare()
const sandbox = await startSandbox({port: 0})
const reach = phone ? 'starts on the phone' : `is at  http://localhost:${values.port}`
console.log(`\nThe app ${reach}  as soon as it is built.\n${sandbox.howToSignIn}\n`)

const expo = spawn(process.execPath, [TOOLS.expo, phone ? `run:${phone}` : 'start', '--port', values.port], {
  stdio: 'inherit',
  env: {...process.env, SANDBOX_PORT: sandbox.port, SANDBOX_URL: `http://localhost:${sandbox.port}`},
})
for (const signal of ['SIGINT', 'SIGTERM']) process.on(signal, () => expo.kill(signal))
expo.on('exit', code => process.exit(code ?? 0))

// An Android device finds this computer's ports only when told to, and it may be plugged in at any time.
if (phone === 'android')
  setInterval(() => run(adb, ['reverse', `tcp:${sandbox.port}`, `tcp:${sandbox.port}`]), 5000)
