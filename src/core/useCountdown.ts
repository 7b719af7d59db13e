import {useEffect, useState} from 'react'

/** Counts seconds down to 0. Returns them with a setter that restarts the countdown. */
export function useCountdown(start: number, isRunning = true) {
  const [seconds, setSeconds] = useState(start)

  useEffect(() => {
    if (!isRunning || seconds <= 0) return
    const timer = setTimeout(() => setSeconds(seconds - 1), 1000)
    return () => clearTimeout(timer)
  }, [isRunning, seconds])

  return [seconds, setSeconds] as const
}
