import {type ReactNode, useEffect, useState} from 'react'
import {Keyboard, KeyboardAvoidingView, type StyleProp, type ViewStyle} from 'react-native'
import {isAndroid} from '#/core/flags'
import {useInsets} from '#/ui/insets'
import {FieldInUse} from './FormScroll'

interface AboveKeyboardProps {
  /** Set if it starts at the top of the screen instead of below the status bar. */
  isWholeScreen?: boolean
  /** `paddingBottom` is overridden by the keyboard's height. */
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Keeps a screen's content above the keyboard. */
export function AboveKeyboard({isWholeScreen = false, style, children}: AboveKeyboardProps) {
  const insets = useInsets()
  const isOpen = useOpenKeyboard()

  return (
    <KeyboardAvoidingView
      behavior="padding"
      // When the keyboard closes, Android reports a screen without the system's bars, which would leave a gap.
      enabled={!isAndroid || isOpen}
      // The view measures itself from below the status bar, but the keyboard's position is from the top of the screen.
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
