/*
 * Lets the student write about the app and posts the text together with details of the device.
 * `send` runs inside `useSubmission`, which gets a failed answer and tells whether the page is
 * still open. After a success it shows the thanks, waits, closes the page and resets the draft, in
 * that order.
 */
import {DEVICE_TYPE} from '#/core/flags'
import {wait} from '#/core/timing'
import {useStudent} from '#/core/useStudent'
import type {ScreenProps} from '#/navigation/routes'
import {appVersion, deviceName, osRelease} from '#/platform/device'
import {BaseCommonService} from '#/services/BaseCommonService'
import {useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {postFeedback} from '#/store/profileTab'
import {useSubmission} from '#/ui/form/useSubmission'
import {showNotice} from '#/ui/notices'
import {WritingForm} from './WritingForm'

/** Time to read the notice before the page closes. */
const THANKS_MS = 750

/** A form for feedback on the app. */
export function FeedBackScreen({navigation}: ScreenProps<'UserFeedback'>) {
  const dispatch = useAppDispatch()
  const user = useStudent()
  // The draft has the same name as the submission's `form` below, so the two must change together.
  const [text, setText] = useDraft('feedback', '')
  const submission = useSubmission('Your feedback wasn’t sent.', {
    form: 'feedback',
    unanswered: 'We can’t tell whether your feedback has arrived. There was no answer.',
  })

  const send = () =>
    submission.run(async () => {
      // The IP address is awaited while the arguments are built, so the post starts only after
      // that lookup. An empty device name is sent as null.
      const answer = await dispatch(
        postFeedback({
          feedback_form_id: 1,
          uid: user?.id,
          ip_address: await BaseCommonService.getIPAddress(),
          app_version: appVersion,
          device_name: deviceName || null,
          os_name: DEVICE_TYPE,
          os_version: osRelease,
          feedback_text: text,
          feedback_response_type: 1,
          source: 'Discover',
        }),
      )
      // Leaves the draft as it is, so that the text can be sent again.
      if (!answer.done) return submission.fail(answer)
      showNotice('Thank you for your valuable feedback')
      await wait(THANKS_MS)
      // The student may have left during the pause. Going back without this check would then close
      // some other page.
      if (submission.isHere()) navigation.goBack()
      setText()
    })

  return (
    <WritingForm
      title="Send feedback"
      heading="We'd love to hear from you!"
      label="Tell us what you love about our app or what we could be doing better"
      placeholder="Tell us what you think.."
      text={text}
      setText={setText}
      minLength={10}
      button="Submit feedback"
      onSubmit={send}
      submission={submission}
    />
  )
}
