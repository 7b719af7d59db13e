import {useEffect, useEffectEvent, useState} from 'react'
import {ActivityIndicator, StyleSheet, View} from 'react-native'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {wait} from '#/core/timing'
import {useStudent} from '#/core/useStudent'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import {logOut} from '#/navigation/logOut'
import {navToScreen} from '#/navigation/navToScreen'
import {perParams} from '#/navigation/perParams'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {useDiscard} from '#/navigation/useDiscard'
import {WEEKLY_QUESTIONS} from '#/shared/questions/useAskQuestion'
import {useDraft} from '#/store/drafts'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {type AskRefusal, getCareerQuestion} from '#/store/myQna'
import {useRequest} from '#/store/useRequest'
import {BottomButtons} from '#/ui/BottomButtons'
import {FormFrame} from '#/ui/form/FormFrame'
import {useSubmission} from '#/ui/form/useSubmission'
import {Loaded} from '#/ui/Loaded'
import {showNotice} from '#/ui/notices'
import {CustomText} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import {FlashSVGIcon} from './drawings'
import {usePostQuestion} from './usePostQuestion'
import {WritingBox} from './WritingBox'

const MIN_LENGTH = 30
/** Time to read the message about the expired login before the sign-in page opens. */
const EXPIRED_MS = 4000

const POSTED = 'Your question was posted successfully'
const POSTED_BEFORE =
  'Your question was posted already, as you first wrote it. Post this one only if you want to ask it, too.'

const LEAVING = {
  heading: 'Leaving the page?',
  content: 'The changes you made may not be saved.',
  yesText: 'Leave anyway',
  noText: 'Cancel',
  deleteAccountScreen: true,
}

/** A form for a new question. */
function AskQuestion({route, navigation}: ScreenProps<'MyQnaAsk'>) {
  const {page_source_type} = route.params
  const questionText = route.params.questionText?.trimStart() ?? ''
  const dispatch = useAppDispatch()
  const student = useStudent()
  // A text that another page passes on gets a draft of its own.
  const form = `question ${questionText}`
  const [question, setQuestion] = useDraft(form, questionText)
  const submission = useSubmission('Your question wasn’t posted.', {form})
  const [isExpired, setExpired] = useState(false)

  // A field that was emptied on an earlier visit would hide the text that another page passes on.
  const refill = useEffectEvent(() => {
    if (questionText && !question) setQuestion()
  })
  useEffect(() => refill(), [])

  const count = useRequest(getCareerQuestion, student && {user_id: student.id}, {onFocus: true})
  const {post, isRetry, search} = usePostQuestion({
    form,
    known: count.data?.data,
    onArrived({title}) {
      if (question && title !== question) return submission.setProblem(POSTED_BEFORE)
      setQuestion('')
      showNotice(POSTED)
    },
  })
  const askedThisWeek = useAppSelector(state => state.myQnaReducer.questionsAskedThisWeek)
  const isLong = question.length >= MIN_LENGTH
  // The count may include the question of the last try already.
  const mayAsk = isRetry || (askedThisWeek !== null && askedThisWeek < WEEKLY_QUESTIONS)
  const canAsk = isLong && mayAsk

  // An unchanged text from another page is no loss, and one that is being sent stays until the server has it.
  const isTyped = question !== '' && question !== questionText && !submission.isBusy
  const {leave, discardSheet} = useDiscard(isTyped, LEAVING, setQuestion)

  const ask = () =>
    submission.run(async () => {
      const answer = await post({
        title: question,
        source_page_type: page_source_type,
        uid: student?.id ?? null,
      })
      if (answer === 'posted before')
        return submission.isHere() ? submission.setProblem(POSTED_BEFORE) : showNotice(POSTED_BEFORE)
      if (!answer.done) {
        const refusal = answer.error as Partial<AskRefusal> | undefined
        if (refusal?.data?.messages?.[0]?.message !== 'Token is invalid or expired')
          return submission.fail(answer)
        setExpired(true)
        void logOut(dispatch, () => wait(EXPIRED_MS))
        return
      }
      pushEvent(ClevertapEvents.ask_question_clicked, {question_asked: question, post_submitted: 'Yes'})
      // An empty text, since without a draft the field would show the text of the route again.
      setQuestion('')
      if (submission.isHere()) navToScreen(navigation, APP_SCREENS.MY_QNA_POSTED, NAV_ACTION.NAVIGATE)
      else showNotice(POSTED)
    })

  const problems = [
    isExpired && 'Something went wrong. Login again to post question.',
    askedThisWeek !== null &&
      !mayAsk &&
      'You have already asked the maximum number of questions allowed for this week.',
    !canAsk && submission.problem,
  ].filter(problem => typeof problem === 'string')
  const isCountUnknown = askedThisWeek === null && !!count.failure

  return (
    <FormFrame
      header={<HeaderNavigation title="Ask Question" color={THEME_COLORS.DARK_MAIN} onBackPress={leave} />}
      isBusy={submission.isBusy}
      contentStyle={styles.content}
      footer={
        (problems.length > 0 || isCountUnknown || submission.problem) && (
          <View style={styles.problems}>
            {problems.map(problem => (
              <CustomText key={problem} role="alert" style={styles.problem}>
                {problem}
              </CustomText>
            ))}
            {isCountUnknown && (
              <TryAgain
                message="We couldn’t find out how many questions you have asked this week."
                onPress={count.reload}
              />
            )}
            {canAsk && submission.problem && <TryAgain message={submission.problem} onPress={ask} />}
          </View>
        )
      }
    >
      <View style={styles.info}>
        <FlashSVGIcon />
        <CustomText style={styles.infoText}>
          1 Million+ Questions answered | Get answers within 24 hours
        </CustomText>
      </View>
      <Loaded
        request={search}
        loader={<ActivityIndicator accessibilityLabel="Loading" />}
        lost="We couldn’t find out whether your last question was posted."
      >
        {() => (
          <>
            <WritingBox
              label="Your question"
              placeholder="Ask your question about college, exam, career and other related topics, try to be as detailed as possible."
              numberOfLines={9}
              value={question}
              onChangeText={setQuestion}
              contextMenuHidden
              hint={!isLong && `Minimum ${MIN_LENGTH} characters required`}
              count={`${question.length}/300`}
            />
            <BottomButtons
              submitButtonText="Ask"
              isDisabled={!canAsk}
              onSubmit={ask}
              containerStyle={styles.button}
            />
          </>
        )}
      </Loaded>
      {discardSheet}
    </FormFrame>
  )
}
export const MyQnaAskScreen = perParams(AskQuestion)

const styles = StyleSheet.create({
  content: {paddingTop: 8},
  info: {flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 12},
  infoText: {flex: 1, color: THEME_COLORS.DARK_5},
  // The frame's content has margins already.
  button: {marginHorizontal: 0, marginTop: 16},
  problems: {gap: 8},
  problem: {fontSize: 14, lineHeight: 20, color: COLORS.COLOR_RED_13},
})
