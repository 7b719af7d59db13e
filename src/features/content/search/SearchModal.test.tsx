/*
 * Runs the search screen in a small stack with a recording server, to check that a double tap on
 * the question sends one report. The question form is an empty screen, since only the change of
 * focus matters here.
 */
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import type {ComponentType} from 'react'
import {createStack} from '#/navigation/createStack'
import {APP_SCREENS, type RouteName} from '#/navigation/routes'
import {TestApp} from '#/navigation/TestApp'
import {recordingServer} from '#/services/recordingServer'
import {SearchModal} from './SearchModal'

const server = recordingServer()

test('a question that is tapped twice is reported once', async () => {
  // The last row becomes the question. The other one is needed because SearchModal shows the list
  // only for more than one row.
  const results = [{title: 'Exams'}, {title: 'exam', class: 'add-question'}]
  server.answer = () => ({body: {results}})
  const Stack = createStack(APP_SCREENS.SEARCH_SCREEN, {
    [APP_SCREENS.SEARCH_SCREEN]: SearchModal,
    [APP_SCREENS.MY_QNA_START]: () => null,
  } as object as Record<RouteName, ComponentType<object>>)
  render(
    <TestApp>
      <Stack />
    </TestApp>,
  )
  fireEvent.changeText(screen.getByRole('searchbox'), 'exam')
  // The debounced text triggers the request, whose answer then has to arrive.
  await act(() => server.settled())
  await act(() => server.settled())
  const question = screen.getByText('Ask Question : "exam"')
  // The first press navigates away, so `ask` finds the screen without focus at the second.
  fireEvent.press(question)
  fireEvent.press(question)
  await act(() => server.settled())
  expect(server.requests.filter(({address}) => address.includes('search-report'))).toHaveLength(1)
})
