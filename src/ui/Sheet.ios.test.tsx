import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {Sheet} from './Sheet'
import {Text} from './Text'
import {Tour} from './Tour'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const layOut = () => {
  for (const sheet of screen.getAllByTestId('sheet'))
    fireEvent(sheet, 'layout', {nativeEvent: {layout: {height: 300}}})
}
const settle = () => act(() => jest.advanceTimersByTime(1000))
const shown = () => ['State', 'City', 'Why?'].filter(text => screen.queryByText(text))

test('an iPhone never has two sheets beside each other: the second comes once the first has gone', () => {
  const page = (open: 'state' | 'city' | null, isCityWanted = open === 'city') => (
    <>
      <Sheet label="State" visible={open === 'state'}>
        <Text>State</Text>
        <Sheet label="Why?" visible={open === 'state'}>
          <Text>Why?</Text>
        </Sheet>
      </Sheet>
      <Sheet label="City" visible={isCityWanted}>
        <Text>City</Text>
      </Sheet>
    </>
  )
  render(page('state'))
  layOut()
  settle()
  // One within the other is fine.
  expect(shown()).toEqual(['State', 'Why?'])

  screen.rerender(page('city'))
  expect(shown()).toEqual(['State', 'Why?'])
  settle()
  expect(shown()).toEqual(['City'])
  layOut()

  // Called off before its turn came.
  screen.rerender(page(null))
  settle()
  screen.rerender(page('state', true))
  screen.rerender(page('state', false))
  layOut()
  screen.rerender(page(null))
  settle()
  expect(shown()).toEqual([])
})

test('a sheet waits until a tour has faded away, or it would stay invisible', () => {
  const page = (steps: number) => (
    <>
      <Tour steps={Array(steps).fill({text: 'Look', textTop: 0, buttonTop: 0})} onEnd={() => {}} />
      <Sheet label="City" visible>
        <Text>City</Text>
      </Sheet>
    </>
  )
  render(page(1))
  screen.rerender(page(0))
  act(() => jest.advanceTimersByTime(300))
  expect(shown()).toEqual([])
  settle()
  expect(shown()).toEqual(['City'])
})
