import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import {useEffect} from 'react'
import {UserAuthService} from '#/core/loginStore'
import {createStack} from '#/navigation/createStack'
import {lazyScreen} from '#/navigation/lazyScreen'
import {navigationRef, navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type RouteName} from '#/navigation/routes'
import {TestApp} from '#/navigation/TestApp'
import {type RecordedRequest, recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {usePassingDraft} from '#/store/drafts'
import {Text} from '#/ui/Text'
import {UpdateProfileScreenFirst} from './UpdateProfileScreenFirst'
import {UpdateProfileScreenSecond} from './UpdateProfileScreenSecond'
import {UserBasicDetails} from './UserBasicDetails'
import {UserEducationDetails} from './UserEducationDetails'
import {UserGoals} from './UserGoals'

const server = recordingServer()
const page = (name: string) => () => <Text>{name}</Text>
const pages = {
  UserBasicDetails,
  UserEducationDetails,
  UserGoals,
  UpdateProfileScreenFirst,
  UpdateProfileScreenSecond,
}
const signUpPage = (name: keyof typeof pages) => lazyScreen(async () => pages, name)
const Stack = createStack(APP_SCREENS.MOBILE_INPUT_SCREEN, {
  [APP_SCREENS.MOBILE_INPUT_SCREEN]: page('Number'),
  [APP_SCREENS.USER_PROFILE]: createStack(APP_SCREENS.USER_DETAILS, {
    [APP_SCREENS.USER_DETAILS]: signUpPage('UserBasicDetails'),
    [APP_SCREENS.USER_EDUCATION_DETAILS]: signUpPage('UserEducationDetails'),
    [APP_SCREENS.USER_GOALS]: signUpPage('UserGoals'),
  }),
  [APP_SCREENS.UPDATE_PROFILE_STACK]: createStack(APP_SCREENS.UPDATE_PROFILE_FIRST, {
    [APP_SCREENS.UPDATE_PROFILE_FIRST]: signUpPage('UpdateProfileScreenFirst'),
    [APP_SCREENS.UPDATE_PROFILE_SECOND]: signUpPage('UpdateProfileScreenSecond'),
  }),
  [APP_SCREENS.HOME_STACK]: function Home() {
    const [data, setData] = usePassingDraft('home', '')
    // biome-ignore lint/correctness/useExhaustiveDependencies: once
    useEffect(() => void setData('loaded by Home'), [])
    return <Text>{data && 'Home'}</Text>
  },
})

const data = (body: object | null) => ({body: {result: true, data: body}})
const SESSION = {
  user_session_data: {sid: 's', session: 'session_id'},
  cookies: {qlr_jwt_access: 'token'},
}

/** The options of each field. */
const OPTIONS: Record<string, object[]> = {
  education_level: [
    {id: 7, value: 'Class 7'},
    {id: 23, value: 'Graduate'},
  ],
  education_interest: [{id: 4, value: 'Law', domain_id: 18}],
  target_year: [
    {id: 2027, value: '2027'},
    {id: 2028, value: '2028'},
  ],
  degree_pursue: [{id: 9, value: 'B.A.'}],
  work_experience: [{id: 3, value: '3 years'}],
  interested_in: [{preference_id: 5, value: 'Study loans'}],
}
/** All other answers of the backend, keyed by the last segment of the path. */
let backend: Record<
  string,
  ServerAnswer | ((request: RecordedRequest) => ServerAnswer | Promise<ServerAnswer>)
>

beforeEach(async () => {
  await UserAuthService.logOutUesr()
  backend = {user: data({id: 7, name: 'Asha'})}
  server.answer = request => {
    const {pathname, searchParams} = new URL(request.address)
    const options = request.method === 'GET' && OPTIONS[searchParams.get('field') ?? '']
    if (options) return data({values: options})
    const answer = backend[pathname.split('/').filter(Boolean).pop() ?? ''] ?? data(null)
    return typeof answer === 'function' ? answer(request) : answer
  }
})

let store: ReturnType<typeof createAppStore>
async function open(stack: RouteName, name: RouteName, params: object) {
  store = createAppStore()
  render(
    <TestApp store={store}>
      <Stack />
    </TestApp>,
  )
  await screen.findByText('Number')
  goTo(stack, name, params)
}

const goTo = (stack: RouteName, name: RouteName, params: object) =>
  act(() =>
    navToScreen(navigationRef.current ?? undefined, stack, NAV_ACTION.REPLACE, {screen: name, params}),
  )

const sent = (path: string) => server.requests.filter(({address}) => address.includes(path))
const posts = (path: string) =>
  sent(path)
    .filter(({method}) => method === 'POST')
    .map(({body}) => body)
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', {name}))
async function pick(field: string, option: string) {
  const picker = await screen.findByRole('button', {name: new RegExp(`^${field.replace('?', '\\?')}: `)})
  fireEvent.press(picker)
  fireEvent.press(await screen.findByRole('radio', {name: option}))
  await screen.findByRole('button', {name: `${field}: ${option}`})
}

const GRADUATE = {user_uuid: 'u', user_domain_id: 18, education_level: 23, state_id: 4, name: 'Asha'}

test('the optional question reloads only when its query changes, and no answer counts as "no"', async () => {
  backend['tertiary-checkbox'] = data({id: 12, text: 'Do you want a scholarship?'})
  await open(APP_SCREENS.USER_PROFILE, APP_SCREENS.USER_GOALS, GRADUATE)
  await screen.findByText('Do you want a scholarship?')
  await pick('Course interest for College', 'Law')
  await pick('Work Experience', '3 years')
  expect(sent('tertiary-checkbox')).toHaveLength(1)
  expect(screen.getByRole('button', {name: 'Submit'})).toBeDisabled()
  // Once asked, the question stays.
  backend['tertiary-checkbox'] = data(null)
  await pick('College Admissions Target Year', '2028')
  await waitFor(() => expect(sent('tertiary-checkbox')).toHaveLength(2))
  expect(sent('tertiary-checkbox')[1]?.address).toContain('target_year=2028')

  backend.signup = 'none'
  press('Submit')
  await screen.findByText(/check your internet connection/)
  await waitFor(() => expect(screen.getByRole('button', {name: 'Submit'})).toBeEnabled())
  const agree = screen.getByRole('checkbox', {name: /agree/})
  fireEvent.press(agree)
  expect(screen.queryByRole('button', {name: 'Try again'})).toBeNull()
  fireEvent.press(agree)
  fireEvent.press(screen.getByRole('radio', {name: /Yes/}))
  backend.signup = data(SESSION)
  press('Try again')
  await screen.findByText('Home')
  const [first, second] = posts('signup')
  expect(first).toMatchObject({
    ...GRADUATE,
    submit: true,
    user_type: 'new_user',
    education_interest: true,
    degree_interested: 4,
    target_year: 2028,
    work_experience: '3',
    interested_in: [],
    checkbox_id: 12,
    checkbox_status: false,
  })
  expect(second).toMatchObject({checkbox_status: true})
  expect(sent('tertiary-checkbox')).toHaveLength(2)
})

test('options that failed to load can be retried in the form', async () => {
  const online = server.answer
  server.answer = 'none'
  await open(APP_SCREENS.USER_PROFILE, APP_SCREENS.USER_GOALS, GRADUATE)
  const tryAgain = await screen.findByRole('button', {name: 'Try again'})
  server.answer = online
  fireEvent.press(tryAgain)
  fireEvent.press(await screen.findByRole('checkbox', {name: 'Study loans'}))
  expect(screen.getByRole('checkbox', {name: 'Study loans'})).toBeChecked()

  server.answer = 'none'
  goTo(APP_SCREENS.USER_PROFILE, APP_SCREENS.USER_EDUCATION_DETAILS, {user_domain_id: 18})
  await waitFor(() => expect(sent('field=education_level')).toHaveLength(1))
  await act(() => server.settled())
  server.answer = online
  await pick('What are you currently studying?', 'Graduate')
  expect(sent('field=education_level').map(({address}) => address)).toEqual(
    Array(2).fill(expect.stringContaining('user_domain_id=18')),
  )
})

const goBack = () =>
  act(() => {
    dispatchEvent(new Event('popstate'))
  })
const button = (name: string) => screen.getByRole('button', {name})

test('another level clears the old answers, but going back and forth keeps them', async () => {
  backend['tertiary-checkbox'] = data({id: 12, text: 'Do you want a scholarship?'})
  backend.signup = data({})
  const {education_level, ...record} = GRADUATE
  await open(APP_SCREENS.USER_PROFILE, APP_SCREENS.USER_EDUCATION_DETAILS, record)
  expect(await screen.findByRole('button', {name: 'Next'})).toBeDisabled()
  await pick('What are you currently studying?', 'Class 7')
  fireEvent.press(await screen.findByRole('radio', {name: /Yes/}))
  expect(button('Submit')).toBeEnabled()
  fireEvent.press(screen.getByRole('checkbox', {name: /agree/}))
  expect(button('Submit')).toBeDisabled()

  await pick('What are you currently studying?', 'Graduate')
  expect(screen.queryByText('Do you want a scholarship?')).toBeNull()
  expect(button('Next')).toBeDisabled()
  await pick('UG Degree Completed', 'B.A.')
  press('Next')
  await pick('Work Experience', '3 years')
  expect(posts('signup')).toEqual([
    {...record, education_level: 23, degree_pursue: 9, cta_clicked: 'login', certification: false},
  ])

  goBack()
  await screen.findByRole('button', {name: 'UG Degree Completed: B.A.'})
  press('Next')
  await screen.findByRole('button', {name: 'Work Experience: 3 years'})
  goBack()
  await pick('What are you currently studying?', 'Class 7')
  await screen.findByText('Do you want a scholarship?')
  press('Submit')
  await screen.findByText('Internal exception!, Try Again')
  expect(posts('signup')[2]).toEqual({
    ...record,
    education_level: 7,
    checkbox_id: 12,
    checkbox_status: false,
    submit: true,
    cta_clicked: 'login',
    certification: false,
  })
  expect(await UserAuthService.getUserCookies()).toMatchObject({result: false})

  // The question doesn't apply in another state.
  backend['tertiary-checkbox'] = data(null)
  goTo(APP_SCREENS.USER_PROFILE, APP_SCREENS.USER_EDUCATION_DETAILS, {...record, state_id: 5})
  await screen.findByRole('button', {name: 'What are you currently studying?: Class 7'})
  await waitFor(() => expect(screen.queryByText('Do you want a scholarship?')).toBeNull())
})

test('the final form can’t be submitted twice, not even after going back and forth', async () => {
  const {education_level, ...record} = GRADUATE
  let answerLate = (_: ServerAnswer) => {}
  const late = new Promise<ServerAnswer>(answer => {
    answerLate = answer
  })
  backend.signup = ({body}) => ((body as {submit?: true}).submit ? late : data({}))
  const finalPosts = () => posts('signup').filter(body => (body as {submit?: true}).submit)
  await open(APP_SCREENS.USER_PROFILE, APP_SCREENS.USER_EDUCATION_DETAILS, record)
  await pick('What are you currently studying?', 'Graduate')
  await pick('UG Degree Completed', 'B.A.')
  press('Next')
  await pick('Course interest for College', 'Law')
  await pick('Work Experience', '3 years')
  await pick('College Admissions Target Year', '2028')
  press('Submit')
  await waitFor(() => expect(finalPosts()).toHaveLength(1))

  goBack()
  await screen.findByRole('button', {name: 'UG Degree Completed: B.A.'})
  press('Next')
  await screen.findByRole('button', {name: 'Work Experience: 3 years'})
  expect(button('Submit')).toBeDisabled()
  answerLate(data(SESSION))
  await waitFor(() => expect(button('Submit')).toBeEnabled())
  press('Submit')
  await screen.findByText('Home')
})

test('leaving during the final submission cancels the sign-in, and nothing is stored on the device', async () => {
  await open(APP_SCREENS.USER_PROFILE, APP_SCREENS.USER_GOALS, GRADUATE)
  await pick('Course interest for College', 'Law')
  await pick('Work Experience', '3 years')
  await pick('College Admissions Target Year', '2028')
  let answerLate = (_: ServerAnswer) => {}
  const late = new Promise<ServerAnswer>(answer => {
    answerLate = answer
  })
  backend.signup = data(SESSION)
  backend.user = () => late
  press('Submit')
  await waitFor(() => expect(sent('auth/user')).toHaveLength(1))
  act(() =>
    navToScreen(navigationRef.current ?? undefined, APP_SCREENS.MOBILE_INPUT_SCREEN, NAV_ACTION.RESET),
  )
  answerLate(data({id: 7, name: 'Asha'}))
  await screen.findByText('Number')
  await act(() => server.settled())
  expect(await UserAuthService.getAsyncUserDetails()).toBeNull()
  expect((await UserAuthService.checkUserLogin()).result).toBe(false)
  expect(screen.queryByText('Home')).toBeNull()
})

test('when a student is asked for basic details again, the form has the name that the profile has now', async () => {
  backend['update-profile'] = data(SESSION)
  const ask = (user_name: string) => ({
    from: 'update_profile',
    prefilledData: {user_id: 7, user_name, location: {id: 1, city_name: 'Pune', location_id: 101}},
  })
  await open(APP_SCREENS.USER_PROFILE, APP_SCREENS.USER_DETAILS, ask('Asha'))
  fireEvent.changeText(await screen.findByLabelText('Enter your full name'), 'Asha Rao')
  press('Next')
  await screen.findByText('Home')
  goTo(APP_SCREENS.USER_PROFILE, APP_SCREENS.USER_DETAILS, ask('Asha Sen'))
  expect(await screen.findByLabelText('Enter your full name')).toHaveDisplayValue('Asha Sen')
})

test('the query for cities includes the known values, and an answer without a session shows an error', async () => {
  await open(APP_SCREENS.USER_PROFILE, APP_SCREENS.USER_DETAILS, {user_uuid: 'u', current_url: 'college'})
  fireEvent.press(await screen.findByRole('button', {name: /^Select city/}))
  await waitFor(() => expect(sent('field=location')).toHaveLength(1))
  expect(sent('field=location')[0]?.address).toMatch(/current_url=college.*user_uuid=u/)
  screen.unmount()

  backend['update-profile'] = data({proceed: true})
  await open(APP_SCREENS.UPDATE_PROFILE_STACK, APP_SCREENS.UPDATE_PROFILE_FIRST, {
    prefilledData: {user_id: 7, education_level: 23},
    required_field: ['degree_pursue'],
  })
  await pick('UG Degree Completed', 'B.A.')
  press('Submit')
  await screen.findByText('Faild to save user details')
  expect(screen.queryByText('Home')).toBeNull()
})

test('many questions take two pages, whose answers are posted together, and once more if the server requests it', async () => {
  const prefilledData = {user_id: 7, user_domain_id: 18, education_level: 23}
  await open(APP_SCREENS.UPDATE_PROFILE_STACK, APP_SCREENS.UPDATE_PROFILE_FIRST, {
    prefilledData,
    required_field: [
      'interested_in',
      'education_interest',
      'target_year',
      'degree_pursue',
      'work_experience',
    ],
  })
  await pick('Course interest for College', 'Law')
  await pick('College Admissions Target Year', '2027')
  expect(screen.queryByText('Work Experience')).toBeNull()
  await pick('UG Degree Completed', 'B.A.')
  press('Submit')
  await pick('Work Experience', '3 years')
  goBack()
  await screen.findByRole('button', {name: 'Course interest for College: Law'})
  press('Submit')
  await screen.findByRole('button', {name: 'Work Experience: 3 years'})
  fireEvent.press(await screen.findByRole('checkbox', {name: 'Study loans'}))
  expect(posts('update-profile')).toEqual([])

  backend['update-profile'] = ({body}) =>
    data({proceed: true, submit: true, ...((body as {submit?: true}).submit && SESSION)})
  press('Submit')
  await screen.findByText('Home')
  const answers = {
    ...prefilledData,
    education_interest: true,
    degree_interested: 4,
    target_year: 2027,
    degree_pursue: 9,
    work_experience: '3',
    interested_in: [5],
  }
  for (const path of ['update-profile', 'clevertap/user-profile'])
    expect(posts(path)).toMatchObject([answers, {...answers, submit: true}])
  expect(store.getState().drafts.forms.home).toBe('loaded by Home')
})

test('a level is posted as soon as it is picked, and the server answers with the next questions', async () => {
  backend['update-profile'] = 'none'
  await open(APP_SCREENS.UPDATE_PROFILE_STACK, APP_SCREENS.UPDATE_PROFILE_FIRST, {
    prefilledData: {user_id: 7, education_level: 12},
    required_field: ['mobile', 'education_level', 'interested_in'],
  })
  fireEvent.changeText(await screen.findByLabelText('Mobile Number'), '98765')
  await pick('What are you currently studying?', 'Graduate')
  await screen.findByText(/check your internet connection/)
  expect(screen.getByLabelText('Mobile Number')).toHaveDisplayValue('')

  backend['update-profile'] = data({proceed: true, required_field: ['interested_in', 'work_experience']})
  press('Try again')
  await pick('Work Experience', '3 years')
  expect(posts('update-profile')).toEqual(
    Array(2).fill({user_id: 7, education_level: 23, cta_clicked: 'login', certification: false}),
  )

  backend['update-profile'] = data({user_session_data: {}})
  press('Submit')
  press('Submit')
  await screen.findByText(/Internal Exception!/)
  expect(posts('update-profile')[2]).toMatchObject({
    education_level: 23,
    work_experience: '3',
    interested_in: [],
  })
  expect(posts('update-profile')).toHaveLength(3)
  screen.unmount()

  // "Try again" doesn't submit the form either if its other question is optional.
  backend['update-profile'] = 'none'
  await open(APP_SCREENS.UPDATE_PROFILE_STACK, APP_SCREENS.UPDATE_PROFILE_FIRST, {
    prefilledData: {user_id: 7},
    required_field: ['education_level', 'interested_in'],
  })
  await pick('What are you currently studying?', 'Graduate')
  await screen.findByText(/check your internet connection/)
  press('Try again')
  await waitFor(() => expect(posts('update-profile')).toHaveLength(5))
  expect(posts('update-profile')[4]).toEqual(posts('update-profile')[3])
  // But it sends what was answered meanwhile.
  await act(() => server.settled())
  fireEvent.press(await screen.findByRole('checkbox', {name: 'Study loans'}))
  press('Try again')
  await waitFor(() => expect(posts('update-profile')).toHaveLength(6))
  expect(posts('update-profile')[5]).toMatchObject({education_level: 23, interested_in: [5]})
})
