import {useIsFocused} from '@react-navigation/native'
import {useState} from 'react'

/** Whether the screen has had the focus yet. The home page is preloaded behind the splash, without the focus. */
export function useHasBeenFocused() {
  const isFocused = useIsFocused()
  const [hasBeenFocused, setFocusedOnce] = useState(isFocused)
  if (isFocused && !hasBeenFocused) setFocusedOnce(true)
  return hasBeenFocused
}
