import './testNativeHalves'
import {fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import {Keyboard, Pressable, Text} from 'react-native'
import {DayInput} from './DayInput'
import type {DayWindowProps} from './types'

/**
 * Shows the wheels only while `visible`, so they can't be found before the press.
 */
const Window = ({visible, onDone, children}: DayWindowProps) =>
  visible && (
    <>
      {children}
      <Pressable accessibilityLabel="Done" onPress={onDone} />
    </>
  )

test('on an iPhone, the chosen day is used once the student presses "Done"', async () => {
  const onChange = jest.fn()
  render(
    <DayInput
      label="Birthday"
      words="none"
      value="2008-05-31"
      latest="2026-01-01"
      onChange={onChange}
      Window={Window}
    >
      <Text>Birthday</Text>
    </DayInput>,
  )
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss')
  fireEvent.press(screen.getByRole('button', {name: 'Birthday: none'}))
  expect(closeKeyboard).toHaveBeenCalledTimes(1)
  const wheels = await waitFor(() => screen.UNSAFE_getByProps({displayIOS: 'spinner'}))
  // Months count from 0, so this is 3 February. Noon in local time keeps clear of the day's edges.
  fireEvent(wheels, 'change', {nativeEvent: {timestamp: new Date(2009, 1, 3, 12).getTime(), utcOffset: 0}})
  // Turning the wheels alone reports nothing.
  expect(onChange).not.toHaveBeenCalled()
  fireEvent.press(screen.getByLabelText('Done'))
  expect(onChange).toHaveBeenCalledWith('2009-02-03')
})
