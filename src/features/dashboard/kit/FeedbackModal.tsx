import {StyleSheet, View} from 'react-native'
import {wholeRecords} from '#/core/records'
import {Inert} from '#/platform/Inert'
import {type FeedbackReason, DiscoverCommonService as service} from '#/services/DiscoverCommonService'
import {useDraft} from '#/store/drafts'
import {type ScreenRequest, useRequest} from '#/store/useRequest'
import {ActionButton} from '#/ui/ActionButton'
import {OneChoice} from '#/ui/form/OneChoice'
import {TextArea} from '#/ui/form/TextArea'
import {useSubmission} from '#/ui/form/useSubmission'
import {Sheet} from '#/ui/Sheet'
import {TryAgain} from '#/ui/TryAgain'
import {THEME_COLORS} from '#/ui/theme'

interface FeedbackModalProps {
  query: {user_id?: number; block_id: number}
  onClose: () => void
  onSent: () => void
}

interface Feedback {
  reason?: FeedbackReason
  text: string
}

const getReasons: ScreenRequest<FeedbackModalProps['query'], FeedbackReason[]> = query => async () => {
  const data = wholeRecords((await service.getFeedbackReasonsRepo(query)).data, 'name')
  return data.length ? {done: true, data} : {done: false, error: 'No reasons to choose from'}
}

const MAX_LENGTH = 500

/** Asks why a block isn't relevant. */
export function FeedbackModal({query, onClose, onSent}: FeedbackModalProps) {
  const {status, data: rows, reload: retry} = useRequest(getReasons, query)
  const form = `why block ${query.block_id} is of no use`
  const [{reason, text}, setFeedback] = useDraft<Feedback>(form, {text: ''})
  const {run, isBusy, problem, setProblem, fail} = useSubmission(undefined, {
    form,
    unanswered: 'We can’t tell whether your feedback has arrived.',
  })

  // The reason's name, which the server defines, tells whether it needs a text.
  const {name = ''} = reason ?? {}
  const needsText = name.includes('Others') && (text === '' || text.length > MAX_LENGTH)

  const submit = () =>
    run(async () => {
      const {result} = await service.postDiscoverFeedbackRepo({
        ...query,
        feedback: 0,
        reason_id: reason?.id,
        other_text: text,
      })
      if (result === false) return setProblem('Your feedback could not be sent.')
      if (!result) return fail()
      setFeedback()
      onSent()
    })

  return (
    <Sheet
      visible
      onClose={onClose}
      title="Please let us know the reason"
      bodyStyle={styles.body}
      footer={
        <View style={styles.footer}>
          {problem && !needsText && <TryAgain message={problem} onPress={submit} />}
          <ActionButton
            label="Submit"
            isActive={!needsText && !isBusy}
            onClick={submit}
            style={styles.submit}
          />
        </View>
      }
    >
      <Inert when={isBusy}>
        <OneChoice
          options={{status, rows, retry}}
          text={({name}) => name}
          value={reason}
          onChange={reason => setFeedback({reason, text})}
        />
        {name.includes('Please specify') && (
          <TextArea
            placeholder="Please specify reasons"
            label="Reasons"
            value={text}
            onChangeText={text => setFeedback({reason, text})}
            limit={MAX_LENGTH}
            hasRedFrame={text.length > MAX_LENGTH}
            contextMenuHidden
          />
        )}
      </Inert>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  body: {paddingHorizontal: 24},
  footer: {gap: 12, padding: 24},
  submit: {minHeight: 44, backgroundColor: THEME_COLORS.PURPLE_MAIN},
})
