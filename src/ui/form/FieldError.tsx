import {StyleSheet, View} from 'react-native'
import {CustomText} from '#/ui/Text'
import {COLORS} from '#/ui/theme'

/**
 * The line under a field that says what is wrong with it. Its place is always kept, so that nothing below moves
 * when it speaks, and screen readers read out what appears in it.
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

// Closer to its own field than to the next one's label.
const MARGIN = 2
const HEIGHT = 16
/** The room that the line takes below a field. */
export const ERROR_ROOM = MARGIN + HEIGHT

const styles = StyleSheet.create({
  line: {minHeight: HEIGHT, marginTop: MARGIN, width: '100%'},
})
