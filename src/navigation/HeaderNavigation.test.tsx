/*
 * Renders the header in a real navigation container and checks its title, its search button and
 * its "Back" button. The container is bound to the app's own `navigationRef`, so the helpers can
 * read the current route and go back without a mocked navigation object. The steps of the test
 * depend on each other, since each press starts from the route that the one before it left.
 */
import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import type {ComponentType} from 'react'
import {Text} from '#/ui/Text'
import {createStack} from './createStack'
import {HeaderNavigation} from './HeaderNavigation'
import {navigationRef} from './navToScreen'
import {APP_SCREENS} from './routes'

const Other = () => <Text>Another screen</Text>
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}))
const back = () => act(() => navigationRef.goBack())
const route = () => navigationRef.getCurrentRoute()

/** Opens `Tested` on top of another screen, in a stack that also has the search. */
async function open(Tested: ComponentType) {
  // Built anew on each call, because the stack needs the component under test as one of its
  // screens.
  const Reviews = createStack(APP_SCREENS.START_REVIEW, {
    [APP_SCREENS.START_REVIEW]: Other,
    [APP_SCREENS.GUIDELINES]: Tested,
    [APP_SCREENS.SEARCH_SCREEN]: Other,
  })
  // Two routes with the second one active, so that "Back" has a screen to return to.
  const routes = [{name: APP_SCREENS.START_REVIEW}, {name: APP_SCREENS.GUIDELINES}]
  render(
    <NavigationContainer<ParamListBase> ref={navigationRef} initialState={{index: 1, routes}}>
      <Reviews />
    </NavigationContainer>,
  )
  // Lets pending promises and the updates they cause settle before the test looks for anything on
  // the screen.
  await act(async () => {})
}

test('a long title is cut off, the search gets the page_source, and "Back" leaves the screen', async () => {
  // The titles lie on both sides of the limit: 22 characters stay whole, and 23 lose the last one
  // and gain three dots.
  await open(() => (
    <>
      <HeaderNavigation title="Twenty-two characters!" color="#000" searchIcon page_source="qna" />
      <HeaderNavigation title="Twenty-three characters" color="#000" />
    </>
  ))
  expect(screen.getByText('Twenty-two characters!')).toBeTruthy()
  expect(screen.getByText('Twenty-three character...')).toBeTruthy()
  press('Search')
  expect(route()).toMatchObject({name: 'SearchScreen', params: {page_source: 'qna'}})
  // Returns from the search to the tested screen, whose "Back" button is pressed next.
  back()
  // Both headers have such a button, so a query for a single one would throw. The first is enough,
  // and `getAllByRole` itself fails if there is none.
  const [backButton] = screen.getAllByRole('button', {name: 'Back'})
  if (backButton) fireEvent.press(backButton)
  expect(route()?.name).toBe('StartReview')
})
