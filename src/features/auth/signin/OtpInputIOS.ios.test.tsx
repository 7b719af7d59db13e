import {fireEvent, render, screen} from '@testing-library/react-native'
import {OtpInputIOS} from './OtpInputIOS'

test('a suggested code fills all boxes, and a disabled field is not editable', () => {
  const onOtpChange = jest.fn()
  render(<OtpInputIOS onOtpChange={onOtpChange} />)
  const input = screen.getByLabelText('Code, 4 digits')
  expect(input).toHaveProp('textContentType', 'oneTimeCode')
  fireEvent.changeText(input, '4821')
  for (const digit of '4821') expect(screen.getByText(digit, {includeHiddenElements: true})).toBeOnTheScreen()
  expect(onOtpChange.mock.calls).toEqual([['4821']])

  screen.rerender(<OtpInputIOS onOtpChange={onOtpChange} disabled />)
  expect(input).toBeDisabled()
})
