import {useIsFocused} from '@react-navigation/native'
import {useState} from 'react'

/** Whether the student has seen this screen yet. The first one opens behind the splash. */
export function useWasInFront() {
  const isFocused = useIsFocused()
  const [wasInFront, setInFront] = useState(isFocused)
  if (isFocused && !wasInFront) setInFront(true)
  return wasInFront
}
