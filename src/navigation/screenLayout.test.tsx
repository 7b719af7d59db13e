import {NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {recorded} from '#/platform/recorder'
import {Sheet} from '#/ui/Sheet'
import {Text} from '#/ui/Text'
import {createStack} from './createStack'
import {navigationRef, navToScreen} from './navToScreen'
import {APP_SCREENS, NAV_ACTION} from './routes'
import {useBackButton} from './useBackButton'

let isBroken = true
const Broken = () => {
  if (isBroken) throw new Error('No such college')
  return <Text>The college</Text>
}
const Colleges = createStack(APP_SCREENS.COLLEGE_LISTING, {
  [APP_SCREENS.COLLEGE_LISTING]: () => <Text>The listing</Text>,
  [APP_SCREENS.COLLEGE_WEB_VIEW_SCREEN]: Broken,
})

test('a screen that can’t render shows an error, is reported, and offers "Back" and "Try again"', async () => {
  jest.spyOn(console, 'error').mockImplementation()
  render(
    <NavigationContainer<ParamListBase> ref={navigationRef}>
      <Colleges />
    </NavigationContainer>,
  )
  const open = () =>
    act(async () => navToScreen(navigationRef, APP_SCREENS.COLLEGE_WEB_VIEW_SCREEN, NAV_ACTION.NAVIGATE))
  const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}))

  await open()
  expect(screen.getByText('Something went wrong')).toBeTruthy()
  expect(recorded).toContainEqual({
    call: 'crashReports.recordError',
    args: [expect.objectContaining({message: 'No such college'})],
  })
  press('Back')
  expect(screen.getByText('The listing')).toBeTruthy()

  await open()
  isBroken = false
  press('Try again')
  expect(screen.getByText('The college')).toBeTruthy()
})

const pressed: string[] = []
function SheetsOpen() {
  useBackButton(() => pressed.push('page'))
  return (
    <Sheet visible onClose={() => pressed.push('filters')} title="All filters">
      <Sheet visible onClose={() => pressed.push('state')} title="State" />
    </Sheet>
  )
}
const Exams = createStack(APP_SCREENS.EXAM_LISTING, {
  [APP_SCREENS.EXAM_LISTING]: SheetsOpen,
  [APP_SCREENS.EXAM_DETAIL_WEB_VIEW_SCREEN]: () => <Text>The exam</Text>,
})

test('on return to a page with open sheets, "Back" closes the last one', () => {
  render(
    <NavigationContainer<ParamListBase> ref={navigationRef}>
      <Exams />
    </NavigationContainer>,
  )
  act(() => navToScreen(navigationRef, APP_SCREENS.EXAM_DETAIL_WEB_VIEW_SCREEN, NAV_ACTION.NAVIGATE))
  expect(screen.queryByText('All filters')).toBeNull()
  act(() => navigationRef.goBack())
  act(() => dispatchEvent(new Event('popstate')))
  expect(pressed).toEqual(['state'])
})
