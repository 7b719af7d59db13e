import {fireEvent, screen, waitFor} from '@testing-library/react-native'
import {BASE_URL} from '#/core/serviceUrls'
import {navToScreen} from '#/navigation/navToScreen'
import type {ServerAnswer} from '#/services/recordingServer'
import {cardBackend, later, press, show} from '../testCards'
import {CollegeCardView} from './CollegeCardView'
import type {CollegeTuple} from './records'

jest.mock('#/navigation/navToScreen')
// The phones' version.
jest.mock('#/platform/keys', () => jest.requireActual('../../platform/keys'))
const backend = cardBackend()
function follow(name: string) {
  const link = screen.getByRole('link', {name})
  const {type, props} = link
  // Android's keyboards and switches can't press anything else, such as a text.
  expect([type, props.focusable, props.onClick]).toEqual(['View', true, expect.any(Function)])
  fireEvent.press(link)
}
const opened = () => jest.mocked(navToScreen).mock.lastCall?.[3]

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

  test('shows what is known, and leaves out the rest', () => {
    const showNext = show(card(college))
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

    const bare = {college_id: 6, displayName: null, degree_count: null, exams: null}
    showNext(card(bare))
    expect(screen.queryByText('Exams')).toBeNull()
    showNext(card({...bare, college_image: '', exams: [{...exam('NEET'), exam_short_name: ''}]}))
    for (const text of ['College', 'NEET in full', 'Image not available'])
      expect(screen.getByText(text)).toBeTruthy()
    expect(screen.queryByText(/more$|degree|undefined|null/i)).toBeNull()
  })

  test('leads to the page of the college and of its exams', () => {
    show(card(college))
    follow('Kaveri Institute')
    const page = `${BASE_URL}/colleges/kaveri`
    expect(opened()).toEqual({screen: 'CollegeDetailWebViewScreen', params: {url: page, college_id: 5}})
    follow('+1 more')
    expect(opened()).toMatchObject({params: {url: `${page}#exams`}})
    follow('KCET')
    expect(opened()).toEqual({
      screen: 'ExamDetailWebViewScreen',
      params: {url: '/exams/KCET', page_source: 'CollegeListing'},
    })
  })

  describe('its brochure', () => {
    const courses = (...names: string[]) => {
      const options = names.map((course_name, id) => ({id, course_name}))
      return {body: {data: [null, {label: null, options: [null]}, {label: 'B.Tech', options}]}}
    }
    const send = () => press('Download brochure', -1)

    test('is mailed for the chosen course', async () => {
      backend.answers['download-brochure-list'] = courses('Physics', 'Civil Engineering')
      backend.answers['download-brochure-mailer'] = {status: 500}
      const showNext = show(card(college))
      press('Download brochure: Kaveri Institute')
      fireEvent.changeText(await screen.findByPlaceholderText(/course/), 'CIVIL')
      fireEvent.press(screen.getByRole('radio', {name: 'Civil Engineering'}))
      // The list reloads, and has another college in this place.
      showNext(card({...college, college_id: 6}))

      send()
      await screen.findByText('Something went wrong. Please try again.')
      expect(screen.queryByText(/^Brochure Downloaded/)).toBeNull()

      backend.answers['download-brochure-mailer'] = {}
      send()
      await screen.findByText('Brochure Downloaded and sent to the registered Email ID')
      expect(new URL(backend.sent('download-brochure-mailer')[1]?.address ?? '').search).toBe(
        '?college_id=5&course_id=1&user_id=7',
      )
      const report = {action: 'download-brochure', college_course_id: 1, brochure_types: 'Offcial/Qlr'}
      expect(backend.sent('donwload-enquire-cta-update')).toMatchObject([{body: report}, {body: report}])
    })

    test('that fails shows a notice, even if its sheet is closed by then', async () => {
      const slow = later<ServerAnswer>()
      backend.answers['download-brochure-list'] = courses('Physics')
      backend.answers['download-brochure-mailer'] = slow.promise
      show(card(college))
      press('Download brochure: Kaveri Institute')
      fireEvent.press(await screen.findByRole('radio', {name: 'Physics'}))
      send()
      await waitFor(() => expect(backend.sent('download-brochure-mailer')).toHaveLength(1))
      press('Close')
      await slow.end({status: 500})
      await screen.findByText('The brochure wasn’t sent. Something went wrong. Please try again.')
    })

    test('has courses that can be reloaded after a failure', async () => {
      backend.answers['download-brochure-list'] = 'none'
      show(card(college))
      press('Download brochure: Kaveri Institute')
      await screen.findByText('Something went wrong')
      backend.answers['download-brochure-list'] = courses('Botany')
      press('Try again')
      await screen.findByRole('radio', {name: 'Botany'})
    })
  })
})
