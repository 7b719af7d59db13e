import {StyleSheet, View} from 'react-native'
import type {QnaQuestion} from '#/services/MyQna'
import {EyeIcon} from '#/ui/icons'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface QuestionHeadProps {
  question: QnaQuestion
  /** Also shows "0 views". */
  showsZeroViews?: boolean
}

/** The question's views, text, author and date. */
export const QuestionHead = ({question, showsZeroViews}: QuestionHeadProps) => {
  const views = Number(question.view_count) || 0
  const source = [question.user_name && `By ${question.user_name}`, question.created_on].filter(Boolean)
  return (
    <View style={styles.head}>
      {(views > 0 || showsZeroViews) && (
        <View style={styles.views}>
          <EyeIcon size={16} color={THEME_COLORS.DARK_4} />
          <CustomText>{`${views} views`}</CustomText>
        </View>
      )}
      {!!question.question && <CustomText style={styles.question}>{question.question}</CustomText>}
      {source.length > 0 && <CustomText>{source.join(' | ')}</CustomText>}
    </View>
  )
}

const styles = StyleSheet.create({
  head: {gap: 6},
  views: {flexDirection: 'row', alignItems: 'center', gap: 6},
  question: {
    fontSize: 16,
    lineHeight: 24,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.DARK_MAIN,
  },
})
