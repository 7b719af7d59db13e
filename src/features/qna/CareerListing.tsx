import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {wholeRecords} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {QnaQuestion} from '#/services/MyQna'
import {ArrowRightIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {AnswerAuthor} from './AnswerAuthor'
import {LikeCommentOption} from './LikeCommentOption'
import {QuestionHead} from './QuestionHead'

const MAX_PREVIEW_LENGTH = 200

interface CareerListingProps {
  questionData: QnaQuestion
  userId?: number
}

/** The card of one question in the student's list, with a preview of its first answer. */
export function CareerListing({questionData, userId}: CareerListingProps) {
  const navigation = useNavigation()
  const {question_id, question, url, status, answer_count} = questionData
  const [answer] = wholeRecords(questionData.answers, 'answer_id')
  const text = `${answer?.text || answer?.description || ''}`
  const isLong = text.length > MAX_PREVIEW_LENGTH
  const open = () => navToScreen(navigation, APP_SCREENS.MY_QNA_DETAIL, NAV_ACTION.NAVIGATE, {question_id})

  return (
    <View style={styles.card}>
      <PressableFade onPress={open} style={styles.question}>
        <QuestionHead question={questionData} />
      </PressableFade>
      <View style={styles.rest}>
        <CustomText>{`${answer_count ?? 0} Answers`}</CustomText>
        {answer && (
          <>
            <PressableFade onPress={open} style={styles.answer}>
              <AnswerAuthor answer={answer} />
              {!!text && (
                <CustomText style={styles.text} numberOfLines={isLong ? 3 : undefined}>
                  {isLong ? `${text.slice(0, MAX_PREVIEW_LENGTH)}...` : text}
                </CustomText>
              )}
            </PressableFade>
            {isLong && (
              <PressableFade onPress={open} hitSlop={8} style={styles.more}>
                <CustomText style={styles.moreLabel}>Read More</CustomText>
                <ArrowRightIcon size={14} color={THEME_COLORS.PURPLE_MAIN} />
              </PressableFade>
            )}
            <LikeCommentOption
              key={answer.answer_id}
              data={answer}
              showCommentSection={false}
              userId={userId}
              question_url={url}
              question_title={question}
              status={status}
            />
          </>
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    borderWidth: 1,
    borderRadius: 12,
    borderColor: THEME_COLORS.PURPLE_2,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    overflow: 'hidden',
  },
  question: {padding: 16, backgroundColor: THEME_COLORS.PURPLE_1},
  rest: {gap: 12, padding: 16},
  answer: {gap: 10},
  text: {fontSize: 14, lineHeight: 22},
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    paddingVertical: 5,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  moreLabel: {fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.PURPLE_MAIN},
})
