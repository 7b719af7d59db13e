import {fetchUpdateAsync, isEnabled, setExtraParamAsync} from 'expo-updates'
import {quietly} from './quietly'

/**
 * Downloads an over-the-air update, which takes effect at the next start. Only updates that are signed for this build's
 * certificate are accepted.
 */
export function fetchUpdate(deploymentKey?: string) {
  if (!isEnabled) return
  // Neither call awaits the other, since a callback wouldn't run until JavaScript has loaded the rest of the app.
  quietly(() => setExtraParamAsync('deployment-key', deploymentKey || null))
  quietly(() => fetchUpdateAsync())
}
