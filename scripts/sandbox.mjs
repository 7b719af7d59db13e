import {load, stopWithoutPort} from './project.mjs'

/** Starts the sandbox, and answers its port and how to sign in. `fresh`: it keeps nothing and has nothing kept. */
export async function startSandbox({port, host = 'localhost', app, fresh = false}) {
  const {createSandbox, ownPaths} = await load('sandbox/server.ts')
  const {settings} = await load('sandbox/controls.ts')
  const {signInCases} = await load('sandbox/signInCases.ts')
  const sandbox = createSandbox({app, stateFile: fresh ? undefined : 'sandbox/state/state.json'})
  // It was free a while ago, but a first build takes minutes.
  await sandbox.listen({port: Number(port), host}).catch(error => stopWithoutPort(port, error))
  return {
    port: sandbox.server.address().port,
    paths: ownPaths,
    howToSignIn: `Sign in as ${signInCases[0].mobile}, or sign up with any other Indian mobile number. The OTP is ${settings.otp}.`,
  }
}
