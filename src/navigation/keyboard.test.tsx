/*
 * Checks for five pages that their content ends at the top edge of the keyboard, and that the
 * space for the navigation bar goes away while the keyboard covers it. Each row mounts one page in
 * a stack of its own, with fixed insets and canned server answers. The test then sends the layout
 * and keyboard events by hand, as no native side measures anything here.
 */
import {NavigationContainer} from '@react-navigation/native'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import type {ComponentType} from 'react'
import {DeviceEventEmitter, KeyboardAvoidingView} from 'react-native'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'
import {Provider} from 'react-redux'
import {UserAuthService} from '#/core/loginStore'
import {SearchModal} from '#/features/content/search/SearchModal'
import {ExtWebViewScreen} from '#/features/content/web/webScreens'
import {CommentScreen} from '#/features/qna/CommentScreen'
import {MyQnaDetailScreen} from '#/features/qna/MyQnaDetailScreen'
import {MyQnaListing} from '#/features/qna/MyQnaListing'
import {recordingServer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {createStack} from './createStack'
import {APP_SCREENS, type RouteName} from './routes'

const server = recordingServer()
const ANSWER = {answer_id: 5, text: 'Yes.', comment_count: 0}

beforeEach(async () => {
  // The id is the one that the route params below repeat as `userId`.
  await UserAuthService.saveUserDetails({id: 7, name: 'Asha'})
  server.answer = () => ({body: {results: []}})
})

/**
 * The screen is 800 high and the keyboard 300, so the keyboard begins at 500.
 */
const KEYBOARD_TOP = 500
const STATUS_BAR = 40
const NAVIGATION_BAR = 48

test.each([
  {name: APP_SCREENS.MY_QNA_COMMENT, page: CommentScreen, top: 0},
  {name: APP_SCREENS.SEARCH_SCREEN, page: SearchModal, top: 0},
  {name: APP_SCREENS.MY_QNA_LISTING, page: MyQnaListing, top: STATUS_BAR},
  {name: APP_SCREENS.MY_QNA_DETAIL, page: MyQnaDetailScreen, top: STATUS_BAR},
  {name: APP_SCREENS.EXT_WEB_VIEW_SCREEN, page: ExtWebViewScreen, top: STATUS_BAR},
])('$name, which begins at $top, ends right above the keyboard', async ({name, page, top}) => {
  // The cast is needed because the type asks for a component for every route name. At run time,
  // `createStack` registers just the entries it finds, here one.
  const Stack = createStack(name, {[name]: page} as object as Record<RouteName, ComponentType<object>>)
  const params = {data: ANSWER, userId: 7, question_id: 3}
  render(
    <SafeAreaInsetsContext.Provider value={{top: STATUS_BAR, bottom: NAVIGATION_BAR, left: 0, right: 0}}>
      <Provider store={createAppStore()}>
        <NavigationContainer initialState={{routes: [{name, params}]}}>
          <Stack />
        </NavigationContainer>
      </Provider>
    </SafeAreaInsetsContext.Provider>,
  )
  // The student's record loads first, and their questions afterwards.
  await act(() => server.settled())
  await act(() => server.settled())
  // Searches the rendered tree for the spacer's style. The closing brace is part of the pattern,
  // so `height` has to be the last key of that style to be found.
  const barSpace = () => JSON.stringify(screen.toJSON()).includes(`"height":${NAVIGATION_BAR}}`)

  const [frame = screen.root] = screen.UNSAFE_getByType(KeyboardAvoidingView).findAllByType('View' as never)
  // A page below the status bar is 800 - 40 = 760 high, with y counted from its parent. Without an
  // offset for the bar, its padding would be 760 - 500 = 260, and the keyboard would hide the last
  // 40. Expecting 300 from every page therefore checks the offset too.
  const layout = {x: 0, y: 0, width: 375, height: 800 - top}
  fireEvent(frame, 'layout', {persist() {}, nativeEvent: {layout}})
  const endCoordinates = {screenX: 0, screenY: KEYBOARD_TOP, width: 375, height: 300}
  const emit = (event: string) => act(async () => void DeviceEventEmitter.emit(event, {endCoordinates}))
  await emit('keyboardDidShow')
  expect(frame).toHaveStyle({paddingBottom: 300})
  // The keyboard covers the navigation bar.
  expect(barSpace()).toBe(false)
  await emit('keyboardDidHide')
  // The other pages are in a frame that ends above it.
  expect(barSpace()).toBe(top === 0)
})
