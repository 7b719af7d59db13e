import {type ReactNode, useEffect, useState} from 'react'
import {Keyboard, KeyboardAvoidingView, type StyleProp, View, type ViewStyle} from 'react-native'
import {isAndroid} from '#/core/flags'
import {useInsets} from '#/ui/insets'
import {FieldInUse} from './FormScroll'

interface AboveKeyboardProps {
  /** Set if the page covers the whole screen, including the system's bars. */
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

/**
 * The space for the system's bar at the foot of a page. There is none while the keyboard covers the bar, nor on Android
 * in an `AppBase`, which ends above the bar.
 */
export function BarSpace({isWholeScreen = false}: Pick<AboveKeyboardProps, 'isWholeScreen'>) {
  const {bottom} = useInsets()
  const isCovered = useOpenKeyboard()
  return <View style={{height: isCovered || (isAndroid && !isWholeScreen) ? 0 : bottom}} />
}

/** Whether the keyboard is open after each event. iPhones also report it before the animation, so the page moves with it. */
const EVENTS = [
  ['keyboardWillShow', true],
  ['keyboardDidShow', true],
  ['keyboardWillHide', false],
  ['keyboardDidHide', false],
] as const

function useOpenKeyboard() {
  const [isOpen, setOpen] = useState(() => Keyboard.isVisible())
  useEffect(() => {
    const listeners = EVENTS.map(([event, isOpen]) => Keyboard.addListener(event, () => setOpen(isOpen)))
    return () => {
      for (const listener of listeners) listener.remove()
    }
  }, [])
  return isOpen
}
