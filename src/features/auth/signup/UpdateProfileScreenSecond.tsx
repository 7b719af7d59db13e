import type {ScreenProps} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {CompleteProfile} from './CompleteProfile'
import {useSignUpSubmission} from './useSignUpSubmission'

/** The remaining questions for an incomplete profile. */
export function UpdateProfileScreenSecond(props: ScreenProps<'UpdateProfileSecond'>) {
  const {route, navigation} = props
  const submission = useSignUpSubmission(navigation)
  // The first page stays mounted below, with its answers.
  useBackButton(() => navigation.goBack())

  return <CompleteProfile {...props} submission={submission} known={route.params.prefilledData ?? {}} />
}
