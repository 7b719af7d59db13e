import {act, fireEvent, render, screen, within} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {UserAuthService} from '#/core/loginStore'
import {navToScreen} from '#/navigation/navToScreen'
import {OnlyScreen, TestApp} from '#/navigation/TestApp'
import {recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {createDiscoverPage} from '../load/discoverPage'
import {ANSWERS, backend} from '../testBackend'
import {DiscoverContext} from '../useDiscover'
import {DashboardActivityBlock} from './DashboardActivityBlock'
import {MyActivity} from './MyActivity'

jest.mock('#/navigation/navToScreen')
const server = recordingServer()
beforeEach(() => UserAuthService.saveUserDetails({id: 7}))

const SAVED = 'user/shortlisted/detail'
const POST = '1/dashboard/user/entity/shortlist'
const college = (id: number) => ({
  id,
  name: `College ${id}`,
  location: 'Pune,Maharashtra',
  images: ['/1.jpg'],
  rating: '4.2',
  rank_qlr: 'A',
  degrees_count: 3,
  course_count: 4,
  exams: [{exam_short_name: 'JEE', exam_name: 'Joint Entrance', exam_slug: '/exams/jee'}],
  year_of_establishment: 1990,
  url: 'colleges/1',
  ownership: 'Private',
})
const exam = {
  exam_id: 3,
  exam_name: 'Entrance Test',
  short_name: 'ET',
  url: '/exams/et',
  logo: '/1.jpg',
  start_date: '2026-01-05',
  mode: 'Online',
  freq_of_conduct: 'Yearly',
  exam_conducting_body: 'The board',
  examination_type: [{name: 'National'}],
}
const book = {id: 4, title: 'A first course', image_url: '/1.jpg', pdf_url: '/1.pdf', ebook_url: '/b'}
const article = {
  id: 5,
  title: 'How to choose',
  image: '/1.jpg',
  url: '/a',
  author_name: 'Asha',
  updated: 'Today',
}
const record = {
  shortlisted_indian_colleges: [college(1), college(2)],
  shortlisted_abroad_colleges: [college(6)],
  shortlisted_exams: [exam],
  shortlisted_ebook: [book],
  shortlisted_articles: [article],
}

const show = (page: ReactNode) =>
  render(
    <TestApp>
      <OnlyScreen component={() => page} />
    </TestApp>,
  )
const openMyActivity = (selectedTab?: string) =>
  show(<MyActivity {...({route: {params: {selectedTab}}} as unknown as Parameters<typeof MyActivity>[0])} />)
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}))
const chips = () => screen.getAllByRole('tab').map(tab => within(tab).getByText(/./).props.children)

test('removed items stay removed, also when a stale list arrives later, until they are saved again', async () => {
  const posts: {entity_id: string}[] = []
  let colleges = [college(1), college(2)]
  let arrive = () => {}
  const late = new Promise<void>(resolve => {
    arrive = resolve
  })
  server.answer = async ({method, address, body}) => {
    if (method === 'POST' && address.includes(POST)) {
      posts.push(body as {entity_id: string})
      colleges = colleges.filter(({id}) => `${id}` !== posts.at(-1)?.entity_id)
    }
    if (!address.includes(SAVED)) return {body: {data: {response_json: {}}}}
    const data = {...record, shortlisted_indian_colleges: colleges}
    if (posts.length === 1) await late
    return {body: {data}}
  }
  openMyActivity()
  await screen.findByText('College 1')
  press('Remove College 1 from shortlist')
  await act(server.settled)
  press('Remove College 2 from shortlist')
  await screen.findByText('College 6')
  arrive()
  await act(server.settled)

  expect(chips()).toEqual(['Colleges abroad', 'Exams', 'My Reads', 'Saved articles'])
  const removal = (entity_id: string) => ({
    user_id: '7',
    entity_type: 'indian_college',
    entity_id,
    status: '0',
  })
  expect(posts).toEqual([removal('1'), removal('2')])

  // On another device.
  colleges = [college(1)]
  press('Remove College 6 from shortlist')
  // The tab that shows stays.
  fireEvent.press(await screen.findByRole('tab', {name: 'Indian colleges', selected: false}))
  await screen.findByText('College 1')
})

test.each([
  ['Exams', 'Entrance'],
  ['My Reads', 'A first course'],
  ['Something else', 'College 1'],
])('opened with "%s", it shows "%s"', async (tab, thing) => {
  server.answer = {body: {data: record}}
  openMyActivity(tab)
  await screen.findByText(new RegExp(thing))
})

type Odd = null | number | object
/** Replaces all fields except the id, since records without one are skipped anyway. */
const malformed = (row: object, odd: Odd) =>
  Object.fromEntries(Object.keys(row).map(field => [field, /^(exam_)?id$/.test(field) ? 99 : odd]))

test.each<[string, Odd]>([
  ['null', null],
  ['a number', 7],
  ['an empty record', {}],
])('%s instead of any value doesn’t affect the other items', async (_, odd) => {
  const lists = Object.entries(record).map(([name, rows]) => [
    name,
    [odd, malformed(rows[0] ?? {}, odd), ...rows],
  ])
  server.answer = ({address}) => ({body: {data: address.includes(SAVED) ? Object.fromEntries(lists) : odd}})
  openMyActivity()
  for (const [tab, thing] of [
    ['Indian colleges', 'College 1'],
    ['Colleges abroad', 'College 6'],
    ['Exams', 'ET - Entrance Test'],
    ['My Reads', 'A first course'],
    ['Saved articles', 'How to choose'],
  ] as const) {
    fireEvent.press(await screen.findByRole('tab', {name: tab}))
    await screen.findByText(thing)
    expect(screen.queryByText(/null|undefined|NaN|\[object/)).toBeNull()
  }
})

async function openBlock(record: object) {
  const others = backend()
  const saved: ServerAnswer = {body: {data: record}}
  server.answer = request => (request.address.includes(SAVED) ? saved : others(request))
  const page = createDiscoverPage(createAppStore().dispatch)
  await page.rebuild(ANSWERS['user/detail/overview'].data.response_json)
  await server.settled()
  return show(
    <DiscoverContext value={page}>
      <DashboardActivityBlock />
    </DiscoverContext>,
  )
}

test('the home page shows five items of a kind, and "View All" if there are more', async () => {
  const collegesAbroad = (count: number) => ({
    shortlisted_abroad_colleges: Array.from({length: count}, (_, index) => college(index + 1)),
  })
  const viewAll = {name: 'View All: Viewed & Shortlisted by You'}
  const {unmount} = await openBlock(collegesAbroad(5))
  expect(screen.queryByRole('button', viewAll)).toBeNull()
  unmount()

  await openBlock(collegesAbroad(6))
  fireEvent.press(screen.getByRole('button', viewAll))
  expect(screen.queryByText('College 6')).toBeNull()
  expect(navToScreen).toHaveBeenCalledWith(expect.anything(), 'MY_ACTIVITY_STACK', 'navigate', {
    screen: 'MY_ACTIVITY_SCREEN',
    params: {selectedTab: 'Colleges abroad'},
  })
})

test('the home page also reloads after a removal without an answer, which may have arrived', async () => {
  await openBlock({shortlisted_exams: [exam]})
  server.answer = ({method}) => (method === 'POST' ? 'none' : {body: {data: {}}})
  press('Remove ET - Entrance Test from shortlist')
  await act(server.settled)
  expect(screen.queryByText('ET - Entrance Test')).toBeNull()
})

test('an exam on the home page shows its dates and its mode, if they are known', async () => {
  const dated = {...exam, end_date: '2026-01-07'}
  await openBlock({shortlisted_exams: [dated, {...dated, exam_id: 8, mode: null}]})
  screen.getByText('Jan 05 - Jan 07 | Online')
  screen.getByText('Jan 05 - Jan 07')
})
