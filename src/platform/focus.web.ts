import {useEffect, useInsertionEffect, useRef} from 'react'
import type {ViewStyle} from 'react-native'

/** Unit tests have no page. */
const {document: page} = globalThis as {document?: Document}

/**
 * Gives the focus back to where it was before a window or another screen opened. The browser toolkit's windows do this,
 * too, but not if one of their fields takes the focus at once.
 */
export function useFocusReturn(isOpen: boolean) {
  const before = useRef<HTMLElement | null>(null)

  // Runs before such a field gets its turn.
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

/** Otherwise the keyboard would still reach its buttons. */
export const behind = {visibility: 'hidden'} as ViewStyle
