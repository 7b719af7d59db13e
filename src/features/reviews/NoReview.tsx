import {useNavigation} from '@react-navigation/native'
import {AppBase} from '#/ui/AppBase'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'

/** In place of a step that a link has opened without telling whose review it is. */
export function NoReview() {
  const navigation = useNavigation()
  return (
    <AppBase showTopStatusBar>
      <ErrorSomethingWentWrong onBackPress={() => navigation.goBack()} />
    </AppBase>
  )
}
