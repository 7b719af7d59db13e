import {StyleSheet, View} from 'react-native'
import {PressableFade} from '#/ui/PressableFade'
import {Heading3, Heading4} from '#/ui/Text'
import {RadioMark} from './RadioMark'

interface Props {
  question?: string
  /** Absent until there is an answer. */
  isYes?: boolean
  onAnswer: (isYes: boolean) => void
}

export const YesOrNo = ({question, isYes, onAnswer}: Props) => (
  <View accessibilityRole="radiogroup" accessibilityLabel={question}>
    <Heading4 text={question} />
    <View style={styles.answers}>
      {[true, false].map(answer => (
        <PressableFade
          key={`${answer}`}
          accessibilityRole="radio"
          accessibilityState={{checked: isYes === answer}}
          onPress={() => onAnswer(answer)}
          style={styles.answer}
        >
          <RadioMark isChosen={isYes === answer} />
          <Heading3 text={answer ? 'Yes' : 'No'} />
        </PressableFade>
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  answers: {flexDirection: 'row', gap: 10, marginTop: 4},
  answer: {flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 40, paddingRight: 16},
})
