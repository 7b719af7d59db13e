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

test('digits after a complete, wrong code start a new one, and so does a pasted message', () => {
  const onOtpChange = jest.fn()
  render(<OtpInputIOS onOtpChange={onOtpChange} />)
  const input = screen.getByLabelText('Code, 4 digits')
  // The second digit may arrive before the input is updated, and the cursor may be at its start.
  for (const text of ['1111', '11112', '111123', '2', '2345', '62345', 'Your code is 48 21.'])
    fireEvent.changeText(input, text)
  expect(onOtpChange.mock.calls.flat()).toEqual(['1111', '2', '23', '2', '2345', '6', '4821'])
})
