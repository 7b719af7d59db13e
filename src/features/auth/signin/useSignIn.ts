import {useEffect, useState} from 'react'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type RouteName, type ScreenProps} from '#/navigation/routes'
import {useAppDispatch} from '#/store/hooks'
import {clearLogindata} from '#/store/login'
import {clearUpdateProfileData} from '#/store/updateProfile'
import {clearUserDetailsData} from '#/store/userAuthCommon'
import type {LoginErrorInfo} from '#/ui/LoginErrorBS'
import {replaceLast} from './replaceLast'
import type {SignInWork} from './signIn'

interface Options {
  navigation: ScreenProps<RouteName>['navigation']
  /** How many pages of the sign-in give way to the one that follows. */
  pages: number
  onSignedIn?: () => void
}

/** Runs the steps of a sign-in for one of its pages, and opens whatever page they lead to. */
export function useSignIn({navigation, pages, onSignedIn}: Options) {
  const dispatch = useAppDispatch()
  const [isBusy, setBusy] = useState(false)
  const [error, setError] = useState<LoginErrorInfo>()

  // Whoever goes back starts afresh: an answer that is still on its way must not sign anyone in.
  useEffect(
    () => () => {
      for (const clear of [clearLogindata, clearUpdateProfileData, clearUserDetailsData]) dispatch(clear())
    },
    [dispatch],
  )

  /** Answers what is left for the page itself to do. */
  async function run(work: SignInWork) {
    setBusy(true)
    const ending = await dispatch(work)
    // Without an ending, something newer is under way.
    if (!ending) return
    setBusy(false)
    if (!navigation.isFocused()) return

    switch (ending.do) {
      case 'goHome':
        onSignedIn?.()
        navToScreen(navigation, APP_SCREENS.HOME_STACK, NAV_ACTION.RESET)
        return
      case 'open':
        replaceLast(navigation, pages, ending.page, ending.params)
        return
      case 'giveUp':
        setError(ending.error)
        return
      default:
        return ending
    }
  }

  return {run, isBusy, error}
}
