import {createNavigationContainerRef, NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createNativeStackNavigator} from '@react-navigation/native-stack'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import type {ComponentType} from 'react'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'
import * as currentUser from '#/core/currentUser'
import {AppBase} from './AppBase'
import {HamburgerMenuHeader} from './HamburgerMenuHeader'
import {Text} from './Text'

const mockShowStatusBar = jest.fn()
jest.mock('#/platform/statusBar', () => ({showStatusBar: (look: object) => mockShowStatusBar(look)}))

const Stack = createNativeStackNavigator()
const navigation = createNavigationContainerRef<ParamListBase>()
const Other = () => <Text>Another screen</Text>
const leave = () => act(() => navigation.navigate('Below'))
const back = () => act(() => navigation.goBack())

/** Opens `Tested` on top of another screen. */
async function open(Tested: ComponentType) {
  render(
    <NavigationContainer
      ref={navigation}
      initialState={{index: 1, routes: [{name: 'Below'}, {name: 'Tested'}]}}
    >
      <Stack.Navigator screenOptions={{headerShown: false}}>
        <Stack.Screen name="Tested" component={Tested} />
        <Stack.Screen name="Below" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  await act(async () => {})
}

describe('the frame of a screen', () => {
  beforeEach(() => jest.clearAllMocks())

  test('checks the session once, when it opens', async () => {
    jest.useFakeTimers()
    const check = jest.spyOn(currentUser, 'checkSession').mockResolvedValue(null)
    const later = () => act(() => jest.advanceTimersByTimeAsync(1000))
    await open(() => <AppBase />)
    await later()
    leave()
    back()
    await later()
    expect(check).toHaveBeenCalledTimes(1)
    jest.useRealTimers()
  })

  test('styles the status bar, and again when the screen gets the focus back', async () => {
    await open(() => <AppBase showTopStatusBar statusBgColor="#4E4A82" barStyle="light-content" />)
    const purple = [{translucent: false, color: '#4E4A82', style: 'light-content'}]
    expect(mockShowStatusBar.mock.calls).toEqual([purple])
    leave()
    back()
    expect(mockShowStatusBar.mock.calls).toEqual([purple, purple])
  })

  test('reserves the height of the status bar only once', async () => {
    const insets = {top: 30, bottom: 0, left: 0, right: 0}
    await open(() => (
      <SafeAreaInsetsContext.Provider value={insets}>
        <AppBase showTopStatusBar showBottomStatusBar>
          <Text>Content</Text>
        </AppBase>
      </SafeAreaInsetsContext.Provider>
    ))
    const tops = JSON.stringify(screen.toJSON()).match(/"(height|paddingTop)":30/g)
    expect(tops).toEqual(['"height":30'])
  })
})

test('the back button of the plain header works', async () => {
  await open(() => <HamburgerMenuHeader title="Guidelines" />)
  fireEvent.press(screen.getByRole('button', {name: 'Back'}))
  expect(navigation.getCurrentRoute()?.name).toBe('Below')
})
