import {useEffect} from 'react'
import type {ScreenProps} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {leaveApp} from '#/platform/back'
import {CLEAR_STATE, clearState} from '#/store/clearState'
import {useAppDispatch} from '#/store/hooks'
import {CompleteProfile} from './CompleteProfile'
import {useSignUpSubmission} from './useSignUpSubmission'

/** The first questions of a profile that lacks something. */
export function UpdateProfileScreenFirst(props: ScreenProps<'UpdateProfileFirst'>) {
  const {route, navigation} = props
  const {required_field, prefilledData = {}, user_logged_in} = route.params
  const {education_level, ...others} = prefilledData

  const dispatch = useAppDispatch()
  const submission = useSignUpSubmission(navigation)
  useBackButton(user_logged_in ? leaveApp : submission.startOver)

  // Before the page goes, not when it is gone: what follows loads its data into the same store.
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
