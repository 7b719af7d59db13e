import {useIsFocused, useNavigation} from '@react-navigation/native'
import type {ReactElement} from 'react'
import {useFocusReturn} from '#/platform/focus'
import {AppBase} from '#/ui/AppBase'
import {ErrorBoundary} from '#/ui/ErrorBoundary'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'

/** Around each screen of every navigator: one that can't be drawn leaves the rest of the app alone. */
export const screenLayout = ({children}: {children: ReactElement}) => (
  <ErrorBoundary fallback={retry => <BrokenScreen onRetry={retry} />}>
    <Returning>{children}</Returning>
  </ErrorBoundary>
)

/** Whoever comes back to a screen with the keyboard goes on where they left it. */
function Returning({children}: {children: ReactElement}) {
  useFocusReturn(!useIsFocused())
  return children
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
