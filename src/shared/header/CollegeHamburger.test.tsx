import {fireEvent, render, screen} from '@testing-library/react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {TestApp} from '#/navigation/TestApp'
import {CollegeHamburger} from './CollegeHamburger'

jest.mock('#/navigation/navToScreen')

test('the header of a listing tells the search and the question form where the student came from', () => {
  render(
    <TestApp>
      <CollegeHamburger searchPlaceHolder="Exams" page_source="exam_listing" />
    </TestApp>,
  )
  fireEvent.press(screen.getByRole('button', {name: 'Search Exams..'}))
  fireEvent.press(screen.getByRole('button', {name: 'Ask a question'}))
  const from = {page_source: 'exam_listing'}
  expect(jest.mocked(navToScreen).mock.calls.map(([, , , params]) => params)).toEqual([
    from,
    {screen: 'MyQnaAsk', params: {...from, page_source_type: 'exam_listing'}},
  ])
})
