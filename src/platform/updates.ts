import {fetchUpdateAsync, isEnabled, setExtraParamAsync} from 'expo-updates'
import {quietly} from './quietly'

/**
 * Fetches a newer version of the app's script, which the next start then runs. The phone takes only what is signed
 * with the key that the app was built with.
 */
export function fetchUpdate(deploymentKey?: string) {
  if (!isEnabled) return
  // One right after the other: JavaScript is about to load the rest of the app, and has no time for an answer before.
  quietly(() => setExtraParamAsync('deployment-key', deploymentKey))
  quietly(() => fetchUpdateAsync())
}
