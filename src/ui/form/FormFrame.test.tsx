import {NavigationContainer} from '@react-navigation/native'
import {createNativeStackNavigator} from '@react-navigation/native-stack'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {DeviceEventEmitter, KeyboardAvoidingView, ScrollView} from 'react-native'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'
import {Text} from '#/ui/Text'
import {FormFrame} from './FormFrame'
import {TextField} from './TextField'

const Stack = createNativeStackNavigator()
const Form = () => (
  <FormFrame footer={<Text>Save</Text>}>
    <Text>Fields</Text>
  </FormFrame>
)

test('the footer of a form is right above the keyboard, also on a phone with a status bar', async () => {
  render(
    <SafeAreaInsetsContext.Provider value={{top: 40, bottom: 0, left: 0, right: 0}}>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="Form" component={Form} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaInsetsContext.Provider>,
  )
  const [frame = screen.root] = screen.UNSAFE_getByType(KeyboardAvoidingView).findAllByType('View' as never)
  fireEvent(frame, 'layout', {persist() {}, nativeEvent: {layout: {x: 0, y: 0, width: 375, height: 760}}})
  const endCoordinates = {screenX: 0, screenY: 500, width: 375, height: 300}
  await act(async () => {
    DeviceEventEmitter.emit('keyboardDidShow', {endCoordinates})
  })
  expect(frame).toHaveStyle({paddingBottom: 300})

  // Android reports the height without the status bar.
  await act(async () => {
    DeviceEventEmitter.emit('keyboardDidHide', {endCoordinates: {...endCoordinates, screenY: 760, height: 0}})
  })
  expect(frame).toHaveStyle({paddingBottom: 0})
})

test('when the keyboard opens, the page scrolls to the focused field, but not to one that has lost the focus', async () => {
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Form">
          {() => (
            <FormFrame>
              <TextField label="Name" />
            </FormFrame>
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
  )
  const page = screen.UNSAFE_getByType(ScrollView).instance
  const between = (top: number, bottom: number) => ({
    getBoundingClientRect: () => ({top, bottom, height: bottom - top}),
  })
  const seen = (bottom: number) =>
    page.getNativeScrollRef.mockReturnValue({...between(60, bottom), scrollTop: 100})
  const keyboard = () => act(async () => void DeviceEventEmitter.emit('keyboardDidShow', {}))

  seen(760)
  fireEvent(screen.getByLabelText('Name'), 'focus', {currentTarget: between(600, 652)})
  expect(page.scrollTo).not.toHaveBeenCalled()
  seen(400)
  await keyboard()
  // With space for an error below the field.
  expect(page.scrollTo).toHaveBeenCalledWith({y: 100 + 652 - 400 + 48})

  fireEvent(screen.getByLabelText('Name'), 'blur', {})
  await keyboard()
  expect(page.scrollTo).toHaveBeenCalledTimes(1)
})
