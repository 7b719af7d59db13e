import type {ReactNode} from 'react'
import {KeyboardAvoidingView, type StyleProp, type ViewStyle} from 'react-native'
import {isAndroid} from '#/core/flags'
import {useInsets} from '#/ui/insets'

interface AboveKeyboardProps {
  /** It begins at the top of the screen, not below the status bar's strip. */
  isWholeScreen?: boolean
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A screen, or its part below the status bar's strip: it ends where the keyboard begins. */
export const AboveKeyboard = ({isWholeScreen = false, style, children}: AboveKeyboardProps) => (
  <KeyboardAvoidingView
    behavior={isAndroid ? 'height' : 'padding'}
    // It measures itself from the strip on, but the keyboard is told from the top of the screen.
    keyboardVerticalOffset={useInsets().top * Number(!isWholeScreen)}
    style={style}
  >
    {children}
  </KeyboardAvoidingView>
)
