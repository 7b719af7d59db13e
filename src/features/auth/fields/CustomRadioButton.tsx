import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {Heading4} from '#/ui/Text'
import {YesOrNo} from './YesOrNo'

interface Props {
  text?: string
  /** Nothing is chosen before the first answer. */
  value?: number | boolean | null
  onSelect: (answer: 1 | 0) => void
  containerStyle?: StyleProp<ViewStyle>
}

/** A question of the server's own. */
export const CustomRadioButton = ({text, value, onSelect, containerStyle}: Props) => (
  <View style={containerStyle}>
    <Heading4 text={text || 'Custom radio button'} />
    <YesOrNo
      question={text}
      isYes={value == null ? undefined : !!value}
      onAnswer={isYes => onSelect(isYes ? 1 : 0)}
      style={styles.choices}
    />
  </View>
)

const styles = StyleSheet.create({choices: {marginTop: 5}})
