import {useEffect, useEffectEvent} from 'react'
import {onConnectionReport, SETTLE_MS} from '#/platform/connection'

/** Calls `reload` each time a lost connection comes back. */
export function useNetworkStatus(reload: () => void) {
  const reloadNow = useEffectEvent(reload)

  useEffect(() => {
    let previous: boolean | null | undefined
    let timer: ReturnType<typeof setTimeout>
    const removeListener = onConnectionReport(connected => {
      if (!connected) clearTimeout(timer)
      else if (previous !== undefined && !previous) timer = setTimeout(() => reloadNow(), SETTLE_MS)
      previous = connected
    })
    return () => {
      clearTimeout(timer)
      removeListener()
    }
  }, [])
}
