import {useState} from 'react'

/** Whether a promise that was passed to `track` is pending. */
export function usePending() {
  const [count, setCount] = useState(0)
  const track = <Result>(result: Promise<Result>) => {
    setCount(before => before + 1)
    return result.finally(() => setCount(before => before - 1))
  }
  return [count > 0, track] as const
}
