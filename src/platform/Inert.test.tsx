import {fireEvent, render, screen} from '@testing-library/react-native'
import {Keyboard, Text} from 'react-native'
import {Inert} from './Inert'

test('on a phone, what is inert takes no tap and closes the keyboard', () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss')
  const onPress = jest.fn()
  const form = (isBusy: boolean) => (
    <Inert when={isBusy}>
      <Text onPress={onPress}>Yes</Text>
    </Inert>
  )
  render(form(false))
  fireEvent.press(screen.getByText('Yes'))
  expect(dismiss).not.toHaveBeenCalled()
  screen.rerender(form(true))
  fireEvent.press(screen.getByText('Yes', {includeHiddenElements: true}))
  expect(onPress).toHaveBeenCalledTimes(1)
  expect(dismiss).toHaveBeenCalledTimes(1)
})
