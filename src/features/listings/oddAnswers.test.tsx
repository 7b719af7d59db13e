/*
 * Puts null, a number or an empty record in place of the fields of a server answer and checks that
 * the college and exam listings and the campaigns still show what is valid. A recording server
 * answers by address. Its lists of rows, campaigns, cities and states hold the odd value itself, a
 * record spoilt throughout and a whole record. The tests look for the whole record by its name,
 * and after each test no text may show a badly printed value.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import type {ComponentType} from 'react'
import {UserAuthService} from '#/core/loginStore'
import {OnlyScreen, TestApp} from '#/navigation/TestApp'
import {recordingServer} from '#/services/recordingServer'
import {CollegeListingScreen} from './CollegeListingScreen'
import {ExamListingScreen} from './ExamListingScreen'
import {FeaturedCollegeBlock} from './FeaturedCollegeBlock'
import {useFeaturedColleges} from './useFeaturedColleges'

const server = recordingServer()

/**
 * The valid records have the id 1 and their spoilt copies get 2, so that the two can't pass for
 * the same record.
 */
const option = {id: 1, label: 'Goa', value: 'Goa', is_selected: false, total_count: 3}
const college = {
  college_id: 1,
  displayName: 'Whole College',
  city: 'Mysuru',
  state: 'Karnataka',
  college_image: ['/1.jpg', '/2.jpg'],
  overview_url: 'colleges/whole',
  rating: '4.2',
  nirf_ranking: 3,
  rank_qlr: 'A',
  the_ranking: 3,
  qs_ranking: '4',
  ownership: 'Private',
  establishment_year: 1990,
  exams: [{exam_short_name: 'JEE', exam_name: 'Joint Entrance', exam_slug: '/exams/jee'}],
  degree_count: 3,
  course_count: 4,
}
const exam = {
  exam_id: 1,
  exam_name: 'Whole Exam',
  short_name: 'WX',
  logo: '/1.jpg',
  url: '/exams/wx',
  shortlisted: false,
  event_type: 'exam',
  mode: [{mode_type: 'exam', mode_value: 'Online'}],
  examination_type: [{name: 'National'}],
  frequency: 'Yearly',
  conducting_body: 'The board',
  college_count: 3,
  seat: 7,
}
const campaign = {
  campaign_id: 1,
  form_name: 'Whole Campaign',
  btn_text: 'Apply',
  caption: '',
  stream_level: [],
}

type Odd = null | number | object
/** Replaces all fields by the odd value, also in nested records. Keeps the id, without which a record is dropped. */
const spoilt = (record: object, odd: Odd): object =>
  Object.fromEntries(
    Object.entries(record).map(([field, value]) => {
      if (/^(campaign_|college_|exam_)?id$/.test(field)) return [field, 2]
      // A text in a list is spoilt by character: with null, '/1.jpg' becomes a record with the
      // keys 0 to 5, each null. An empty list becomes a list of just the odd value.
      return [field, Array.isArray(value) ? [odd, ...value.map(item => spoilt(item, odd))] : odd]
    }),
  )
/** A list of the odd value, a record full of it, and the valid record. */
const among = (record: object, odd: Odd) => [odd, spoilt(record, odd), record]

const show = (Screen: ComponentType<never>) =>
  render(
    <TestApp>
      <OnlyScreen component={Screen} />
    </TestApp>,
  )

function Campaigns() {
  const featured = useFeaturedColleges('data', {uid: 7})
  return <FeaturedCollegeBlock {...featured} />
}

const odd: [string, Odd][] = [
  ['null', null],
  ['a number', 7],
  ['an empty record', {}],
]

describe.each(odd)('%s in place of any field', (_, odd) => {
  beforeEach(async () => {
    await UserAuthService.saveUserDetails({id: 7})
    // Sort orders and fees have no valid entry at all, while cities and states have one each.
    const filters = {sort_by: odd, city: among(option, odd), state: among(option, odd), fee: odd}
    // The order of the conditions matters: an address with both 'filter' and 'exams' gets the
    // filters, not a listing.
    server.answer = ({address}) => ({
      body: {
        data: address.includes('filter')
          ? filters
          : address.includes('featured-college')
            ? among(campaign, odd)
            : {
                listing: among(address.includes('exams') ? exam : college, odd),
                featured_colleges: odd,
                inline_filters: filters,
                pagination: odd,
                total_records: odd,
                h1: odd,
              },
      },
    })
  })
  // An object printed as text reads [object Object], hence the last word of the pattern.
  afterEach(() => expect(screen.queryByText(/null|undefined|NaN|object/)).toBeNull())

  test.each([
    ['college', CollegeListingScreen],
    ['exam', ExamListingScreen],
  ])('keeps the valid %s on the page, and the valid filters', async (thing, Screen) => {
    show(Screen as ComponentType<never>)
    await screen.findByText(new RegExp(`Whole ${thing}`, 'i'))
    fireEvent.press(await screen.findByRole('button', {name: /^State/}))
    // Whether the spoilt option is shown too is left open, so no exact count is expected.
    expect(screen.getAllByRole('checkbox').length).toBeGreaterThan(0)
  })

  test('keeps the valid campaign', async () => {
    show(Campaigns)
    await screen.findByText('Whole Campaign')
  })
})
