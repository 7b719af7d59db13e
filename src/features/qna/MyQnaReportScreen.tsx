import {StyleSheet, View} from 'react-native'
import {listOf} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import {useTimedFlag} from '#/core/useTimedFlag'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import type {ScreenProps} from '#/navigation/routes'
import type {QnaReportReason} from '#/services/MyQna'
import {useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {getReport, postReport} from '#/store/myQna'
import {useRequest} from '#/store/useRequest'
import {AppBase} from '#/ui/AppBase'
import {BottomButtons} from '#/ui/BottomButtons'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {FullScreenLoading} from '#/ui/FullScreenLoading'
import {FormFrame} from '#/ui/form/FormFrame'
import {RadioMark} from '#/ui/form/RadioMark'
import {useSubmission} from '#/ui/form/useSubmission'
import {Loaded} from '#/ui/Loaded'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading1, Heading3, Heading4} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {THEME_COLORS} from '#/ui/theme'
import {WritingBox} from './WritingBox'

const FIRST_REASON = 1
const THANKS_MS = 8000

/** A form to report an answer. */
export function MyQnaReportScreen({route, navigation}: ScreenProps<'MyQnaReport'>) {
  const {answer_id} = route.params
  const dispatch = useAppDispatch()
  const user = useStudent()
  const reasons = useRequest(getReport, {})
  const form = `report of answer ${answer_id}`
  const [report, setReport] = useDraft(form, {
    report_reason: FIRST_REASON,
    additional_text: '',
  })
  const submission = useSubmission('Your report wasn’t sent.', {
    form,
    unanswered: 'We can’t tell whether your report has arrived. There was no answer.',
  })
  const [isSent, setSent] = useTimedFlag(THANKS_MS)

  if (!answer_id)
    return (
      <AppBase showTopStatusBar>
        <ErrorSomethingWentWrong onBackPress={() => navigation.goBack()} />
      </AppBase>
    )

  const submit = () =>
    submission.run(async () => {
      setSent(false)
      const answer = await dispatch(postReport({answer: answer_id, user: user?.id, ...report}))
      // If the server hasn't accepted the report, it answers 200 without data.
      if (!answer.done || !answer.data) return submission.fail(answer)
      setReport()
      setSent(true)
    })

  return (
    <FormFrame
      header={<HeaderNavigation color={THEME_COLORS.DARK_MAIN} />}
      isBusy={submission.isBusy}
      contentStyle={styles.page}
      footer={
        <View style={styles.foot}>
          {isSent && (
            <CustomText role="alert" style={styles.thanks}>
              Thanks! Your report is submitted, the author will be informed about it.
            </CustomText>
          )}
          {submission.problem && <TryAgain message={submission.problem} onPress={submit} />}
          <BottomButtons
            submitButtonText="Submit"
            onSubmit={submit}
            isDisabled={reasons.status === 'loading'}
            inFrame
          />
        </View>
      }
    >
      <Heading1 text="Report answer" />
      <Heading3 text="Select your reason of reporting" />
      <Loaded request={reasons} loader={<FullScreenLoading />} lost="We couldn’t load the reasons.">
        {answer => (
          <View accessibilityRole="radiogroup">
            {listOf(answer).map(row => (
              <Reason
                key={row.id}
                reason={row}
                isChosen={`${row.id}` === `${report.report_reason}`}
                onPress={() => setReport({...report, report_reason: row.id})}
              />
            ))}
          </View>
        )}
      </Loaded>
      <Heading3 text="Anything else that you’d like to add?" />
      <WritingBox
        label="Anything else that you’d like to add?"
        placeholder="Provide description (optional)"
        value={report.additional_text}
        onChangeText={additional_text => setReport({...report, additional_text})}
        count={`${report.additional_text.replace(/[^A-Za-z0-9]/g, '').length}/500`}
      />
    </FormFrame>
  )
}

interface ReasonProps {
  reason: QnaReportReason
  isChosen: boolean
  onPress: () => void
}

const Reason = ({reason: {reason, answer_desc}, isChosen, onPress}: ReasonProps) => (
  <PressableFade
    accessibilityRole="radio"
    accessibilityState={{checked: isChosen}}
    onPress={onPress}
    style={styles.reason}
  >
    <RadioMark isChosen={isChosen} />
    <View style={styles.texts}>
      <Heading3 text={reason} />
      {!!answer_desc && <Heading4 text={answer_desc} />}
    </View>
  </PressableFade>
)

const styles = StyleSheet.create({
  page: {gap: 12, paddingTop: 8},
  foot: {gap: 12},
  thanks: {fontSize: 14, lineHeight: 20, color: THEME_COLORS.PURPLE_MAIN},
  reason: {flexDirection: 'row', gap: 10, paddingVertical: 10},
  texts: {flex: 1, gap: 2},
})
