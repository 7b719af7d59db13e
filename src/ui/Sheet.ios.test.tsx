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

test('on iPhones, a second sheet opens only after the first has closed', () => {
  const page = (open: 'state' | 'city' | null, isCityOpen = open === 'city') => (
    <>
      <Sheet label="State" visible={open === 'state'}>
        <Text>State</Text>
        <Sheet label="Why?" visible={open === 'state'}>
          <Text>Why?</Text>
        </Sheet>
      </Sheet>
      <Sheet label="City" visible={isCityOpen}>
        <Text>City</Text>
      </Sheet>
    </>
  )
  render(page('state'))
  layOut()
  settle()
  // A sheet inside another one opens at once.
  expect(shown()).toEqual(['State', 'Why?'])

  screen.rerender(page('city'))
  expect(shown()).toEqual(['State', 'Why?'])
  settle()
  expect(shown()).toEqual(['City'])
  layOut()

  // A sheet that is closed before its turn never opens.
  screen.rerender(page(null))
  settle()
  screen.rerender(page('state', true))
  screen.rerender(page('state', false))
  layOut()
  screen.rerender(page(null))
  settle()
  expect(shown()).toEqual([])
})

test('a sheet waits until a tour has faded out, since it would stay invisible otherwise', () => {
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
