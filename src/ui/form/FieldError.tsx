import {StyleSheet, View} from 'react-native'
import {Heading4} from '#/ui/Text'
import {COLORS} from '#/ui/theme'

/**
 * The line under a field that says what is wrong with it. Its place is always kept, so that nothing below moves
 * when it speaks, and screen readers read out what appears in it.
 */
export function FieldError({message}: {message?: string | false | null}) {
  return (
    <View style={styles.line} role="alert" aria-live="polite">
      {message ? <Heading4 text={message} textStyle={styles.text} /> : null}
    </View>
  )
}

const MARGIN = 3
const HEIGHT = 20
/** The room that the line takes below a field. */
export const ERROR_ROOM = MARGIN + HEIGHT

const styles = StyleSheet.create({
  line: {minHeight: HEIGHT, marginTop: MARGIN, width: '100%'},
  text: {color: COLORS.COLOR_RED_13, fontSize: 12, textAlign: 'left'},
})
