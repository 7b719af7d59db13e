import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {TextInput, type TextInputProps} from '#/ui/TextInput'
import {fieldBox} from './fieldBox'

interface Props extends Omit<TextInputProps, 'style' | 'multiline' | 'numberOfLines'> {
  error?: string | false | null
  /** The number of visible lines. */
  lines: number
  style?: StyleProp<ViewStyle>
}

/** A multiline input whose long texts scroll without touching the frame. */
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
    // A transparent border, since a padding would scroll with the text.
    borderWidth: PADDING,
    borderColor: 'transparent',
    lineHeight: LINE,
    textAlignVertical: 'top',
  },
})
