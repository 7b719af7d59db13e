import {StyleSheet, View} from 'react-native'
import {ERROR_ROOM} from '#/ui/form/FieldError'
import {TextArea} from '#/ui/form/TextArea'
import type {TextFieldProps} from '#/ui/form/TextField'
import {CustomText} from '#/ui/Text'
import {COLORS} from '#/ui/theme'

interface WritingBoxProps extends Omit<TextFieldProps, 'error'> {
  label: string
  /** What the text still lacks. */
  hint?: string | false
  /** The counter. It only informs: longer texts are accepted. */
  count: string
}

/** A text area with a hint and a counter below it. */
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
  // Fills the room that the text area reserves for an error message.
  line: {flexDirection: 'row', justifyContent: 'space-between', minHeight: ERROR_ROOM, paddingTop: 4},
  hint: {color: COLORS.COLOR_RED_13},
})
