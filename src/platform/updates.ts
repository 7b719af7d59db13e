import {checkForUpdateAsync, fetchUpdateAsync, isEnabled, setExtraParamAsync} from 'expo-updates'
import {quietly} from './quietly'

/**
 * Fetches a newer version of the app's script, which the next start then runs. The phone takes only what is signed
 * with the key that the app was built with.
 */
export const fetchUpdate = (deploymentKey?: string) =>
  quietly(async () => {
    if (!isEnabled) return
    await setExtraParamAsync('deployment-key', deploymentKey)
    const {isAvailable} = await checkForUpdateAsync()
    if (isAvailable) await fetchUpdateAsync()
  })
