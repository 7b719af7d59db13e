import {useIsFocused, useNavigation} from '@react-navigation/native'
import {useEffect} from 'react'

/**
 * Disables the iPhone's swipe back while `isOn` is true and this screen has the focus. For screens whose "Back" doesn't
 * simply close them, since the swipe would.
 */
export function useNoSwipeBack(isOn = true) {
  const navigation = useNavigation()
  const isActive = useIsFocused() && isOn

  useEffect(() => {
    if (!isActive) return
    // Also in the outer navigators: the next one would take the swipe, and close the whole inner one.
    const allowSwipe = (gestureEnabled: boolean) => {
      for (let stack: typeof navigation | undefined = navigation; stack; stack = stack.getParent())
        stack.setOptions({gestureEnabled})
    }
    allowSwipe(false)
    return () => allowSwipe(true)
  }, [isActive, navigation])
}
