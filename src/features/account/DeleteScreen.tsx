/*
 * Collects a reason, asks for confirmation, requests the deletion and then logs the student out.
 * Submitting the form only sets `isAsking`, which opens the confirmation; its yes button starts
 * `deleteAccount`. The request runs inside `useSubmission`, which also gets the failed answers.
 * The reason is kept as a draft, and only a successful request goes on to reset it and log out.
 */
import {useState} from 'react'
import {wait} from '#/core/timing'
import {useStudent} from '#/core/useStudent'
import {logOut} from '#/navigation/logOut'
import {useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {requestAccountDeletion} from '#/store/profileTab'
import {ConfirmationBottomModal} from '#/ui/ConfirmationBottomModal'
import {useSubmission} from '#/ui/form/useSubmission'
import {showNotice} from '#/ui/notices'
import {WritingForm} from './WritingForm'

/** Time to read the notice before the sign-in page opens. */
const NOTICE_MS = 1000

/**
 * Names both the draft and the submission, so the two must use the same value.
 */
const FORM = 'why the account goes'

/** A form to request the deletion of the account. The server deletes it within 30 days. */
export function DeleteScreen() {
  const dispatch = useAppDispatch()
  const user = useStudent()
  const [reason, setReason] = useDraft(FORM, '')
  const [isAsking, setAsking] = useState(false)
  const submission = useSubmission('Your account wasn’t deleted.', {
    form: FORM,
    unanswered:
      'We can’t tell whether your request has arrived. If it has, your account will be deleted within 30 days.',
  })

  // Runs from the confirmation's button, not from the form's own, so nothing is sent before the
  // student has confirmed.
  const deleteAccount = () =>
    submission.run(async () => {
      // Closes the confirmation first, so that the form is in view during the request and for any
      // failure.
      setAsking(false)
      const answer = await dispatch(requestAccountDeletion({email: user?.email, reason}))
      // Returns before the draft is reset and before the logout, so the student stays signed in
      // and can send the same reason again.
      if (!answer.done) return submission.fail(answer)
      showNotice('Your account has been deleted successfully!')
      // Without this pause, the logout would follow at once and cut the notice short.
      await wait(NOTICE_MS)
      setReason()
      // Also if the student has left the page meanwhile.
      await logOut(dispatch)
    })

  return (
    <WritingForm
      heading="You are about to delete your account"
      note="All the services and data associated (your profile, saved preferences, counseling services, product subscriptions etc.) will be deleted permanently within 30 days. You might miss out on important updates on colleges and exams."
      label="Please list your reason(s)*"
      placeholder="Add Details"
      text={reason}
      setText={setReason}
      minLength={15}
      requiresReason
      button="Submit"
      onSubmit={() => setAsking(true)}
      submission={submission}
    >
      <ConfirmationBottomModal
        modalOpen={isAsking}
        setModalOpen={setAsking}
        heading="Are you sure about this decision?"
        content="Your data will be deleted within 30 days & you will be logged out after this step"
        yesText="Yes, Proceed"
        noText="No, Go back"
        onButtonPress={deleteAccount}
        deleteAccountScreen
      />
    </WritingForm>
  )
}
