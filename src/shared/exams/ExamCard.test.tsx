import {act, screen} from '@testing-library/react-native'
import type {Exam} from '#/services/Exam'
import type {ServerAnswer} from '#/services/recordingServer'
import {cardBackend, later, press, show} from '../testCards'
import {ExamCard} from './ExamCard'

const backend = cardBackend()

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
  const order = (id: number | string, value: string) => ({id, value, label: value, is_selected: true})
  const card = (exam: Exam, more: Partial<Parameters<typeof ExamCard>[0]> = {}) => (
    <ExamCard exam={exam} isSaved={false} onSave={() => {}} onOpen={() => {}} {...more} />
  )

  test('shows the facts it has', () => {
    const showNext = show(card(exam))
    for (const id of [1, '1']) {
      showNext(card(exam, {sorting: order(id, 'popularity')}))
      expect(screen.getByText('Online/Offline')).toBeTruthy()
    }
    expect(screen.getByText('40')).toBeTruthy()
    expect(screen.queryByText(/^(Type|Seats|Frequency|Conducting Body)$/)).toBeNull()
    showNext(card(exam, {sorting: order(2, 'counselling dates')}))
    expect(screen.getByText('Offline')).toBeTruthy()
    for (const withoutMode of [card(exam), card({...exam, event_type: ''}, {sorting: order(1, '')})]) {
      showNext(withoutMode)
      expect(screen.queryByText('Mode')).toBeNull()
    }
    showNext(card({...exam, exam_name: null} as never))
    expect(screen.getByRole('link', {name: 'JEE'})).toBeTruthy()
  })

  test.each([
    [{}, 'Brochure Downloaded and sent to the registered Email ID'],
    ['none', 'The brochure could not be sent to you. Please try again.'],
  ] as [ServerAnswer, string][])('its brochure answered by %j says: %s', async (answer, text) => {
    backend.answers['download-brochure'] = answer
    show(card(exam))
    press('Download brochure: JEE - Joint Entrance Examination')
    await screen.findByText(text)
  })
  test('its brochure is mailed once at a time, even if the student leaves the page and presses again', async () => {
    const {promise, end} = later<ServerAnswer>()
    backend.answers['download-brochure'] = promise
    const name = 'Download brochure: JEE - Joint Entrance Examination'
    const showNext = show(card(exam))
    press(name)
    showNext(null)
    showNext(card(exam))
    press(name)
    await end({})
    await screen.findByText(/^Brochure Downloaded/)
    expect(backend.sent('download-brochure')).toHaveLength(1)
    press(name)
    await act(() => backend.server.settled())
    expect(backend.sent('download-brochure')).toHaveLength(2)
  })
})
