import {render, screen, waitFor} from '@testing-library/react-native'
import {Start} from './Start'
import {startUp} from './startUp'

jest.mock('./startUp', () => ({startUp: jest.fn(async () => {})}))
jest.mock('./App', () => ({App: () => null}))

test('the app shows its splash each time it is opened, but runs the start-up once', async () => {
  const now = jest.spyOn(Date, 'now')
  for (const opening of [1, 2]) {
    now.mockReturnValue(opening * 60_000)
    const {unmount} = render(<Start />)
    expect(screen.getByText('A Career is a life')).toBeTruthy()
    await waitFor(() => expect(screen.queryByText('A Career is a life')).toBeNull())
    unmount()
  }
  now.mockRestore()
  expect(startUp).toHaveBeenCalledTimes(1)
})
