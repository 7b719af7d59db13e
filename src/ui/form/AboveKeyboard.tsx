import type {ReactNode} from 'react'
import {KeyboardAvoidingView, type StyleProp, type ViewStyle} from 'react-native'
import {isAndroid} from '#/core/flags'
import {useInsets} from '#/ui/insets'

/** The part of a screen below the status bar's strip: it ends where the keyboard begins. */
export const AboveKeyboard = ({style, children}: {style?: StyleProp<ViewStyle>; children: ReactNode}) => (
  <KeyboardAvoidingView
    behavior={isAndroid ? 'height' : 'padding'}
    // It measures itself from the strip on, but the keyboard is told from the top of the screen.
    keyboardVerticalOffset={useInsets().top}
    style={style}
  >
    {children}
  </KeyboardAvoidingView>
)
