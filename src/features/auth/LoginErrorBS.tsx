import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'
import {CLEAR_STATE, clearState} from '#/store/clearState'
import {ActionButton} from '#/ui/ActionButton'
import {Sheet} from '#/ui/Sheet'
import {SCREEN} from '#/ui/scaling'
import {Heading2, Heading3} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'

export interface LoginErrorInfo {
  heading: string
  message: string
  btnText: string
}

interface LoginErrorBSProps {
  error?: LoginErrorInfo | null
  onClick?: () => void
}

/** The error sheet of a sign-in that can't continue. It closes only by its button, which also resets the store. */
export function LoginErrorBS({error, onClick}: LoginErrorBSProps) {
  const dispatch = useDispatch()
  // The caller doesn't clear its error, so the sheet remembers which one was closed.
  const [closed, setClosed] = useState<LoginErrorInfo | null>()

  const leave = () => {
    onClick?.()
    dispatch(clearState(CLEAR_STATE))
    setClosed(error)
  }

  return (
    <Sheet visible={!!error && error !== closed} locked label={error?.heading ?? ''} style={styles.sheet}>
      <View style={styles.content}>
        <Heading2 text={error?.heading} textStyle={styles.heading} />
        {/* Spaces around a line break would shift the centred lines. */}
        <Heading3
          text={error?.message.replace(/ *\n */g, '\n')}
          style={styles.message}
          textStyle={styles.messageText}
        />
        <ActionButton label={error?.btnText} isActive onClick={leave} style={styles.button} />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  sheet: {paddingTop: 10},
  // A long message makes the sheet higher instead of pushing the button out of it.
  content: {minHeight: SCREEN.HEIGHT * 0.25, paddingVertical: 16, paddingHorizontal: 24},
  heading: {fontSize: 24},
  message: {marginTop: 10, marginBottom: 16},
  messageText: {fontSize: 16, color: THEME_COLORS.DARK_5},
  button: {
    marginTop: 'auto',
    marginHorizontal: 10,
    paddingVertical: 14,
    backgroundColor: THEME_COLORS.PURPLE_MAIN,
  },
})
