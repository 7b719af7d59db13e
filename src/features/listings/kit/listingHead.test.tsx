/*
 * Checks what surrounds a listing's rows, such as the way to ask a question and the notice at the
 * foot of the screen. The question test goes from a saved user and a server answer through the
 * store to the navigation call. The notice test needs no server: it moves a fake clock and looks
 * at which message is still there.
 */
import {NavigationContainer} from '@react-navigation/native'
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import {useState} from 'react'
import {Provider} from 'react-redux'
import {UserAuthService} from '#/core/loginStore'
import {navToScreen} from '#/navigation/navToScreen'
import type {FilterItem} from '#/services/ListingServices'
import {recordingServer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {ScreenLayers} from '#/ui/OverScreen'
import {BottomBrochureModal} from './BottomBrochureModal'
import {CollegeHamburger} from './CollegeHamburger'
import {StickyHeaderFilters} from './StickyHeaderFilters'

// Replaced by a mock, so that a press leaves a recorded call instead of changing the screen.
jest.mock('#/navigation/navToScreen')
const server = recordingServer()
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}))
// The notice test fakes the clock; this gives the real one back even if that test fails halfway.
afterEach(() => jest.useRealTimers())

const LIMIT = 'You have asked the maximum no. of questions allowed for this week'

// Only the row with 3 expects a refusal, and there the number comes as text. A missing number
// doesn't block the question.
test.each([
  [2, true],
  ['3', false],
  [4, true],
  [undefined, true],
])(
  'after %s questions this week another one may be asked: %s',
  async (questions_asked_this_week, isAllowed) => {
    // The rows share one mock, so the calls of the row before have to go first.
    jest.mocked(navToScreen).mockClear()
    await UserAuthService.saveUserDetails({id: 7})
    server.answer = {body: {data: {questions_asked_this_week}}}
    const store = createAppStore()
    render(
      <Provider store={store}>
        <NavigationContainer>
          <CollegeHamburger searchPlaceHolder="Exams" page_source="exam_listing" />
        </NavigationContainer>
      </Provider>,
    )
    // The press must wait until the number has reached the store, or it would be judged without
    // it.
    await waitFor(() => expect(store.getState().myQnaReducer.getCareerQuestionsData).toBeTruthy())
    press('Ask a question')
    expect(screen.queryByText(LIMIT) === null).toBe(isAllowed)
    // Compares the fourth argument of each call. A refusal must leave no call at all, and the one
    // page source given above is expected under both names.
    expect(jest.mocked(navToScreen).mock.calls.map(([, , , params]) => params)).toEqual(
      isAllowed
        ? [{screen: 'MyQnaAsk', params: {page_source: 'exam_listing', page_source_type: 'exam_listing'}}]
        : [],
    )
  },
)

/**
 * Holds the visibility as a screen would, so that hiding the notice really removes it.
 */
function NoticePage({message}: {message: string}) {
  const [isShown, setShown] = useState(true)
  return (
    <ScreenLayers>
      <BottomBrochureModal message={message} brochurePopUp={isShown} setBrochurePopUp={setShown} />
    </ScreenLayers>
  )
}

// The first text starts a timer for 3000 ms. At 2000 the new text cancels it and starts another,
// which ends at 5000. So `Removed` still stands at 4000, where the first timer would have hidden
// it, and is gone at 5000.
test('a notice stands on the screen for three seconds, and each new one again', () => {
  jest.useFakeTimers()
  const page = (message: string) => (
    <Provider store={createAppStore()}>
      <NavigationContainer>
        <NoticePage message={message} />
      </NavigationContainer>
    </Provider>
  )
  // Within act, so that the state set by a timer is rendered before the next check.
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time))
  render(page('Shortlisted'))
  wait(2000)
  expect(screen.getByRole('alert', {name: 'Shortlisted'})).toBeTruthy()
  screen.rerender(page('Removed'))
  wait(2000)
  expect(screen.getByRole('alert', {name: 'Removed'})).toBeTruthy()
  wait(1000)
  expect(screen.queryByRole('alert')).toBeNull()
})

test('chips count what is in force, and hand over what their sheets say', () => {
  const option = (id: number, value: string, is_selected = false): FilterItem => ({
    id,
    label: value,
    value,
    is_selected,
  })
  const onFilterSelect = jest.fn()
  const onClick = jest.fn()
  render(
    <StickyHeaderFilters
      list={[
        {key: 'sort_by', label: 'Sort', data: [option(1, 'Newest', true), option(2, 'Best')]},
        {key: 'all_filter', label: 'All Filters', data: []},
        {key: 'state', label: 'State', data: [option(1, 'Goa', true), option(2, 'Kerala')]},
        {key: 'degree', label: 'Degree', data: []},
      ]}
      preSelected={{stream: 18, sort_by: [1], state: [1], limit: 15}}
      onClick={onClick}
      onFilterSelect={onFilterSelect}
    />,
  )
  press('All Filters (1)')
  expect(onClick).toHaveBeenCalledTimes(1)
  expect(screen.queryByRole('button', {name: 'Degree'})).toBeNull()

  press('State (1)')
  fireEvent.press(screen.getByRole('checkbox', {name: 'Kerala'}))
  press('Close')
  expect(onFilterSelect).not.toHaveBeenCalled()

  press('Sort (1)')
  fireEvent.press(screen.getByRole('radio', {name: 'Best'}))
  expect(onFilterSelect).toHaveBeenLastCalledWith({sort_by: [2]}, 'sort_by')
  press('Sort (1)')
  fireEvent.press(screen.getByRole('radio', {name: 'Newest'}))
  expect(onFilterSelect).toHaveBeenLastCalledWith({sort_by: []}, 'sort_by')
})
