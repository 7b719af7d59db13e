import {useEffect, useState} from 'react'

/** Returns the value with a debounce: a new value is returned once it has stayed the same for `delay` milliseconds. */
export function useDebounced<Value>(value: Value, delay = 0) {
  const [debounced, setDebounced] = useState(value)
  useEffect(() => {
    const timer = setTimeout(() => setDebounced(value), delay)
    return () => clearTimeout(timer)
  }, [value, delay])
  return debounced
}
