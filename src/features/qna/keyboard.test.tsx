import {NavigationContainer} from '@react-navigation/native'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import type {ComponentType} from 'react'
import {DeviceEventEmitter, KeyboardAvoidingView} from 'react-native'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'
import {Provider} from 'react-redux'
import {UserAuthService} from '#/core/loginStore'
import {SearchModal} from '#/features/content/search/SearchModal'
import {createStack} from '#/navigation/createStack'
import {APP_SCREENS, type RouteName} from '#/navigation/routes'
import {recordingServer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {CommentScreen} from './CommentScreen'

const server = recordingServer()
const ANSWER = {answer_id: 5, text: 'Yes.', comment_count: 0}

beforeEach(async () => {
  await UserAuthService.saveUserDetails({id: 7, name: 'Asha'})
  server.answer = () => ({body: {results: []}})
})
afterEach(() => act(() => server.settled()))

const KEYBOARD_TOP = 500

test.each([
  {name: APP_SCREENS.MY_QNA_COMMENT, page: CommentScreen},
  {name: APP_SCREENS.SEARCH_SCREEN, page: SearchModal},
])('$name, which begins under the status bar, ends right above the keyboard', async ({name, page}) => {
  const Stack = createStack(name, {[name]: page} as object as Record<RouteName, ComponentType<object>>)
  const params = {data: ANSWER, userId: 7}
  render(
    <SafeAreaInsetsContext.Provider value={{top: 40, bottom: 0, left: 0, right: 0}}>
      <Provider store={createAppStore()}>
        <NavigationContainer initialState={{routes: [{name, params}]}}>
          <Stack />
        </NavigationContainer>
      </Provider>
    </SafeAreaInsetsContext.Provider>,
  )

  const [frame = screen.root] = screen.UNSAFE_getByType(KeyboardAvoidingView).findAllByType('View' as never)
  const layout = {x: 0, y: 0, width: 375, height: 800}
  fireEvent(frame, 'layout', {persist() {}, nativeEvent: {layout}})
  const endCoordinates = {screenX: 0, screenY: KEYBOARD_TOP, width: 375, height: 300}
  await act(async () => {
    DeviceEventEmitter.emit('keyboardDidShow', {endCoordinates})
  })
  expect(frame).toHaveStyle({height: KEYBOARD_TOP})
})
