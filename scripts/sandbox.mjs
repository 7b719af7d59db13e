import {load, stopWithoutPort} from './project.mjs'

/** Starts the sandbox. With `fresh`, it neither loads nor saves its state. */
export async function startSandbox({port, host = 'localhost', app, fresh = false}) {
  const {createSandbox, ownPaths} = await load('sandbox/server.ts')
  const {settings} = await load('sandbox/controls.ts')
  const {signInCases} = await load('sandbox/signInCases.ts')
  const sandbox = createSandbox({app, stateFile: fresh ? undefined : 'sandbox/state/state.json'})
  // `checkPort` ran before the build, which takes minutes the first time, so the port may be taken by now.
  await sandbox.listen({port: Number(port), host}).catch(error => stopWithoutPort(port, error))
  return {
    port: sandbox.server.address().port,
    paths: ownPaths,
    howToSignIn: `Sign in as ${signInCases[0].mobile}, or sign up with any other Indian mobile number. The OTP is ${settings.otp}.`,
  }
}
