import {useNavigation} from '@react-navigation/native'
import {useEffect, useState, useSyncExternalStore} from 'react'
import {StyleSheet, View} from 'react-native'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {leaveApp} from '#/platform/back'
import {useIgnoredSecondTap} from '#/platform/doubleTap'
import {outdateDashboard} from '#/store/dashboardCommon'
import {useAppDispatch} from '#/store/hooks'
import {AppBase} from '#/ui/AppBase'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {FullScreenLoading} from '#/ui/FullScreenLoading'
import {AboveKeyboard} from '#/ui/form/AboveKeyboard'
import {IdpBottomNav} from './kit/IdpBottomNav'
import {Questions} from './Questions'
import type {Questionnaire} from './questionnaire'
import {createWizard} from './wizard'

/** Shows a questionnaire step by step. */
export function QuestionnaireScreen({questionnaire}: {questionnaire: Questionnaire}) {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const [wizard] = useState(() =>
    createWizard(questionnaire, () => {
      // The dashboard's recommendations depend on the answers.
      dispatch(outdateDashboard())
      // Don't navigate if the student has left the screen meanwhile.
      if (navigation.isFocused())
        navToScreen(navigation, APP_SCREENS.USER_DASHBOARD_STACK, NAV_ACTION.NAVIGATE)
    }),
  )
  const {loader, hasFailed, steps, current} = useSyncExternalStore(wizard.subscribe, wizard.getState)
  const step = steps.find(({name}) => name === current)
  useBackButton(leaveApp)
  useIgnoredSecondTap(current)

  useEffect(() => {
    wizard.open()
  }, [wizard])

  return (
    <AppBase showTopStatusBar>
      {hasFailed ? (
        <ErrorSomethingWentWrong onBackPress={() => navigation.goBack()} onRetry={wizard.open} />
      ) : (
        // Hidden instead of unmounted while the loader shows, so that the fields keep their text.
        <AboveKeyboard style={[styles.page, !!loader && styles.hidden]}>
          <HeaderNavigation color="#2a2a2a" />
          <View style={styles.page}>
            {step && (
              <>
                <Questions key={step.name} wizard={wizard} step={step} />
                <IdpBottomNav
                  lastScreen={step === steps.at(-1) && !step.isNeverLast}
                  nextScreen={wizard.next}
                  submit={wizard.submit}
                />
              </>
            )}
          </View>
        </AboveKeyboard>
      )}
      {!!loader && <FullScreenLoading message={loader} />}
    </AppBase>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1},
  hidden: {display: 'none'},
})
