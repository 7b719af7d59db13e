import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {PageInFront} from './FullScreenModal'
import {PopUp} from './PopUp'
import {Text} from './Text'

jest.mock('./frameOf', () => ({frameOf: async () => ({x: 300, y: 400, width: 34, height: 34})}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('if a link covers the page while a menu opens or closes, it is open or gone on return', async () => {
  const page = (isInFront: boolean) => (
    <PageInFront value={isInFront}>
      <PopUp label="More options">{() => <Text>Report</Text>}</PopUp>
    </PageInFront>
  )
  const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', {name})))
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time))
  render(page(true))
  await press('More options')
  screen.rerender(page(false))
  wait(600)
  screen.rerender(page(true))
  wait(600)
  expect(screen.getByText('Report')).toBeVisible()

  await press('Close')
  wait(200)
  screen.rerender(page(false))
  wait(600)
  screen.rerender(page(true))
  expect(screen.queryByText('Report')).toBeNull()

  // Pressed again while it closes, it opens again.
  await press('More options')
  wait(600)
  await press('Close')
  wait(200)
  await press('More options')
  wait(600)
  expect(screen.getByText('Report')).toBeTruthy()
})
