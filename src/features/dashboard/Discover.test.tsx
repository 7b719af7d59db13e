import {createNavigationContainerRef, NavigationContainer} from '@react-navigation/native'
import {createNativeStackNavigator} from '@react-navigation/native-stack'
import {act, fireEvent, render, screen, waitFor, within} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Text} from 'react-native'
import {Provider} from 'react-redux'
import {UserAuthService} from '#/core/loginStore'
import {leaveApp} from '#/platform/back'
import {type RecordedRequest, recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {setDeepLinkUrl} from '#/store/deepLink'
import {NoticePlace} from '#/ui/notices'
import {Discover} from './Discover'
import {ANSWERS, backend, type Path} from './testBackend'

// Without a layout, `OutOfSight` can't tell what is visible.
jest.mock('#/ui/OutOfSight', () => ({OutOfSight: ({children}: {children: ReactNode}) => children}))

let mockBack = () => true
jest.mock('#/platform/back', () => ({
  onBack(listener: typeof mockBack) {
    mockBack = listener
    return () => {}
  },
  leaveApp: jest.fn(),
}))

const server = recordingServer()
const Stack = createNativeStackNavigator()

const OTHER_PAGE = 'Colleges of Pune'

async function open({isKnown = true, link = ''} = {}) {
  await UserAuthService.logOutUesr()
  // The device keeps the profile of the last visit.
  if (isKnown) await UserAuthService.saveUserDetails(ANSWERS['user/detail/overview'].data.response_json)
  const store = createAppStore()
  store.dispatch(setDeepLinkUrl(link))
  const navigation = createNavigationContainerRef()
  render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{headerShown: false}}>
          <Stack.Screen name="Discover" component={Discover} />
          <Stack.Screen name="CollegesStack">{() => <Text>{OTHER_PAGE}</Text>}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
      <NoticePlace />
    </Provider>,
  )
  await act(() => server.settled())
  return navigation
}

/** A text that the page shows for each answer. */
const SHOWN: Partial<Record<Path, string>> = {
  'user/intro': 'Hi Asha',
  'banners-quick-links': 'Free books',
  'api/tallimo': 'Now admitting',
  'ebooks/discover-page': 'Book shelf',
  'section=indian_college': 'Which degree in India?',
  'section=abroad_college': 'Which degree abroad?',
  'fee_upto=0': 'Cheap College',
  'institution/discover-listing': 'Kaveri College',
  'study-abroad/discover-listing': 'Elm University',
  'exams/listing': 'Entrance Test',
  'app-article-listing': 'How to choose',
  'side-panel/news': 'Exam moved',
}
const isShown = (text: string) => screen.queryAllByText(text).length > 0
const missing = () => Object.values(SHOWN).filter(text => !isShown(text))

test('the page shows all blocks', async () => {
  server.answer = backend()
  await open()
  expect(missing()).toEqual([])
})

test('when the content of a block replaces its skeleton, its outer view stays', async () => {
  let load = () => {}
  const loaded = new Promise<void>(resolve => {
    load = resolve
  })
  const blocks = (Object.keys(SHOWN) as Path[]).filter(path => path !== 'user/intro')
  server.answer = backend(
    Object.fromEntries(blocks.map(path => [path, loaded.then(() => ({body: ANSWERS[path]}))])),
  )
  await open()
  const outerViews = screen.getAllByLabelText('Loading').map(({parent}) => {
    while (parent && typeof parent.type !== 'string') parent = parent.parent
    return parent
  })
  for (const view of outerViews)
    expect(within(view ?? screen.root).getAllByLabelText('Loading')).toHaveLength(1)
  load()
  await waitFor(() => expect(missing()).toEqual([]))
  for (const view of outerViews) expect(view).toBeOnTheScreen()
})

test('a page without a profile can be retried', async () => {
  server.answer = {status: 500}
  await open({isKnown: false})
  expect(isShown('Your profile could not be loaded, so this page is not complete.')).toBe(true)
  expect(screen.queryByLabelText('Loading')).toBeNull()

  await UserAuthService.saveUserDetails(ANSWERS['user/detail/overview'].data.response_json)
  server.answer = backend()
  fireEvent.press(screen.getByText('Try again'))
  await waitFor(() => expect(missing()).toEqual([]))
})

test('after a lost connection, one retry reloads all blocks, and failed blocks don’t ask for feedback', async () => {
  const question = 'Are these relevant for you?'
  server.answer = {status: 500}
  await open()
  expect(screen.queryAllByText('This could not be loaded.').length).toBeGreaterThan(1)
  expect(isShown('The shortcuts could not be loaded.')).toBe(true)
  expect(isShown(question)).toBe(false)
  server.answer = backend()
  for (const first of screen.getAllByText('Try again').slice(0, 1)) fireEvent.press(first)
  await waitFor(() => expect(missing()).toEqual([]))
  expect(isShown(question)).toBe(true)
})

test('back twice leaves the app, without a notice that would still be there on return', async () => {
  server.answer = backend()
  await open()
  act(() => void mockBack())
  expect(isShown('Press back again to exit')).toBe(true)
  expect(leaveApp).not.toHaveBeenCalled()
  act(() => void mockBack())
  expect(isShown('Press back again to exit')).toBe(false)
  expect(leaveApp).toHaveBeenCalledTimes(1)
  jest.useFakeTimers()
  jest.advanceTimersByTime(5000)
  act(() => void mockBack())
  // On return from another app, all timers that are due end at once.
  act(() => jest.advanceTimersByTime(2000))
  expect(isShown('Press back again to exit')).toBe(false)
  jest.useRealTimers()
})

test('a deep link opens first, and the home page only loads on the way back', async () => {
  const leadsTo = (answer: object) => (request: RecordedRequest) =>
    request.address.includes('identify-deeplink') ? {body: answer} : backend()(request)
  server.answer = leadsTo({data: {screen: 'CollegeListing', params: {city: 3}}})
  const navigation = await open({link: 'https://www.example.com/colleges'})
  await waitFor(() => expect(isShown(OTHER_PAGE)).toBe(true))
  await act(() => server.settled())
  const isOfThisPage = ({address}: RecordedRequest) =>
    Object.keys(ANSWERS).some(path => address.includes(path))
  expect(server.requests.filter(isOfThisPage)).toEqual([])
  act(() => navigation.goBack())
  await waitFor(() => expect(missing()).toEqual([]))
  screen.unmount()

  server.answer = leadsTo({data: null})
  await open({link: 'https://www.example.com/nowhere'})
  await waitFor(() => expect(missing()).toEqual([]))
})

let arrive = (_: ServerAnswer) => {}
const late = new Promise<ServerAnswer>(resolve => {
  arrive = resolve
})
afterAll(() => arrive({}))

const FAULTS: [name: string, answer: ServerAnswer | Promise<ServerAnswer>][] = [
  ['fails', {status: 500}],
  ['is null', {body: null}],
  ['holds nothing', {body: {data: null}}],
  ['never comes', late],
]
test.each(FAULTS)('an answer that %s doesn’t affect the other blocks', async (_, fault) => {
  for (const path of Object.keys(ANSWERS) as Path[]) {
    server.answer = backend({[path]: fault})
    await open()
    const own = SHOWN[path]
    await waitFor(() => expect([path, missing()]).toEqual([path, own ? [own] : []]))
    screen.unmount()
  }
})

test('texts that the server sends as numbers are shown', async () => {
  const numbers = (_: string, value: unknown) => (typeof value === 'string' ? 7 : value)
  server.answer = async request => {
    const {body} = (await backend()(request)) as {body?: object}
    return {body: body && JSON.parse(JSON.stringify(body), numbers)}
  }
  await open()
  const blocks = [
    'Catch up on the latest updates!',
    'Recommended Indian colleges',
    'Recommended colleges for\u00a0abroad',
    'Explore popular exams',
    'Books customised for you',
    'Read popular articles',
    'Stay updated with the latest news',
  ]
  expect(blocks.filter(heading => !isShown(heading))).toEqual([])
  expect(screen.getAllByText('Applied')).toHaveLength(1)
})

test('a block that throws during rendering doesn’t affect the others', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  // Throws when the id is converted to a key.
  const broken = {...ANSWERS['api/tallimo'], tallimo: [{campaign_id: {toString: null}}]}
  server.answer = backend({'api/tallimo': {body: broken}})
  await open()
  await waitFor(() => expect(missing()).toEqual(['Now admitting']))
})
