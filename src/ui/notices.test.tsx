import {createNavigationContainerRef, NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createNativeStackNavigator} from '@react-navigation/native-stack'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {DeviceEventEmitter, KeyboardAvoidingView} from 'react-native'
import {endProblem, NoticePlace, showNotice, showProblem, showWait, useNoticesAbove} from './notices'
import {ScreenLayers} from './OverScreen'
import {shareLink} from './shareLink'

jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  initialWindowMetrics: {
    insets: {top: 24, bottom: 48, left: 0, right: 0},
    frame: {x: 0, y: 0, width: 375, height: 812},
  },
}))

afterEach(() => jest.useRealTimers())

test('each notice shows for three seconds, and a tap closes it unless it is firm', () => {
  jest.useFakeTimers()
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time))
  render(<NoticePlace />)
  act(() => showNotice('Saved'))
  wait(2000)
  act(() => showNotice('Removed'))
  wait(2000)
  expect(screen.getByRole('alert', {name: 'Removed'})).toBeTruthy()
  wait(1000)
  expect(screen.queryByRole('alert')).toBeNull()

  act(() => showNotice('Sent', {isFirm: true}))
  fireEvent.press(screen.getByText('Sent'))
  screen.getByRole('alert', {name: 'Sent'})

  act(() => showProblem())
  fireEvent.press(screen.getByText('Something went wrong'))
  expect(screen.queryByRole('alert')).toBeNull()
})

test('`endProblem` closes the notice with its text, and no other', () => {
  render(<NoticePlace />)
  act(() => showProblem('No page'))
  act(() => endProblem('No chat'))
  expect(screen.queryByText('No page')).toBeTruthy()
  act(() => endProblem('No page'))
  expect(screen.queryByText('No page')).toBeNull()
})

test('the notice of a wait shows after a delay, and other notices replace it for a while', () => {
  jest.useFakeTimers()
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time))
  const isShown = () => !!screen.queryByRole('alert', {name: 'Opening'})
  render(<NoticePlace />)
  const endQuickOne = showWait('Opening')
  wait(300)
  endQuickOne()
  wait(300)
  expect(isShown()).toBe(false)

  const end = showWait('Opening')
  wait(500)
  expect(isShown()).toBe(true)
  act(() => showNotice('Saved'))
  expect(isShown()).toBe(false)
  wait(3000)
  expect(isShown()).toBe(true)
  act(end)
  expect(isShown()).toBe(false)
})

test('notices are above the phone’s buttons and the footer of the current screen', async () => {
  const Stack = createNativeStackNavigator()
  const navigation = createNavigationContainerRef<ParamListBase>()
  const page = (foot: number) => () => {
    useNoticesAbove(foot)
    return null
  }
  const Low = page(20)
  const High = page(100)
  render(
    <ScreenLayers>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="Low" component={Low} />
          <Stack.Screen name="High" component={High} />
        </Stack.Navigator>
      </NavigationContainer>
      <NoticePlace />
    </ScreenLayers>,
  )
  await act(async () => showNotice('Saved'))
  const expectMargin = (marginBottom: number) => expect(screen.getByRole('alert')).toHaveStyle({marginBottom})
  expectMargin(20 + 16)
  act(() => navigation.navigate('High'))
  expectMargin(100 + 16)
  act(() => navigation.goBack())
  expectMargin(20 + 16)
  const layer = screen.UNSAFE_getByType(KeyboardAvoidingView)
  expect(layer.findAllByType('View' as never).at(-1)).toHaveStyle({height: 48})
})

test('notices are above an open keyboard', async () => {
  jest.useFakeTimers()
  render(
    <ScreenLayers>
      <NoticePlace />
    </ScreenLayers>,
  )
  const layer = screen.UNSAFE_getByType(KeyboardAvoidingView)
  const [frame = layer] = layer.findAllByType('View' as never)
  const layout = {x: 0, y: 0, width: 375, height: 812}
  fireEvent(frame, 'layout', {persist() {}, nativeEvent: {layout}})
  const endCoordinates = {screenX: 0, screenY: 512, width: 375, height: 300}
  await act(async () => {
    DeviceEventEmitter.emit('keyboardDidShow', {endCoordinates})
  })
  act(() => showNotice('Saved'))
  expect(frame).toHaveStyle({paddingBottom: 300, justifyContent: 'flex-end'})
  expect(layer.findByProps({accessibilityRole: 'alert'})).toBeTruthy()
})

test('a failed share shows a notice', async () => {
  render(<NoticePlace />)
  await act(() => shareLink({title: 'News', message: 'Read more'}))
  screen.getByRole('alert', {name: 'This could not be shared. Please try again.'})
})
