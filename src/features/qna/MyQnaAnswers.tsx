import {StyleSheet, View} from 'react-native'
import type {QnaAnswer} from '#/services/MyQna'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {AnswerAuthor} from './AnswerAuthor'
import type {ShownQuestion} from './AnswerOptions'
import {LikeCommentOption} from './LikeCommentOption'

interface MyQnaAnswersProps extends ShownQuestion {
  answerData: QnaAnswer[]
  userId?: number
}

export const MyQnaAnswers = ({answerData, ...actions}: MyQnaAnswersProps) => (
  <View style={styles.answers}>
    {answerData.map(answer => (
      <View key={answer.answer_id} style={styles.card}>
        <AnswerAuthor answer={answer} />
        <CustomText fontSize={14} lineHeight={22}>
          {answer.text || answer.description}
        </CustomText>
        <LikeCommentOption data={answer} showCommentSection {...actions} />
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  answers: {gap: 16},
  card: {gap: 12, padding: 16, borderWidth: 1, borderRadius: 12, borderColor: THEME_COLORS.PURPLE_2},
})
