import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {QnaQuestion} from '#/services/MyQna'
import {ArrowRightIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading3} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {QuestionHead} from './QuestionHead'

interface Questions {
  otherQuestionData: QnaQuestion[]
}

export const OtherQuestions = ({otherQuestionData}: Questions) => (
  <View style={styles.questions}>
    <Heading3 text="Other questions asked by you" role="heading" textStyle={styles.heading} />
    <QuestionCard otherQuestionData={otherQuestionData} />
  </View>
)

/** One card for each question, which replaces the question on the page. */
function QuestionCard({otherQuestionData}: Questions) {
  const navigation = useNavigation()
  return otherQuestionData.map(question => {
    const answers = Number(question.answer_count) || 0
    const {question_id} = question
    return (
      <PressableFade
        key={question_id}
        onPress={() => navToScreen(navigation, APP_SCREENS.MY_QNA_DETAIL, NAV_ACTION.NAVIGATE, {question_id})}
        style={styles.card}
      >
        <QuestionHead question={question} />
        <View style={styles.answers}>
          <CustomText style={styles.count}>{`${answers} Answers`}</CustomText>
          {answers > 0 && <ArrowRightIcon size={14} />}
        </View>
      </PressableFade>
    )
  })
}

const styles = StyleSheet.create({
  questions: {gap: 12},
  heading: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
  card: {
    gap: 12,
    padding: 16,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: THEME_COLORS.PURPLE_2,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  answers: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 6,
    paddingVertical: 5,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: THEME_COLORS.DARK_1,
  },
  count: {fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
})
