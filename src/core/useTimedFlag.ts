import {useEffect, useState} from 'react'

/** Once it is set, it goes by itself after so many milliseconds. Without a number it stays. */
export function useTimedFlag(lasts?: number) {
  const [isSet, set] = useState(false)

  useEffect(() => {
    if (!isSet || !lasts) return
    const timer = setTimeout(() => set(false), lasts)
    return () => clearTimeout(timer)
  }, [isSet, lasts])

  return [isSet, set] as const
}
