import {StyleSheet} from 'react-native'
import {userDataConstants} from '#/core/userParams'
import {useStudent} from '#/core/useStudent'
import type {ScreenProps} from '#/navigation/routes'
import {AppBase} from '#/ui/AppBase'
import {HamburgerMenuHeader} from '#/ui/HamburgerMenuHeader'
import {SwipeTabs} from '#/ui/SwipeTabs'
import {CustomText} from '#/ui/Text'
import {CollegesAndExamsScreen} from './CollegesAndExamsScreen'
import {useStreams} from './useStreams'

/** Colleges to track in the calendar: in India, abroad, or both, as the student's profile says. */
export function CollegesTabs({route}: ScreenProps<'CollegeTabs'>) {
  const {params} = route.params
  const user = useStudent()
  const streams = useStreams(user, params)
  const {fetchShowIndianStatus, fetchShowAbroadStatus} = userDataConstants(user)
  const tabs = [
    {kind: 'indian_college', label: 'Indian Colleges', isWanted: fetchShowIndianStatus} as const,
    {kind: 'abroad_college', label: 'Study Abroad', isWanted: fetchShowAbroadStatus} as const,
  ].filter(({isWanted}) => isWanted)

  return (
    <AppBase showTopStatusBar>
      <HamburgerMenuHeader title="Add colleges to track" />
      {user && streams ? (
        <SwipeTabs labels={tabs.map(({label}) => label)}>
          {(index, isShown) =>
            tabs[index] && (
              <CollegesAndExamsScreen
                kind={tabs[index].kind}
                isShown={isShown}
                user={user}
                streams={streams}
                params={params}
              />
            )
          }
        </SwipeTabs>
      ) : (
        <CustomText style={styles.loading}>Loading...</CustomText>
      )}
    </AppBase>
  )
}

const styles = StyleSheet.create({loading: {marginTop: 32, textAlign: 'center'}})
