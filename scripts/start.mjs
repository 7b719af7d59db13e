// npm start: the app in a browser, with the sandbox as its backend.
import {buildForBrowser, checkPort, prepare, readArguments} from './project.mjs'
import {startSandbox} from './sandbox.mjs'

const {values} = readArguments({
  port: {type: 'string', default: process.env.PORT ?? '8080'},
  host: {type: 'string'},
  fresh: {type: 'boolean'},
})

await checkPort(values.port)
await prepare()
const {port, howToSignIn} = await startSandbox({...values, app: await buildForBrowser()})
console.log(`
The app is at  http://localhost:${port}
${howToSignIn}
`)
