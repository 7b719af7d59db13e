import {useEffect, useState} from 'react'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type RouteName, type ScreenProps} from '#/navigation/routes'
import {useAppDispatch} from '#/store/hooks'
import {clearLogindata} from '#/store/login'
import {clearUpdateProfileData} from '#/store/updateProfile'
import {clearUserDetailsData} from '#/store/userAuthCommon'
import type {LoginErrorInfo} from '../LoginErrorBS'
import {replaceLast} from './replaceLast'
import type {SignInWork, UserQuestion} from './signIn'

interface Options {
  navigation: ScreenProps<RouteName>['navigation']
  /** How many pages of the stack the next page replaces. */
  pages: number
  /** The page's handlers for questions of the server. */
  questions: Partial<Record<UserQuestion, () => void>>
  onSignedIn?: () => void
}

/** A failed request, which can be retried. */
interface Failure {
  message: string
  retry: () => void
}

/** Runs the steps of a sign-in for one of its pages, and opens the next page. */
export function useSignIn({navigation, pages, questions, onSignedIn}: Options) {
  const dispatch = useAppDispatch()
  const [isBusy, setBusy] = useState(false)
  const [failure, setFailure] = useState<Failure>()
  const [error, setError] = useState<LoginErrorInfo>()

  // Clearing the answers makes pending requests stale, so that they can't sign in a student who went back.
  useEffect(
    () => () => {
      for (const clear of [clearLogindata, clearUpdateProfileData, clearUserDetailsData]) dispatch(clear())
    },
    [dispatch],
  )

  const run = async (work: SignInWork) => {
    setFailure(undefined)
    setBusy(true)
    const ending = await dispatch(work)
    // Stale: a newer run will end the busy state.
    if (!ending) return
    setBusy(false)
    if (!navigation.isFocused()) return

    switch (ending.do) {
      case 'goHome':
        onSignedIn?.()
        return navToScreen(navigation, APP_SCREENS.HOME_STACK, NAV_ACTION.RESET)
      case 'open':
        return replaceLast(navigation, pages, ending.page, ending.params)
      case 'showError':
        return setError(ending.error)
      case 'retry':
        return setFailure({message: ending.message, retry: () => run(ending.retry)})
      default:
        questions[ending.do]?.()
    }
  }

  return {run, isBusy, error, failure, setFailure}
}
