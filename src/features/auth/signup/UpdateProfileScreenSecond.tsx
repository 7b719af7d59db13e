import type {ScreenProps} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {CompleteProfile} from './CompleteProfile'
import {useSignUpSubmission} from './useSignUpSubmission'

/** All that the first page had no room for. */
export function UpdateProfileScreenSecond(props: ScreenProps<'UpdateProfileSecond'>) {
  const {route, navigation} = props
  const submission = useSignUpSubmission(navigation)
  // The first page still holds its answers.
  useBackButton(() => navigation.goBack())

  return <CompleteProfile {...props} submission={submission} known={route.params.prefilledData ?? {}} />
}
