import {useIsFocused, useNavigation} from '@react-navigation/native'
import type {ReactElement} from 'react'
import {useFocusReturn} from '#/platform/focus'
import {AppBase} from '#/ui/AppBase'
import {ErrorBoundary} from '#/ui/ErrorBoundary'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {PageInFront} from '#/ui/FullScreenModal'
import {useIsHushed} from '#/ui/notices'

/** Wraps each screen of every navigator, so that an error in one doesn't break the rest of the app. */
export const screenLayout = ({children}: {children: ReactElement}) => (
  <ErrorBoundary fallback={retry => <BrokenScreen onRetry={retry} />}>
    <Page>{children}</Page>
  </ErrorBoundary>
)

function Page({children}: {children: ReactElement}) {
  const isInFront = useIsFocused()
  // Restores the keyboard focus when the student returns.
  useFocusReturn(!isInFront)
  // An iPhone shows one modal at a time, so the page's sheets make room for the reason why the session ends.
  const isHushed = useIsHushed()
  return <PageInFront value={isInFront && !isHushed}>{children}</PageInFront>
}

function BrokenScreen({onRetry}: {onRetry: () => void}) {
  const navigation = useNavigation()
  return (
    <AppBase showTopStatusBar>
      <ErrorSomethingWentWrong
        onBackPress={navigation.canGoBack() ? () => navigation.goBack() : undefined}
        onRetry={onRetry}
      />
    </AppBase>
  )
}
