import {StyleSheet, View} from 'react-native'
import {ERROR_ROOM} from '#/ui/form/FieldError'
import {TextArea} from '#/ui/form/TextArea'
import type {TextFieldProps} from '#/ui/form/TextField'
import {CustomText} from '#/ui/Text'
import {COLORS} from '#/ui/theme'

interface WritingBoxProps extends Omit<TextFieldProps, 'error'> {
  label: string
  /** What is still missing. */
  hint?: string | false
  /** Only tells how much there is: it limits nothing. */
  count: string
}

/** A tall field with one line beneath it. */
export const WritingBox = ({label, hint, count, ...field}: WritingBoxProps) => (
  <View>
    <TextArea {...field} label="" accessibilityLabel={label} />
    <View style={styles.line}>
      <CustomText style={styles.hint}>{hint || ''}</CustomText>
      <CustomText>{count}</CustomText>
    </View>
  </View>
)

const styles = StyleSheet.create({
  // The field keeps a place of its own for errors, but takes none in the page.
  line: {flexDirection: 'row', justifyContent: 'space-between', minHeight: ERROR_ROOM, paddingTop: 4},
  hint: {color: COLORS.COLOR_RED_13},
})
