/*
 * Drives the college card, the exam card and the featured colleges through `TestApp`, and checks
 * the text on the screen, the mocked navigation and the recorded requests. Before each test the
 * prepared answers are emptied and a user is saved, so a test sets only the paths it cares about.
 * `show` renders and hands back a way to rerender, while `later` holds an answer open so that a
 * test can look at the screen between a request and its result.
 */
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {UserAuthService} from '#/core/loginStore'
import {BASE_URL} from '#/core/serviceUrls'
import {navToScreen} from '#/navigation/navToScreen'
import {TestApp} from '#/navigation/TestApp'
import type {Campaign} from '#/services/BaseCommonService'
import type {Exam} from '#/services/Exam'
import {type Answer, recordingServer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {useFeaturedColleges} from '../useFeaturedColleges'
import {CollegeCardView} from './CollegeCardView'
import {ExamCard} from './ExamCard'
import {FeaturedCollegeBlock} from './FeaturedCollegeBlock'
import type {CollegeTuple} from './records'

// Replaced by a mock, so nothing navigates and `opened` can read what the last call was given.
jest.mock('#/navigation/navToScreen')
const server = recordingServer()
/**
 * Later expectations rest on these values: 7 returns as `user_id` in the mailer's address, and
 * stream 14 with the year 2027 is what `campaign` looks for.
 */
const user = {
  id: 7,
  name: 'Asha',
  education_level: {id: 13},
  target_year: 2027,
  user_interests: {indian_colleges: [{stream_id: 14}]},
}

/** What the backend answers, by the last part of the path; it says yes to everything else. */
let backend: Record<string, Answer | Promise<Answer>>
/**
 * The query is not part of `pathname`, so "/a/download-brochure-mailer?college_id=5" gives
 * "download-brochure-mailer".
 */
const lastPart = (address: string) => new URL(address).pathname.split('/').pop() ?? ''
const sent = (path: string) => server.requests.filter(({address}) => lastPart(address) === path)

beforeEach(async () => {
  backend = {}
  // Looks into `backend` at the time of each request, so a test can change an answer halfway, for
  // instance before a retry.
  server.answer = ({address}) => backend[lastPart(address)] ?? {}
  await UserAuthService.saveUserDetails(user)
})

/** Answers how to show something else in its place. */
function show(content: ReactNode) {
  // Made once for each `show`, so what is rendered through the returned function shares the store
  // and whatever it has loaded.
  const store = createAppStore()
  const page = (content: ReactNode) => <TestApp store={store}>{content}</TestApp>
  const {rerender} = render(page(content))
  return (next: ReactNode) => rerender(page(next))
}
/** Where several buttons have the name, `which` counts from the end if it is negative. */
function press(name: string | RegExp, which = 0) {
  // `getAllByRole` throws by itself when nothing matches; the check below catches a `which` beyond
  // the matches. With -1 the last one is pressed.
  const button = screen.getAllByRole('button', {name}).at(which)
  if (!button) throw new Error(`There are fewer buttons named ${name}`)
  fireEvent.press(button)
}
const follow = (name: string | RegExp) => fireEvent.press(screen.getByRole('link', {name}))
/**
 * The fourth argument of `navToScreen`, which holds the nested screen and its params.
 */
const opened = () => jest.mocked(navToScreen).mock.lastCall?.[3]

/** Lets the test say when and how something ends. */
function later<Result>() {
  // A placeholder for the type checker: a promise runs its executor at once, so `end` is the real
  // `resolve` before `later` returns.
  let end: (result: Result) => void = () => {}
  const promise = new Promise<Result>(resolve => {
    end = resolve
  })
  // `act` lets React work through the updates that follow the answer before the test goes on.
  return {promise, end: (result: Result) => act(async () => end(result))}
}

describe('a college card', () => {
  const exam = (name: string) => ({
    exam_short_name: name,
    exam_name: `${name} in full`,
    exam_slug: `/exams/${name}`,
  })
  const college: CollegeTuple = {
    college_id: 5,
    displayName: 'Kaveri Institute',
    city: 'Mysuru',
    state: 'Karnataka',
    college_image: ['/1.jpg', '/2.jpg'],
    overview_url: 'colleges/kaveri',
    exams: ['JEE Advanced', 'KCET', 'COMEDK'].map(exam),
    degree_count: 1,
    course_count: 12,
  }
  const card = (college: CollegeTuple) => (
    <CollegeCardView college={college} pageType="indianCollegeListing" isSaved={false} onSave={() => {}} />
  )

  test('says what is known, and nothing of what is not', () => {
    const showNext = show(card(college))
    // Three exams, of which two are named, leave "+1 more", and only the first name has a comma.
    // One degree is in the singular, 12 courses in the plural.
    for (const text of [
      'Kaveri Institute',
      'Mysuru, Karnataka',
      'JEE Advanced,',
      'KCET',
      '+1 more',
      '1 degree',
      '12 courses',
    ])
      expect(screen.getByText(text)).toBeTruthy()
    expect(screen.queryByText('Image not available')).toBeNull()

    // Null stands for what isn't known, and the other fields are left out altogether; neither may
    // show up as text.
    const bare = {college_id: 6, displayName: null, degree_count: null, exams: null}
    showNext(card(bare))
    expect(screen.queryByText('Exams')).toBeNull()
    // Empty strings are the other kind of gap: no picture to show, and an exam whose short name
    // gives way to the full one.
    showNext(card({...bare, college_image: '', exams: [{...exam('NEET'), exam_short_name: ''}]}))
    for (const text of ['College', 'NEET in full', 'Image not available'])
      expect(screen.getByText(text)).toBeTruthy()
    // Would catch a leaked "undefined" or "null", a degree line without a count, and a "more" link
    // although there is just one exam.
    expect(screen.queryByText(/more$|degree|undefined|null/i)).toBeNull()
  })

  test('leads to the page of the college and of its exams', () => {
    show(card(college))
    follow('Kaveri Institute')
    const page = `${BASE_URL}/colleges/kaveri`
    expect(opened()).toEqual({screen: 'CollegeDetailWebViewScreen', params: {url: page, college_id: 5}})
    follow('+1 more')
    // The link to the other exams leads to the same college page, with "#exams" added.
    expect(opened()).toMatchObject({params: {url: `${page}#exams`}})
    // An exam's slug is passed on as it stands, without `BASE_URL` in front.
    follow('KCET')
    expect(opened()).toEqual({
      screen: 'ExamDetailWebViewScreen',
      params: {url: '/exams/KCET', page_source: 'CollegeListing'},
    })
  })

  describe('its brochure', () => {
    const courses = (...names: string[]) => {
      // The ids are positions, so "Civil Engineering" as the second name gets 1, which the
      // mailer's address must then carry as `course_id`.
      const options = names.map((course_name, id) => ({id, course_name}))
      // The null entry and the group full of nulls come before the real one, so each loaded list
      // also has gaps to get past.
      return {body: {data: [null, {label: null, options: [null]}, {label: 'B.Tech', options}]}}
    }
    const send = () => press('Download brochure', -1)

    test('is mailed for the chosen course', async () => {
      backend['download-brochure-list'] = courses('Physics', 'Civil Engineering')
      backend['download-brochure-mailer'] = {status: 500}
      show(card(college))
      press('Download brochure: Kaveri Institute')
      // Typed in capitals, after which "Civil Engineering" must still be on offer.
      fireEvent.changeText(await screen.findByPlaceholderText(/course/), 'CIVIL')
      fireEvent.press(screen.getByRole('radio', {name: 'Civil Engineering'}))

      send()
      await screen.findByText('Something went wrong. Please try again.')
      expect(screen.queryByText(/^Brochure Downloaded/)).toBeNull()

      // Only the answer changes. The second `send` follows without choosing a course again, so the
      // choice has to survive the failure.
      backend['download-brochure-mailer'] = {}
      send()
      await screen.findByText('Brochure Downloaded and sent to the registered Email ID')
      // Index 1 is the retry, as the failed request was recorded first.
      expect(new URL(sent('download-brochure-mailer')[1]?.address ?? '').search).toBe(
        '?college_id=5&course_id=1&user_id=7',
      )
      // Expected twice, once for each press, although the first mail failed. The spellings here
      // and in the path are compared as they stand, so they must change together with the sending
      // code.
      const asked = {action: 'download-brochure', college_course_id: 1, brochure_types: 'Offcial/Qlr'}
      expect(sent('donwload-enquire-cta-update')).toMatchObject([{body: asked}, {body: asked}])
    })

    test('that fails is told of, also once its sheet is closed', async () => {
      // Held open so that the sheet can be closed between the request and its failure.
      const slow = later<Answer>()
      backend['download-brochure-list'] = courses('Physics')
      backend['download-brochure-mailer'] = slow.promise
      show(card(college))
      press('Download brochure: Kaveri Institute')
      fireEvent.press(await screen.findByRole('radio', {name: 'Physics'}))
      send()
      // The request must be out before the sheet is closed, or there might be nothing left to
      // fail.
      await waitFor(() => expect(sent('download-brochure-mailer')).toHaveLength(1))
      press('Close')
      await slow.end({status: 500})
      await screen.findByText('The brochure wasn’t sent. Something went wrong. Please try again.')
    })

    test('has courses that can be asked for again when they were lost', async () => {
      backend['download-brochure-list'] = 'none'
      show(card(college))
      press('Download brochure: Kaveri Institute')
      await screen.findByText('Something went wrong')
      // Replaced before "Try again" is pressed, so the radio can only come from a second request.
      backend['download-brochure-list'] = courses('Botany')
      press('Try again')
      await screen.findByRole('radio', {name: 'Botany'})
    })
  })
})

describe('an exam card', () => {
  const exam: Exam = {
    exam_id: 3,
    exam_name: 'Joint Entrance Examination',
    short_name: 'JEE',
    url: '/exams/jee',
    event_type: 'exam',
    mode: [
      {mode_type: 'exam', mode_value: 'Online'},
      {mode_type: 'counselling', mode_value: 'Offline'},
      {mode_type: 'result', mode_value: 'Online'},
    ],
    examination_type: [],
    seat: 0,
    college_count: 40,
  }
  const order = (id: number, value: string) => ({id, value, label: value, is_selected: true})
  const card = (exam: Exam, more: Partial<Parameters<typeof ExamCard>[0]> = {}) => (
    <ExamCard exam={exam} isSaved={false} onSave={() => {}} onOpen={() => {}} {...more} />
  )

  test('shows the facts it has', () => {
    // Two of the three modes are "Online", but the expected text names it once.
    const showNext = show(card(exam, {sorting: order(1, 'popularity')}))
    expect(screen.getByText('Online/Offline')).toBeTruthy()
    expect(screen.getByText('40')).toBeTruthy()
    // The empty list and the seat count of 0 may not appear as facts, nor may the facts whose
    // fields are left out. The pattern matches whole labels only.
    expect(screen.queryByText(/^(Type|Seats|Frequency|Conducting Body)$/)).toBeNull()
    // With this order the mode of the counselling entry is expected alone.
    showNext(card(exam, {sorting: order(2, 'counselling dates')}))
    expect(screen.getByText('Offline')).toBeTruthy()
    // Neither a missing order nor an empty one together with an empty `event_type` may bring up a
    // mode.
    for (const withoutMode of [card(exam), card({...exam, event_type: ''}, {sorting: order(1, '')})]) {
      showNext(withoutMode)
      expect(screen.queryByText('Mode')).toBeNull()
    }
    showNext(card({...exam, exam_name: null} as never))
    expect(screen.getByRole('link', {name: 'JEE'})).toBeTruthy()
  })

  test.each([
    [{}, 'Brochure Downloaded and sent to the registered Email ID'],
    ['none', 'Something went wrong'],
  ] as [Answer, string][])('its brochure answered by %j says: %s', async (answer, text) => {
    // Set before the press, since the mail is asked for as soon as the button is pressed.
    backend['download-brochure'] = answer
    show(card(exam))
    press('Download brochure: JEE - Joint Entrance Examination')
    await screen.findByText(text)
  })
})

/**
 * Joins the hook that loads the campaigns with the block that shows them, so one test covers the
 * way from the request to the button.
 */
const Featured = () => <FeaturedCollegeBlock {...useFeaturedColleges('data', {uid: 7})} />

describe('featured colleges', () => {
  // Its one level asks for stream 14 and 2027, just like the saved user's own data.
  const campaign: Campaign = {
    campaign_id: 1,
    form_name: 'Kaveri',
    btn_text: 'Apply',
    stream_level: [{level: 1, target_year: 2027, stream: 14, form_id: 9}],
  }

  test('applications show as sent once they have arrived, and never go out twice', async () => {
    // An empty `stream_level` is expected to accept anybody, whereas a later test expects
    // undefined to accept nobody.
    const forAnybody = {campaign_id: 2, form_name: 'Ganga', btn_text: 'APPLY', stream_level: []}
    backend['user-dashboard-featured-college'] = {body: {data: [campaign, forAnybody]}}
    const showNext = show(<Featured />)

    // This first application fails, but it stays in the record and counts towards the three below.
    backend['tallimo-leads'] = {status: 500}
    await screen.findByText('Kaveri')
    press('Apply: Kaveri')
    await screen.findByText('Your application could not be sent. Please try again.')

    const slow = later<Answer>()
    backend['tallimo-leads'] = slow.promise
    press('Apply: Kaveri')
    press('APPLY: Ganga')
    // One failed request and two new ones. Both new ones wait for the same promise, so a single
    // `end` answers them together.
    await waitFor(() => expect(sent('tallimo-leads')).toHaveLength(3))
    // While the answers are open, nothing may claim that an application has arrived.
    expect(screen.queryByText('Applied')).toBeNull()
    await slow.end({status: 201})
    await waitFor(() => expect(screen.getAllByText('Applied')).toHaveLength(2))

    // Cards come and go while a list scrolls.
    showNext(null)
    showNext(<Featured />)
    await screen.findByText('Kaveri')
    // The buttons are still there under their new name after the remount, and pressing them must
    // send nothing.
    press('Applied: Kaveri')
    press('Applied: Ganga')
    // Gives a fourth request its chance to turn up before the count is checked.
    await act(() => server.settled())
    expect(sent('tallimo-leads')).toHaveLength(3)
  })

  test.each([
    [
      'other students',
      [{level: 1, target_year: 2027, stream: 3, form_id: 9}],
      'This college is looking for students of other streams.',
    ],
    ['nobody', undefined, "This college isn't taking applications right now."],
  ])('a college that looks for %s says so, and is told nothing', async (_, stream_level, text) => {
    // Rendered without the hook, so no list is loaded and an empty record means that the press
    // itself sent nothing.
    show(<FeaturedCollegeBlock campaigns={[{...campaign, stream_level}]} />)
    press('Apply: Kaveri')
    await screen.findByText(text)
    expect(server.requests).toEqual([])
  })

  test.each([
    ['https://kaveri.example.com/apply', 1],
    ['javascript:alert(1)', 0],
    ['intent://scan', 0],
  ])('an outside page at %s opens %s times', (url, times) => {
    // Replaced so that no window opens during the test; only the number of calls matters.
    const open = jest.spyOn(globalThis, 'open').mockReturnValue(null)
    show(<FeaturedCollegeBlock campaigns={[{...campaign, external: true, url}]} />)
    press('Apply: Kaveri')
    expect(open).toHaveBeenCalledTimes(times)
    // Ties the two outcomes together: an opened page comes without the notice (1 - 1 = 0), a
    // refused one with exactly one (1 - 0 = 1).
    expect(screen.queryAllByText(/isn't taking applications/)).toHaveLength(1 - times)
    expect(server.requests).toEqual([])
    open.mockRestore()
  })
})
