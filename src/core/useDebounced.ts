import {useEffect, useState} from 'react'

/** Returns the value with a debounce: a change is returned once nothing else has changed for `delay` milliseconds. */
export function useDebounced<Value>(value: Value, delay = 0) {
  const [debounced, setDebounced] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setDebounced(value), delay)
    return () => clearTimeout(timer)
  }, [value, delay])
  return debounced
}
