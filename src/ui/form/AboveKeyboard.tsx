import {type ReactNode, useEffect, useState} from 'react'
import {Keyboard, KeyboardAvoidingView, type StyleProp, type ViewStyle} from 'react-native'
import {isAndroid} from '#/core/flags'
import {useInsets} from '#/ui/insets'
import {FieldInUse} from './FormScroll'

interface AboveKeyboardProps {
  /** It begins at the top of the screen, not below the status bar's strip. */
  isWholeScreen?: boolean
  /** Its `paddingBottom` is the keyboard's. */
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A screen, or its part below the status bar's strip: it ends where the keyboard begins. */
export function AboveKeyboard({isWholeScreen = false, style, children}: AboveKeyboardProps) {
  const insets = useInsets()
  const isOpen = useOpenKeyboard()

  return (
    <KeyboardAvoidingView
      behavior="padding"
      // Android tells of a keyboard that has gone as if the screen were shorter by its bars: a gap would stay behind.
      enabled={!isAndroid || isOpen}
      // It measures itself from the strip on, but the keyboard is told from the top of the screen.
      keyboardVerticalOffset={isWholeScreen ? 0 : insets.top}
      style={style}
    >
      {/* The page that a sheet was opened from doesn’t follow the fields in it. */}
      <FieldInUse value={undefined}>{children}</FieldInUse>
    </KeyboardAvoidingView>
  )
}

function useOpenKeyboard() {
  const [isOpen, setOpen] = useState(false)
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setOpen(true)),
      Keyboard.addListener('keyboardDidHide', () => setOpen(false)),
    ]
    return () => {
      for (const listener of listeners) listener.remove()
    }
  }, [])
  return isOpen
}
