import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {TextInput, type TextInputProps} from '#/ui/TextInput'
import {fieldBox} from './fieldBox'

interface Props extends Omit<TextInputProps, 'style' | 'multiline' | 'numberOfLines'> {
  error?: string | false | null
  /** How many of them are in sight. */
  lines: number
  style?: StyleProp<ViewStyle>
}

/** Several lines. A long text scrolls in the frame without touching it. */
export const TallInput = ({lines, style, ...input}: Props) => (
  <View style={[styles.frame, {height: lines * LINE + 2 * PADDING}, style]}>
    <TextInput {...input} multiline style={styles.input} />
  </View>
)

const LINE = 22
const PADDING = 12

const styles = StyleSheet.create({
  frame: fieldBox,
  input: {
    flex: 1,
    // A padding would scroll along with the text.
    borderWidth: PADDING,
    borderColor: 'transparent',
    lineHeight: LINE,
    textAlignVertical: 'top',
  },
})
