import {useEffect, useEffectEvent} from 'react'
import {onConnectionReport} from '#/platform/connection'

/** Calls `reload` each time a lost connection comes back. */
export function useNetworkStatus(reload: () => void) {
  const reloadNow = useEffectEvent(reload)

  useEffect(() => {
    let previous: boolean | null | undefined
    return onConnectionReport(connected => {
      if (connected && previous !== undefined && !previous) reloadNow()
      previous = connected
    })
  }, [])
}
