import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {findUser} from '#/core/currentUser'
import {logOut} from '#/navigation/logOut'
import {useAppDispatch} from '#/store/hooks'
import {requestAccountDeletion} from '#/store/profileTab'
import {whatWentWrong} from '#/store/whatWentWrong'
import {BottomButtons} from '#/ui/BottomButtons'
import {ConfirmationBottomModal} from '#/ui/ConfirmationBottomModal'
import {FormFrame} from '#/ui/form/FormFrame'
import {TextArea} from '#/ui/form/TextArea'
import {useSubmission} from '#/ui/form/useSubmission'
import {showNotice} from '#/ui/notices'
import {CustomText, Heading2} from '#/ui/Text'
import {TopBar} from '#/ui/TopBar'
import {TryAgain} from '#/ui/TryAgain'

const LEAST = 15
const MOST = 500
/** The student should read what was done before the sign-in takes the page's place. */
const NOTICE_MS = 1000

/** Takes the wish to leave for good. The server carries it out within the next weeks. */
export function DeleteScreen() {
  const dispatch = useAppDispatch()
  const [reason, setReason] = useState('')
  const [isAsking, setAsking] = useState(false)
  const {run, isBusy, problem, setProblem} = useSubmission()
  const isRight = reason.length >= LEAST && reason.length <= MOST

  const deleteAccount = () =>
    run(async () => {
      setAsking(false)
      const user = await findUser()
      const answer = await dispatch(requestAccountDeletion.alone({email: user?.email, reason}))
      if (!answer.done) return setProblem(whatWentWrong(answer))
      showNotice('Your account has been deleted successfully!')
      await new Promise(resolve => setTimeout(resolve, NOTICE_MS))
      await logOut(dispatch)
    })

  return (
    <FormFrame
      header={<TopBar />}
      isBusy={isBusy}
      footer={
        <>
          {problem && <TryAgain message={problem} onPress={deleteAccount} />}
          <BottomButtons
            submitButtonText="Submit"
            onSubmit={() => setAsking(true)}
            isDisabled={!isRight}
            look="purple"
          />
        </>
      }
    >
      <Heading2 text="You are about to delete your account" />
      <CustomText fontSize={14} lineHeight={22} style={styles.text}>
        All the services and data associated (your profile, saved preferences, counseling services, product
        subscriptions etc.) will be deleted permanently within 30 days. You might miss out on important
        updates on colleges and exams.
      </CustomText>
      <TextArea
        label="Please list your reason(s)*"
        placeholder="Add Details"
        limit={MOST}
        value={reason}
        onChangeText={typed => setReason(typed.trimStart())}
        error={reason.length < LEAST && `Minimum ${LEAST} characters required*`}
      />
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
    </FormFrame>
  )
}

const styles = StyleSheet.create({text: {marginTop: 8, marginBottom: 20}})
