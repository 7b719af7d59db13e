import {useEffect, useState} from 'react'

/** Seconds that run down to 0, and the way to set them anew. */
export function useCountdown(start: number) {
  const [seconds, setSeconds] = useState(start)

  useEffect(() => {
    if (seconds <= 0) return
    const timer = setTimeout(() => setSeconds(seconds - 1), 1000)
    return () => clearTimeout(timer)
  }, [seconds])

  return [seconds, setSeconds] as const
}
