import {useEffect, useInsertionEffect, useRef} from 'react'
import type {ViewStyle} from 'react-native'

/** Undefined in unit tests. */
const {document: page} = globalThis as {document?: Document}

/**
 * Restores the focus when a modal or another screen closes. React Native Web's modals do this, too, but not if one of
 * their fields has autofocus.
 */
export function useFocusReturn(isOpen: boolean) {
  const before = useRef<HTMLElement | null>(null)

  // An insertion effect runs before the autofocus.
  useInsertionEffect(() => {
    if (isOpen) before.current = (page?.activeElement ?? null) as HTMLElement | null
  }, [isOpen])

  useEffect(() => {
    if (!isOpen) return
    return () => {
      if (page?.activeElement === page?.body) before.current?.focus()
    }
  }, [isOpen])
}

/** Otherwise the Tab key would still reach its buttons. */
export const hiddenScreen = {visibility: 'hidden'} as ViewStyle
