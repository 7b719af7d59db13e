import {useEffect, useState} from 'react'

/** Seconds that run down to 0, and the way to set them anew. */
export function useCountdown(start: number, isRunning = true) {
  const [seconds, setSeconds] = useState(start)

  useEffect(() => {
    if (!isRunning || seconds <= 0) return
    const timer = setTimeout(() => setSeconds(seconds - 1), 1000)
    return () => clearTimeout(timer)
  }, [isRunning, seconds])

  return [seconds, setSeconds] as const
}
