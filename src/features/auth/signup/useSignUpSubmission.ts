import {useRoute} from '@react-navigation/native'
import {useState} from 'react'
import {UserAuthService} from '#/core/loginStore'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type RouteName, type ScreenProps} from '#/navigation/routes'
import type {LoginAnswer} from '#/services/AppApi'
import {CLEAR_STATE, clearState} from '#/store/clearState'
import {useAppDispatch} from '#/store/hooks'
import type {postSignUpData} from '#/store/signUpFields'
import type {postUpdateProfile} from '#/store/updateProfile'
import {useSubmission} from '#/ui/form/useSubmission'
import type {LoginErrorInfo} from '../LoginErrorBS'
import {reasonOf} from '../signin/failures'
import {SESSION_NOT_SAVED, saveLoginSession} from '../signin/saveLoginSession'

export type Submission = ReturnType<typeof useSignUpSubmission>

/** The constant fields in the payload of every form of the sign-up. */
export const FROM_LOGIN = {cta_clicked: 'login', certification: false} as const

/** Submits a form of the sign-up, and leaves it afterwards. After a failed post, the form stays as it is. */
export function useSignUpSubmission(
  navigation: ScreenProps<RouteName>['navigation'],
  mobile_number?: string,
) {
  const dispatch = useAppDispatch()
  const {run, isHere, isBusy, problem, setProblem} = useSubmission(undefined, {form: useRoute().name})
  const [error, setError] = useState<LoginErrorInfo>()

  /** Resolves to nothing if the post failed, or if the student has left the form. */
  async function post(
    request: ReturnType<typeof postSignUpData | typeof postUpdateProfile>,
  ): Promise<LoginAnswer['data']> {
    const answer = await dispatch(request)
    if ((!answer.done && answer.dropped) || !isHere()) return
    const data = answer.done ? answer.data.data : undefined
    if (!data) setProblem(reasonOf(answer))
    return data
  }

  /** Signs the student in, if that wasn't done before, and opens the home page. */
  async function finish(data: LoginAnswer['data'], onFinished?: () => void) {
    const isSignedIn = data?.user_session_data
      ? await saveLoginSession(data, isHere)
      : (await UserAuthService.checkUserLogin()).result
    if (!isHere()) return
    if (!isSignedIn) return setError(SESSION_NOT_SAVED)
    onFinished?.()
    navToScreen(navigation, APP_SCREENS.HOME_STACK, NAV_ACTION.RESET)
  }

  /** Goes back to the first page and resets the store. Only the number is kept. */
  function startOver() {
    dispatch(clearState(CLEAR_STATE))
    navToScreen(navigation, APP_SCREENS.MOBILE_INPUT_SCREEN, NAV_ACTION.RESET, {mobile_number})
  }

  return {run, post, finish, startOver, showError: setError, isBusy, problem, error}
}
