import {useEffect, useState} from 'react'

/** The value as it was when it last stayed the same for `delay` milliseconds. */
export function useDebounced<Value>(value: Value, delay = 0) {
  const [settled, setSettled] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), delay)
    return () => clearTimeout(timer)
  }, [value, delay])
  return settled
}
