import {useEffect} from 'react'
import type {ScreenProps} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {leaveApp} from '#/platform/back'
import {CLEAR_STATE, clearState} from '#/store/clearState'
import {useAppDispatch} from '#/store/hooks'
import {CompleteProfile} from './CompleteProfile'
import {useSignUpSubmission} from './useSignUpSubmission'

/** The first page of questions for an incomplete profile. */
export function UpdateProfileScreenFirst(props: ScreenProps<'UpdateProfileFirst'>) {
  const {route, navigation} = props
  const {required_field, prefilledData = {}, user_logged_in} = route.params
  const {education_level, ...others} = prefilledData

  const dispatch = useAppDispatch()
  const submission = useSignUpSubmission(navigation)
  useBackButton(user_logged_in ? leaveApp : submission.startOver)

  // Resets the store before the page is removed. On unmount, this would delete data that the next page has loaded.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        dispatch(clearState(CLEAR_STATE))
      }),
    [navigation, dispatch],
  )

  return (
    <CompleteProfile
      {...props}
      submission={submission}
      known={required_field?.includes('education_level') ? others : prefilledData}
      atMost={3}
    />
  )
}
