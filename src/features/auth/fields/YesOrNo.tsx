import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {PressableFade} from '#/ui/PressableFade'
import {Heading3} from '#/ui/Text'
import {RadioMark} from './RadioMark'

interface Props {
  /** For those who can't see what stands above. */
  question?: string
  isYes?: boolean
  onAnswer: (isYes: boolean) => void
  style?: StyleProp<ViewStyle>
}

export const YesOrNo = ({question, isYes, onAnswer, style}: Props) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={question} style={[styles.row, style]}>
    {[true, false].map(answer => (
      <PressableFade
        key={`${answer}`}
        accessibilityRole="radio"
        accessibilityState={{checked: isYes === answer}}
        onPress={() => onAnswer(answer)}
        style={styles.choice}
      >
        <RadioMark isChosen={isYes === answer} />
        <Heading3 text={answer ? 'Yes' : 'No'} />
      </PressableFade>
    ))}
  </View>
)

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 10},
  choice: {flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 40, paddingRight: 16},
})
