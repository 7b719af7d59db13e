import {useState} from 'react'
import {findUser} from '#/core/currentUser'
import {DEVICE_TYPE} from '#/core/flags'
import type {ScreenProps} from '#/navigation/routes'
import {appVersion, deviceName, osVersion} from '#/platform/device'
import {BaseCommonService} from '#/services/BaseCommonService'
import {useAppDispatch} from '#/store/hooks'
import {postFeedback} from '#/store/profileTab'
import {whatWentWrong} from '#/store/whatWentWrong'
import {BottomButtons} from '#/ui/BottomButtons'
import {FormFrame} from '#/ui/form/FormFrame'
import {TextArea} from '#/ui/form/TextArea'
import {useSubmission} from '#/ui/form/useSubmission'
import {showNotice} from '#/ui/notices'
import {Heading2} from '#/ui/Text'
import {TopBar} from '#/ui/TopBar'
import {TryAgain} from '#/ui/TryAgain'

const LEAST = 10
const MOST = 500
/** The student should see the thanks before the page goes. */
const THANKS_MS = 750

/** Takes what a student thinks of the app. */
export function FeedBackScreen({navigation}: ScreenProps<'UserFeedback'>) {
  const dispatch = useAppDispatch()
  const [text, setText] = useState('')
  const {run, isHere, isBusy, problem, setProblem} = useSubmission()
  const isRight = text.length >= LEAST && text.length <= MOST

  const send = () =>
    run(async () => {
      const user = await findUser()
      const answer = await dispatch(
        postFeedback.alone({
          feedback_form_id: 1,
          uid: user?.id,
          ip_address: await BaseCommonService.getIPAddress(),
          app_version: appVersion,
          device_name: deviceName || null,
          os_name: DEVICE_TYPE,
          os_version: osVersion,
          feedback_text: text,
          feedback_response_type: 1,
          source: 'Discover',
        }),
      )
      if (!answer.done) return setProblem(whatWentWrong(answer))
      showNotice('Thank you for your valuable feedback')
      await new Promise(resolve => setTimeout(resolve, THANKS_MS))
      if (isHere()) navigation.goBack()
    })

  return (
    <FormFrame
      header={<TopBar title="Send feedback" />}
      isBusy={isBusy}
      footer={
        <>
          {problem && <TryAgain message={problem} onPress={send} />}
          <BottomButtons
            submitButtonText="Submit feedback"
            onSubmit={send}
            isDisabled={!isRight}
            look="purple"
          />
        </>
      }
    >
      <Heading2 text="We'd love to hear from you!" />
      <TextArea
        label="Tell us what you love about our app or what we could be doing better"
        placeholder="Tell us what you think.."
        limit={MOST}
        value={text}
        onChangeText={typed => setText(typed.trimStart())}
        error={text.length > 0 && text.length < LEAST && `Minimum ${LEAST} characters required*`}
      />
    </FormFrame>
  )
}
