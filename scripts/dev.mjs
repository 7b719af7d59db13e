// npm run dev: the app with hot reload in a browser, and the sandbox behind it.
// npm run android, npm run ios: the same on a phone or emulator. They need the Android SDK or Xcode.
import {spawn} from 'node:child_process'
import {prepare, readArguments, run, TOOLS} from './project.mjs'
import {startSandbox} from './sandbox.mjs'

const {values, positionals} = readArguments({port: {type: 'string', default: '8081'}})
const [phone] = positionals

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
  setInterval(() => run('adb', ['reverse', `tcp:${sandbox.port}`, `tcp:${sandbox.port}`]), 5000)
