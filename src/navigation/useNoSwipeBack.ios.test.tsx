/*
 * Puts a form in a stack within another stack, and reads from the native stack items which of them
 * a swipe could close. Typing, opening a page on top and coming back change the hook's two
 * conditions, the entered text and the focus, one at a time.
 */
import {NavigationContainer} from '@react-navigation/native'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {type ComponentType, useState} from 'react'
import {TextInput} from 'react-native'
import {ScreenStackItem} from 'react-native-screens'
import {createStack} from './createStack'
import {navigationRef} from './navToScreen'
import {APP_SCREENS, type RouteName} from './routes'
import {useNoSwipeBack} from './useNoSwipeBack'

function Form() {
  const [text, setText] = useState('')
  useNoSwipeBack(text !== '')
  return <TextInput placeholder="Name" onChangeText={setText} />
}

test('a swipe closes neither a form that has to ask first nor the navigator around it', async () => {
  const stack = (screens: Partial<Record<RouteName, ComponentType<object>>>) =>
    createStack(undefined, screens as Record<RouteName, ComponentType<object>>)
  const Profile = stack({[APP_SCREENS.EDIT_PERSONAL_DETAILS]: Form})
  const Home = stack({[APP_SCREENS.EDIT_PROFILE_STACK]: Profile, [APP_SCREENS.APP_INBOX]: () => null})
  // An item without `gestureEnabled` counts as open to swipes, so only an explicit false shows up.
  const swipes = () =>
    screen.UNSAFE_getAllByType(ScreenStackItem).map(({props}) => props.gestureEnabled !== false)

  render(
    <NavigationContainer ref={navigationRef}>
      <Home />
    </NavigationContainer>,
  )
  // One item belongs to the outer stack, the other to the form's own.
  expect(swipes()).toEqual([true, true])
  fireEvent.changeText(screen.getByPlaceholderText('Name'), 'Asha')
  expect(swipes()).toEqual([false, false])
  // Another page on top of the form can be closed by a swipe.
  await act(async () => navigationRef.navigate(APP_SCREENS.APP_INBOX))
  // The form lost the focus, so the hook's cleanup allowed the swipe again, also in the outer
  // stack.
  expect(swipes()).toEqual([true, true, true])
  await act(async () => navigationRef.goBack())
  // The form stayed mounted below with its text, so the focus alone disables the swipe again.
  expect(swipes()).toEqual([false, false])
})
