// npm start: the whole app on this computer, in a browser.
import {buildForBrowser, claimPort, prepare, readArguments} from './project.mjs'
import {startSandbox} from './sandbox.mjs'

const {values} = readArguments({
  port: {type: 'string', default: process.env.PORT ?? '8080'},
  host: {type: 'string'},
  fresh: {type: 'boolean'},
})

await claimPort(values.port)
await prepare()
const {port, howToSignIn} = await startSandbox({...values, app: await buildForBrowser()})
console.log(`
The app is at  http://localhost:${port}
${howToSignIn}
`)
