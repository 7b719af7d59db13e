import {fireEvent, render, screen} from '@testing-library/react-native'
import {Text} from '#/ui/Text'
import {App} from './App'

const mockDraw = jest.fn()
jest.mock('#/navigation/Navigators', () => ({Navigators: () => mockDraw()}))

test('an error outside all screens can be retried, too', () => {
  jest.spyOn(console, 'error').mockImplementation()
  mockDraw.mockImplementation(() => {
    throw new Error('No navigators')
  })
  render(<App />)
  expect(screen.getByText('Something went wrong')).toBeTruthy()
  mockDraw.mockReturnValue(<Text>All screens</Text>)
  fireEvent.press(screen.getByRole('button', {name: 'Try again'}))
  expect(screen.getByText('All screens')).toBeTruthy()
})
