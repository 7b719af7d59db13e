import {render, screen} from '@testing-library/react-native'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'
import {OnboardingScreen} from './OnboardingScreen'
import {OnlyScreen, TestApp} from './TestApp'

test('the buttons of the introduction are above the bar of an Android phone', () => {
  render(
    <SafeAreaInsetsContext.Provider value={{top: 24, bottom: 48, left: 0, right: 0}}>
      <TestApp>
        <OnlyScreen component={OnboardingScreen} />
      </TestApp>
    </SafeAreaInsetsContext.Provider>,
  )
  const isAbove = (view: typeof screen.root | null): boolean =>
    !!view && ([view.props.style].flat(Infinity).some(style => style?.bottom > 48) || isAbove(view.parent))
  expect(isAbove(screen.getByText('Next'))).toBe(true)
})
