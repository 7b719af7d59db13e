import {useEffect, useState} from 'react'

/** Counts seconds down to 0. Returns them with a setter that restarts the countdown. */
export function useCountdown(start: number, isRunning = true) {
  const [seconds, setSeconds] = useState(start)

  useEffect(() => {
    if (!isRunning || seconds <= 0) return
    const began = Date.now()
    const timer = setTimeout(() => {
      // Phones stop timers while another app is in front, such as the one with the code.
      const passed = Math.round((Date.now() - began) / 1000)
      setSeconds(Math.max(0, seconds - Math.max(1, passed)))
    }, 1000)
    return () => clearTimeout(timer)
  }, [isRunning, seconds])

  return [seconds, setSeconds] as const
}
