import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import type {ComponentType} from 'react'
import {UserAuthService} from '#/core/loginStore'
import {createStack} from '#/navigation/createStack'
import {APP_SCREENS} from '#/navigation/routes'
import {TestApp} from '#/navigation/TestApp'
import {type RecordedRequest, recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {Text} from '#/ui/Text'
import {CertificationIdpHandler} from './certification/CertificationIdpHandler'
import {CollegeIdpHandler} from './college/CollegeIdpHandler'
import {MbaIdpHandler} from './college/MbaIdpHandler'
import {MedicalIdpHandler} from './medical/MedicalIdpHandler'
import {SchoolIdpHandler} from './school/SchoolIdpHandler'
import {StudyAbroadIdpHandler} from './studyAbroad/StudyAbroadIdpHandler'

const server = recordingServer()

const NOTHING_CHOSEN = '*Select at least 1 to proceed'
const LOST = 'The connection failed. Nothing is lost: please try again.'

/** Creates options from their names, which contain their ids. A "+" marks a chosen one. */
const options = (names: string) =>
  names.split(' ').map(name => ({
    id: Number.parseInt(name.replace(/\D/g, ''), 10),
    name: name.replace('+', ''),
    selected: name.endsWith('+'),
  }))
const step = (entity: string, names: string, more?: object) => {
  const value = options(names)
  return {entity, question: `About ${entity}`, value, selected: value.some(({selected}) => selected), ...more}
}
const record = (idp: unknown, more?: object) => ({
  body: {data: {idp_type: 'college_idp', idp_form_id: 4, idp, ...more}},
})

/** The backend's answers by the last part of the path, optionally with the method before it. */
let backend: Record<
  string,
  ServerAnswer | ((request: RecordedRequest) => ServerAnswer | Promise<ServerAnswer>)
>
beforeEach(async () => {
  await UserAuthService.saveUserDetails({id: 7, name: 'Asha'})
  backend = {}
  server.answer = request => {
    const {pathname} = new URL(request.address)
    const name = pathname.split('/').pop() ?? ''
    const answer = backend[`${request.method} ${name}`] ?? backend[name] ?? {body: {data: null}}
    return typeof answer === 'function' ? answer(request) : answer
  }
})

// Pending requests of a test must not affect the next one.
afterEach(() => act(() => server.settled()))

function open(Handler: ComponentType) {
  const Stack = createStack(APP_SCREENS.COLLEGE_IDP_HANDLER, {
    [APP_SCREENS.USER_DASHBOARD_STACK]: () => <Text>Home</Text>,
    [APP_SCREENS.COLLEGE_IDP_HANDLER]: Handler,
  })
  render(
    <TestApp>
      <Stack />
    </TestApp>,
  )
}

const posts = (path: string) =>
  server.requests
    .filter(({method, address}) => method === 'POST' && address.includes(path))
    .map(({body}) => body as Record<string, unknown>)
const choice = (name: string) => screen.getByRole('checkbox', {name})
const tap = (name: string) =>
  fireEvent.press(screen.queryByRole('checkbox', {name}) ?? screen.getByRole('radio', {name}))
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}))
const heading = (name: string) => screen.findByRole('heading', {name})

test('quick taps are saved in order, and one that fails is rolled back without the others', async () => {
  const exams = step('exams', 'E1+ E2+ E3+ E4+ E5 E6 E7', {selected: false})
  const release = server.hold()
  open(CollegeIdpHandler)
  await act(() => release('get-idp', record([exams, step('locations', 'L1')])))
  await heading('Exam preferences')
  for (const exam of ['E5', 'E6', 'E7']) tap(exam)
  expect(choice('E5')).toBeChecked()
  expect(choice('E6')).toBeChecked()
  expect(choice('E7')).not.toBeChecked()
  screen.getByText('*Cannot select more options')

  await act(() => server.settled())
  expect(posts('post-common-idp')).toEqual([expect.objectContaining({exams: ['5']})])
  await act(() => release('post-common-idp', {status: 500}))
  await screen.findByText('“E5” couldn’t be saved. Please try again.')
  expect(choice('E5')).not.toBeChecked()
  expect(choice('E6')).toBeChecked()
  await act(() => release('post-common-idp'))
  await act(() => server.settled())
  expect(posts('post-common-idp')).toHaveLength(2)

  // The notice of the failure disappears after a successful retry.
  tap('E6')
  tap('E5')
  await act(() => server.settled())
  await act(() => release('post-common-idp'))
  screen.getByText('“E5” couldn’t be saved. Please try again.')
  await act(() => server.settled())
  await act(() => release('post-common-idp'))
  expect(screen.queryByText('“E5” couldn’t be saved. Please try again.')).toBeNull()
  expect(choice('E5')).toBeChecked()
})

test('without a connection, queued taps fail together, and one notice counts them', async () => {
  backend['get-idp'] = record([step('exams', 'E1 E2 E3'), step('locations', 'L1')])
  open(CollegeIdpHandler)
  await heading('Exam preferences')
  const release = server.hold()
  for (const exam of ['E1', 'E2', 'E3']) tap(exam)
  press('Next')
  await act(() => server.settled())
  const now = Date.now()
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now + 30_000)
  await act(() => release('post-common-idp', 'none'))
  await screen.findByText('3 answers couldn’t be saved. Please try again.')
  for (const exam of ['E1', 'E2', 'E3']) expect(choice(exam)).not.toBeChecked()

  clock.mockRestore()

  // Later taps are sent again.
  tap('E2')
  await act(() => release('post-common-idp'))
  await act(() => server.settled())
  expect(choice('E2')).toBeChecked()
  expect(posts('post-common-idp').map(({exams}) => exams)).toEqual([['1'], ['2']])
})

test('Next waits for pending taps, checks the server’s state, and keeps the step if that fails to load', async () => {
  const steps = [step('exams', 'E1'), step('locations', 'L1')]
  backend['get-idp'] = record(steps)
  let saved: (answer: ServerAnswer) => void = () => {}
  backend['post-common-idp'] = () => new Promise(answer => (saved = answer))
  open(CollegeIdpHandler)
  await heading('Exam preferences')
  tap('E1')
  const next = screen.getByRole('button', {name: 'Next'})
  fireEvent.press(next)
  fireEvent.press(next)
  await act(() => server.settled())
  const reads = () => server.requests.filter(({method}) => method === 'GET').length
  expect(reads()).toBe(1)

  // The server accepted the tap, but its reloaded state doesn't contain it.
  act(() => saved({}))
  await screen.findByText(NOTHING_CHOSEN)
  expect(reads()).toBe(2)
  expect(choice('E1')).not.toBeChecked()

  backend['get-idp'] = 'none'
  press('Next')
  await screen.findByText(LOST)
  await heading('Exam preferences')
  backend['get-idp'] = record([step('exams', 'E1+'), steps[1]])
  press('Next')
  await heading('Location Preferences')
})

test('a questionnaire is left only after a successful submit', async () => {
  backend['get-idp'] = record([step('exams', 'E1+'), step('locations', 'L1+')])
  backend['post-common-idp'] = {status: 500}
  open(CollegeIdpHandler)
  // It submits when it opens, so there is no step to show.
  await screen.findByText('Something went wrong')
  backend['post-common-idp'] = {status: 204}
  press('Try again')
  await screen.findByText('Home')
  expect(posts('post-common-idp')).toEqual(
    Array(2).fill({entity: 'submit', idp_type: 'college_idp', admission_preference_status: 2, uid: 7}),
  )
})

test('analytics get the offered and chosen colleges once, also if the submit is retried', async () => {
  const college = (id: number, selected: boolean) => ({id, name: `C${id}`, form_id: 50 + id, selected})
  const steps = (online: string) => [
    {entity: 'colleges_pan', selected: true, value: [college(1, true), college(2, false)]},
    {entity: 'colleges_non_pan', selected: true, value: [college(3, true)]},
    step('online_college_preference', online),
    step('online_colleges', 'O5'),
  ]
  backend['get-idp'] = record(steps('Yes1 No2'), {idp_type: 'mba_idp'})
  open(MbaIdpHandler)
  await heading('Online degree college preferences')
  backend['get-idp'] = record(steps('Yes1 No2+'), {idp_type: 'mba_idp'})
  backend['post-common-idp'] = {status: 500}
  press('Submit')
  await screen.findByText(LOST)
  backend['post-common-idp'] = {}
  press('Submit')
  await screen.findByText('Home')

  const link = (query: string) =>
    expect.stringMatching(new RegExp(`/api/ad-emailer-activity-tallimo\\?uid=7${query}&encryption=1$`))
  const item = {Category: 'College', selected: 1}
  expect(posts('push-clever-tap-data')).toEqual([
    {
      uid: 7,
      event_name: 'Charged',
      event_data: {
        idp_type: 'idp',
        Items: [
          {...item, Id: 1, name: 'C1', application_link: link('&clg_id=1')},
          {...item, Id: 2, name: 'C2', application_link: link('&clg_id=2'), selected: 0},
          {...item, Id: 3, name: 'C3', application_link: link('&form_id=53&clg_id=3')},
        ],
      },
    },
  ])
})

test('institutes load for the latest mode, and can be retried', async () => {
  Object.assign(
    backend,
    medicine({degree: {degree: 1, selected: true}, mode: {coaching_mode: options('M1 M2')}, coaching: {}}),
  )
  backend['GET coaching'] = {status: 500}
  open(MedicalIdpHandler)
  await heading('Coaching preferences')
  tap('M1')
  tap('M2')
  await act(() => server.settled())
  screen.getByText('We couldn’t load the options.')
  const asked = server.requests.filter(({method, address}) => method === 'GET' && /coaching\?/.test(address))
  expect(asked.map(({address}) => new URL(address).searchParams.get('mode'))).toEqual(['2'])
  expect(posts('coaching?').map(({mode}) => mode)).toEqual([1, 2])

  backend['GET coaching'] = {body: {data: {coaching: options('I1 I2')}}}
  backend['coaching-location'] = {body: {data: {value: options('P1')}}}
  press('Try again')
  await act(() => server.settled())
  tap('I1')
  await act(() => server.settled())
  choice('P1')
  // The institutes of another mode may include the one that was chosen.
  tap('M1')
  await act(() => server.settled())
  tap('I1')
  await act(() => server.settled())
  choice('P1')
  // The location is required while any institute is chosen.
  tap('I2')
  tap('I1')
  await act(() => server.settled())
  press('Next')
  await screen.findByText('*Select at least 1 coaching location to proceed')
  tap('I2')
  await act(() => server.settled())
  expect(screen.queryByRole('checkbox', {name: 'P1'})).toBeNull()
})

test('a list that fails to load doesn’t affect the others, and can be retried', async () => {
  const answers = medicine({
    degree: {degree: 2, selected: true},
    exam: {exams: options('E1 E2')},
    'other-specialization': {branches: options('B1 B2')},
  })
  Object.assign(backend, answers, {exam: {status: 500}, 'preffered-location': {status: 500}})
  open(MedicalIdpHandler)
  await heading('Exam preferences')
  press('Next')
  await screen.findByText(NOTHING_CHOSEN)
  Object.assign(backend, answers)
  press('Try again')
  await act(() => server.settled())
  tap('E2')
  press('Next')
  await heading('Specialization preferences')
  tap('B1')
  press('Next')
  await heading('Location preferences')
  Object.assign(backend, {'POST preffered-location': {}, college: {status: 500}})
  tap('Only my Home state')
  await act(() => server.settled())
  press('Next')
  await heading('College Preference')
  // A retry that fails must not send the form.
  press('Try again')
  press('Submit')
  await screen.findByRole('button', {name: 'Try again'})
  expect(posts('submit')).toEqual([])
  press('Submit')
  await screen.findByText('Home')
})

test('a student can go on without institutes that fail to load', async () => {
  Object.assign(
    backend,
    medicine({degree: {degree: 1, selected: true}, mode: {coaching_mode: options('M1')}}),
  )
  backend['GET coaching'] = {status: 500}
  open(MedicalIdpHandler)
  await heading('Coaching preferences')
  // "Next" waits for the list. The student has to see that it has failed.
  tap('M1')
  press('Next')
  await screen.findAllByRole('button', {name: 'Try again'})
  await heading('Coaching preferences')
  press('Next')
  await heading('Counseling Services by Quillora')
})

test('if the first answer fails, no dependent questions load', async () => {
  Object.assign(
    backend,
    medicine({degree: {degree: 1, selected: true}, mode: {coaching_mode: options('M1')}}),
  )
  backend['POST coaching'] = {status: 500}
  open(MedicalIdpHandler)
  await heading('Coaching preferences')
  tap('M1')
  await screen.findByText('“M1” couldn’t be saved. Please try again.')
  await act(() => server.settled())
  expect(screen.queryByText('We couldn’t load the options.')).toBeNull()
  expect(
    server.requests.filter(({method, address}) => method === 'GET' && /coaching\?/.test(address)),
  ).toEqual([])
})

test('the last questions of the school questionnaire are found by index, whatever their names', async () => {
  const last = ['exam', 'courses', 'careers', 'coaching'].map((entity, place) => step(entity, `O${place}`))
  backend['get-idp'] = record([step('exam', 'E1+'), ...last])
  open(SchoolIdpHandler)
  await heading('Study abroad & scholarships')
  for (const option of ['O0', 'O1']) tap(option)
  await act(() => server.settled())
  expect(posts('school-idp-post')).toEqual([
    expect.objectContaining({scholarship: ['0']}),
    expect.objectContaining({study_abroad_interested: 1}),
  ])
})

test('years are saved together with months, and 0 is a valid answer', async () => {
  const work = (isAnswered: boolean) =>
    certificates([
      step('goal', 'G0 G1+'),
      step('degree', 'D1'),
      step('category', 'C1+'),
      step('interests', 'I1+'),
      step('years', 'Y0 Y1', {selected: isAnswered}),
      step('months', 'M0 M1', {selected: isAnswered}),
      step('graduation', 'B1+'),
    ])
  backend['get-idp'] = work(false)
  open(CertificationIdpHandler)
  await heading('Previous Education and Work Experience')
  const pick = async (field: string, option: string) => {
    press(field)
    fireEvent.press(await screen.findByRole('radio', {name: option}))
  }
  await pick('Search Years', 'Y0')
  press('Next')
  await screen.findByText('*Select the months of your work experience to proceed')
  screen.getByRole('button', {name: 'Search Years: Y0'})
  expect(posts('common-idp-post')).toEqual([])
  await pick('Search Month', 'M0')
  await waitFor(() =>
    expect(posts('common-idp-post')).toEqual([
      {idp_type: 'certification_idp', idp_form_id: 4, uid: 7, month: 0, year: 0},
    ]),
  )

  // Without recommended courses, none is required.
  backend['get-idp'] = work(true)
  press('Next')
  await heading('Top courses recommended for you')
  press('Submit')
  await screen.findByText('Home')
  expect(posts('common-idp-post').at(-1)).toMatchObject({admission_preference_status: 2, courses: []})
})

test('only the last valid score is saved, before the submit', async () => {
  const exam = {id: 1, name: 'GLEPT', score_range: '0-120', score_range_value: {min_score: 0, max_score: 120}}
  const read = (selected: boolean) =>
    record([
      step('a', 'A1+'),
      step('b', 'B1+'),
      {entity: 'exams', selected, value: {english_exam: [{...exam, selected}], apptitude_exam: null}},
    ])
  backend['get-idp'] = read(false)
  open(StudyAbroadIdpHandler)
  await heading('Exams given or preferred')
  tap('GLEPT')
  tap('GLEPT: exam given')
  const score = screen.getByLabelText('Score in GLEPT')
  for (const typed of ['1', '10', '1000']) fireEvent.changeText(score, typed)
  screen.getByText('Range must be between 0 and 120')
  // Half of a decimal is no error.
  fireEvent.changeText(score, '10.')
  expect(screen.queryByText('Range must be between 0 and 120')).toBeNull()
  for (const typed of ['100', '10', '105']) fireEvent.changeText(score, typed)

  backend['get-idp'] = read(true)
  press('Submit')
  await screen.findByText('Home')
  expect(posts('study-abroad-post').slice(1)).toEqual([
    {uid: 7, entity: 'study_abroad_exam_score', exam_id: 1, score: '105'},
    {entity: 'submit', admission_preference_status: 2, uid: 7},
  ])
})

test('only chosen exams have a score field, and a score that the server refuses is discarded on leaving', async () => {
  const exam = {name: 'GLEPT', score_range: true, score_range_value: {min_score: 0, max_score: 120}}
  const idp = [
    step('country', 'C1'),
    step('b', 'B1+'),
    {entity: 'exams', selected: true, value: {english_exam: [{...exam, id: 1, selected: true}]}},
  ]
  backend['get-idp'] = record(idp)
  open(StudyAbroadIdpHandler)
  await heading('Top Countries for studying abroad')
  tap('C1')
  backend['get-idp'] = record([step('country', 'C1+'), ...idp.slice(1)])
  press('Next')
  await heading('Budget for your education')
  press('Next')
  await heading('Exams given or preferred')
  expect(screen.queryByText('Exam Name')).toBeNull()

  tap('GLEPT')
  tap('GLEPT')
  tap('GLEPT: exam given')
  fireEvent.changeText(screen.getByLabelText('Score in GLEPT'), '100')
  backend['study-abroad-post'] = ({body}) => ((body as {score?: string}).score ? {status: 400} : {})
  press('Submit')
  await screen.findByText('Your score couldn’t be saved. Please try again.')
  expect(screen.getByLabelText('Score in GLEPT')).toHaveDisplayValue('100')
  screen.unmount()

  open(StudyAbroadIdpHandler)
  await heading('Exams given or preferred')
  press('Submit')
  await screen.findByText('Home')
})

test('interests are posted in the order of the taps where the server expects priorities', async () => {
  backend['get-idp'] = certificates([
    step('goal', 'G0 G1 G2+'),
    step('degree', 'D1+'),
    step('category', 'C1+'),
    step('interests', 'I1 I2 I3'),
  ])
  open(CertificationIdpHandler)
  await heading('Interest preferences')
  tap('I3')
  tap('I1')
  await act(() => server.settled())
  expect(posts('common-idp-post').map(({branches}) => branches)).toEqual([[3], [3, 1]])
})

test('colleges of the home state are required if they follow the exams directly', async () => {
  const exams = step('exams', 'E1+')
  const none = {...step('colleges_pan', 'C1'), value: []}
  backend['get-idp'] = record([exams, none, step('users_state_colleges', 'S1')], {user_location_form: true})
  open(CollegeIdpHandler)
  await heading('College preferences')
  press('Submit')
  await screen.findByText(NOTHING_CHOSEN)
  expect(posts('post-common-idp')).toEqual([])
})

test('flags count whatever their value, except for "0"', async () => {
  const exams = {...step('exams', 'E1'), selected: 2}
  const [chosen, other] = options('S1 S2')
  const colleges = {
    ...step('users_state_colleges', ''),
    selected: '0',
    value: [
      {...chosen, selected: 2},
      {...other, selected: '0'},
    ],
  }
  backend['get-idp'] = record([exams, colleges], {user_location_form: 'Maharashtra'})
  open(CollegeIdpHandler)
  await heading('College preferences')
  expect(choice('S1')).toBeChecked()
  expect(choice('S2')).not.toBeChecked()
  backend['get-idp'] = record([exams, {...colleges, selected: 2}], {user_location_form: 'Maharashtra'})
  press('Submit')
  await screen.findByText('Home')
})

test('the error names the unanswered question of two, until it is answered', async () => {
  const steps = (loan: string, passport: string) => {
    const others = ['a', 'b', 'c', 'd', 'e', 'f'].map(name => step(name, 'O1+'))
    return record([...others, step('loan', loan), step('passport', passport), step('budget', 'B1+')])
  }
  backend['get-idp'] = steps('L1', 'P1')
  open(StudyAbroadIdpHandler)
  await heading('Loan requirements')
  press('Submit')
  await screen.findByText('*Select an answer about a loan to proceed')
  tap('L1')
  expect(screen.queryByText(/to proceed$/)).toBeNull()
  backend['get-idp'] = steps('L1+', 'P1')
  press('Submit')
  await screen.findByText('*Select an answer about your passport to proceed')
  tap('L1')
  screen.getByText('*Select an answer about your passport to proceed')
  tap('P1')
  expect(screen.queryByText(/to proceed$/)).toBeNull()
})

/* ---- Malformed answers ---- */

const HANDLERS = {
  CollegeIdpHandler,
  MbaIdpHandler,
  SchoolIdpHandler,
  StudyAbroadIdpHandler,
  MedicalIdpHandler,
  CertificationIdpHandler,
}
const oddSteps = [
  null,
  7,
  {},
  {entity: 5, question: {}, value: null},
  {value: {english_exam: 'none'}},
].concat(
  [null, undefined, 1, 'one', {}, [null, {}, {id: null}, {id: 1, name: null, logo: 4, selected: 'yes'}]].map(
    value => ({entity: 'exams', question: null, value, selected: 0}) as never,
  ),
)
const ODD = [
  null,
  '',
  [],
  {},
  {idp: null},
  {idp: []},
  {idp: oddSteps},
  {idp: oddSteps.toReversed(), degree: '3'},
]

test.each(Object.entries(HANDLERS))('%s never shows an empty page', async (_, Handler) => {
  for (const body of ODD) {
    server.answer = {
      body: body && !Array.isArray(body) && typeof body === 'object' ? {...body, data: body} : body,
    }
    open(Handler)
    await waitFor(() =>
      expect(
        screen.queryByText('Home') ??
          screen.queryByRole('button', {name: 'Try again'}) ??
          screen.queryByRole('button', {name: 'Next'}) ??
          screen.queryByRole('button', {name: 'Submit'}),
      ).toBeTruthy(),
    )
    screen.unmount()
  }
})

/* ---- The first step ---- */

const certificates = (idp: object[]) => ({body: {idp_type: 'certification_idp', idp_form_id: 4, idp}})
const medicine = (answers: Record<string, object>) =>
  Object.fromEntries(Object.entries(answers).map(([path, data]) => [path, {body: {data}}]))
const DONE = {selected: true}

test.each<[string, ComponentType, typeof backend, opens: string]>([
  [
    'the first unanswered step',
    CollegeIdpHandler,
    {'get-idp': record([step('exams', 'E1+'), step('colleges_pan', 'C1+'), step('locations', 'L1')])},
    'Location Preferences',
  ],
  [
    'no step without options, and no unknown one',
    MbaIdpHandler,
    {
      'get-idp': record([
        {...step('exams', 'E1'), value: []},
        step('horoscope', 'H1'),
        step('locations', 'L1'),
      ]),
    },
    'Location Preferences',
  ],
  [
    'the step on online colleges, if their question has no answer',
    MbaIdpHandler,
    {
      'get-idp': record([
        step('exams', 'E1+'),
        step('online_college_preference', 'Y1 N2+'),
        step('online_colleges', 'O1 O2'),
      ]),
    },
    'Online degree college preferences',
  ],
  [
    'an unanswered step, even if later ones are answered',
    StudyAbroadIdpHandler,
    {
      'get-idp': record([
        step('a', 'A1+'),
        step('b', 'B1'),
        null,
        step('d', 'D1+'),
        null,
        null,
        step('g', 'G1+'),
      ]),
    },
    'Budget for your education',
  ],
  [
    'the last questions of the school questionnaire, found by index',
    SchoolIdpHandler,
    {
      'get-idp': record([
        step('exam', 'E1+'),
        step('w', 'W1+'),
        step('x', 'X1+'),
        step('y', 'Y1'),
        step('z', 'Z1+'),
      ]),
    },
    'Quillora services preferences',
  ],
  [
    'counselling, even if the location is answered',
    MedicalIdpHandler,
    medicine({
      'get-idp': {idp_form_id: 4},
      degree: {degree: 1, ...DONE},
      mode: {coaching_mode: options('M1+'), ...DONE},
      'preffered-location': DONE,
      'other-specialization': {branches: options('B1')},
    }),
    'Counseling Services by Quillora',
  ],
  [
    'the work experience, if the interests are answered',
    CertificationIdpHandler,
    {
      'get-idp': certificates([
        {...step('goal', 'G0+ G1 G2')},
        step('degree', 'D1+'),
        step('category', 'C1'),
        step('interests', 'I1+'),
        step('years', 'Y0'),
        step('months', 'M0+'),
        step('graduation', 'G1+'),
      ]),
    },
    'Previous Education and Work Experience',
  ],
])('a questionnaire opens with %s', async (_, Handler, answers, expected) => {
  Object.assign(backend, answers)
  open(Handler)
  await heading(expected)
})
