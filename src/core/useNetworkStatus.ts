import {useEffect, useEffectEvent} from 'react'
import {onConnectionReport, SETTLE_MS} from '#/platform/connection'

/**
 * Calls `reload` each time a lost connection comes back. By default a little later, to retry also what was pending and
 * fails only then.
 */
export function useNetworkStatus(reload: () => void, delay = SETTLE_MS) {
  const reloadNow = useEffectEvent(reload)

  useEffect(() => {
    let previous: boolean | null | undefined
    let timer: ReturnType<typeof setTimeout>
    const removeListener = onConnectionReport(connected => {
      if (!connected) clearTimeout(timer)
      else if (previous !== undefined && !previous) timer = setTimeout(() => reloadNow(), delay)
      previous = connected
    })
    return () => {
      clearTimeout(timer)
      removeListener()
    }
  }, [delay])
}
