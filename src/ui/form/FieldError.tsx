import {StyleSheet, View} from 'react-native'
import {CustomText} from '#/ui/Text'
import {COLORS} from '#/ui/theme'

/**
 * The error message below a field. Its height is always reserved, so that nothing moves when a message appears, and
 * screen readers announce it.
 */
export function FieldError({message}: {message?: string | false | null}) {
  return (
    <View style={styles.line}>
      {message ? (
        <CustomText role="alert" lineHeight={HEIGHT} color={COLORS.COLOR_RED_13}>
          {message}
        </CustomText>
      ) : null}
    </View>
  )
}

// Keeps the message closer to its own field than to the next label.
const MARGIN = 2
const HEIGHT = 16
/** The reserved height below a field. */
export const ERROR_ROOM = MARGIN + HEIGHT

const styles = StyleSheet.create({
  line: {minHeight: HEIGHT, marginTop: MARGIN, width: '100%'},
})
