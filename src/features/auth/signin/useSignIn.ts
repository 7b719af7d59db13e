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
  /** How many pages of the sign-in give way to the one that follows. */
  pages: number
  /** What the page itself does about the server's questions. */
  questions: Partial<Record<UserQuestion, () => void>>
  onSignedIn?: () => void
}

/** A request that never arrived, and the way to send it again. */
export interface Lost {
  message: string
  again: () => void
}

/** Runs the steps of a sign-in for one of its pages, and opens whatever page they lead to. */
export function useSignIn({navigation, pages, questions, onSignedIn}: Options) {
  const dispatch = useAppDispatch()
  const [isBusy, setBusy] = useState(false)
  const [lost, setLost] = useState<Lost>()
  const [error, setError] = useState<LoginErrorInfo>()

  // Whoever goes back starts afresh: an answer that is still on its way must not sign anyone in.
  useEffect(
    () => () => {
      for (const clear of [clearLogindata, clearUpdateProfileData, clearUserDetailsData]) dispatch(clear())
    },
    [dispatch],
  )

  const run = async (work: SignInWork) => {
    setLost(undefined)
    setBusy(true)
    const ending = await dispatch(work)
    // Without an ending, something newer is under way.
    if (!ending) return
    setBusy(false)
    if (!navigation.isFocused()) return

    switch (ending.do) {
      case 'goHome':
        onSignedIn?.()
        return navToScreen(navigation, APP_SCREENS.HOME_STACK, NAV_ACTION.RESET)
      case 'open':
        return replaceLast(navigation, pages, ending.page, ending.params)
      case 'giveUp':
        return setError(ending.error)
      case 'retry':
        return setLost({message: ending.message, again: () => run(ending.again)})
      default:
        questions[ending.do]?.()
    }
  }

  return {run, isBusy, error, lost, setLost}
}
