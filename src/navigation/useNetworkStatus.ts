import {useEffect, useEffectEvent, useState} from 'react'
import {onConnectionReport} from '#/platform/connection'

/**
 * Calls `reload` each time the connection comes back after it was lost. Answers whether there is one; nothing before
 * the first report, null when the device can't tell.
 */
export function useNetworkStatus(reload: () => void) {
  const [isConnected, setConnected] = useState<boolean | null>()
  const reloadNow = useEffectEvent(reload)

  useEffect(() => {
    let previous: boolean | null | undefined
    return onConnectionReport(connected => {
      setConnected(connected)
      if (connected && previous !== undefined && !previous) reloadNow()
      previous = connected
    })
  }, [])

  return isConnected
}
