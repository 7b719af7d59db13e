import {useEffect, useState} from 'react'

/** A flag that resets itself after `duration` milliseconds, or stays set without one. */
export function useTimedFlag(duration?: number) {
  const [isSet, set] = useState(false)

  useEffect(() => {
    if (!isSet || !duration) return
    const timer = setTimeout(() => set(false), duration)
    return () => clearTimeout(timer)
  }, [isSet, duration])

  return [isSet, set] as const
}
