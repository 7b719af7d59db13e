import {act, render, screen} from '@testing-library/react-native'
import {DeviceEventEmitter} from 'react-native'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'
import {BarSpace} from './AboveKeyboard'

test('an iPhone’s page has space for the system’s bar, except while the keyboard is open', async () => {
  const emit = (event: string) =>
    act(async () => void DeviceEventEmitter.emit(event, {endCoordinates: {screenY: 500, height: 300}}))
  const open = () =>
    render(
      <SafeAreaInsetsContext.Provider value={{top: 59, bottom: 34, left: 0, right: 0}}>
        <BarSpace />
      </SafeAreaInsetsContext.Provider>,
    )
  const expectSpace = (height: number) => expect(screen.toJSON()).toHaveProperty('props.style.height', height)
  open()
  expectSpace(34)
  await emit('keyboardWillShow')
  expectSpace(0)
  await emit('keyboardDidShow')
  await emit('keyboardWillHide')
  expectSpace(34)

  // Another page opens before the keyboard has closed.
  open()
  await emit('keyboardDidHide')
  expectSpace(34)
})
