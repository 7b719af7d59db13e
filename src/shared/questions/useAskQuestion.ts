import {useNavigation} from '@react-navigation/native'
import {useEffect} from 'react'
import {useStore} from 'react-redux'
import {findUser} from '#/core/currentUser'
import {runLater} from '#/core/timing'
import {navToScreen} from '#/navigation/navToScreen'
import type {ParamsOf} from '#/navigation/routes'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {RootState} from '#/store/appStore'
import {useAppDispatch} from '#/store/hooks'
import {getCareerQuestion} from '#/store/myQna'
import {showProblem} from '#/ui/notices'

export const WEEKLY_QUESTIONS = 3

/**
 * Returns the `onPress` of an "Ask" button. It opens the question form, unless the student has reached the weekly
 * limit. `params` tells the form where the student came from.
 */
export function useAskQuestion(params: ParamsOf<'MyQnaAsk'>) {
  const dispatch = useAppDispatch()

  useEffect(() => {
    runLater(async () => {
      const user = await findUser()
      if (user?.id) void dispatch(getCareerQuestion({user_id: user.id}))
    })
  }, [dispatch])

  return useOpenAskScreen(params)
}

/** The same for a page that loads the student's questions, since that answer includes the weekly count. */
export function useOpenAskScreen(params: ParamsOf<'MyQnaAsk'>) {
  const navigation = useNavigation()
  const {getState} = useStore<RootState>()

  return () => {
    if (getState().myQnaReducer.questionsAskedThisWeek === WEEKLY_QUESTIONS)
      return showProblem('You have asked the maximum no. of questions allowed for this week')
    navToScreen(navigation, APP_SCREENS.MY_QNA_START, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.MY_QNA_ASK,
      params,
    })
  }
}
