import {createNavigationContainerRef, NavigationContainer, type ParamListBase} from '@react-navigation/native'
import {createNativeStackNavigator} from '@react-navigation/native-stack'
import {act, fireEvent, render, screen} from '@testing-library/react-native'
import {type ComponentType, useState} from 'react'
import {SafeAreaInsetsContext} from 'react-native-safe-area-context'
import * as currentUser from '#/core/currentUser'
import {AppBase} from './AppBase'
import {HamburgerMenuHeader} from './HamburgerMenuHeader'
import {HeaderNavigation} from './HeaderNavigation'
import {Text} from './Text'

const mockShowStatusBar = jest.fn()
jest.mock('#/platform/statusBar', () => ({showStatusBar: (look: object) => mockShowStatusBar(look)}))

const Stack = createNativeStackNavigator()
const navigation = createNavigationContainerRef<ParamListBase>()
const Other = () => <Text>Another screen</Text>
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}))
const go = (name: string) => act(() => navigation.navigate(name))
const back = () => act(() => navigation.goBack())

/** `Tested` on top of another screen, among the screens that headers lead to. */
async function open(Tested: ComponentType) {
  const others = ['Below', 'SearchScreen', 'WriteReview']
  render(
    <NavigationContainer
      ref={navigation}
      initialState={{index: 1, routes: [{name: 'Below'}, {name: 'Tested'}]}}
    >
      <Stack.Navigator screenOptions={{headerShown: false}}>
        <Stack.Screen name="Tested" component={Tested} />
        {others.map(name => (
          <Stack.Screen key={name} name={name} component={Other} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  )
  await act(async () => {})
}

describe('the frame of a screen', () => {
  beforeEach(() => jest.clearAllMocks())

  test('checks the session once, when it opens', async () => {
    jest.useFakeTimers()
    const check = jest.spyOn(currentUser, 'checkSession').mockResolvedValue(null)
    const later = () => act(() => jest.advanceTimersByTimeAsync(1000))
    await open(() => <AppBase />)
    await later()
    go('SearchScreen')
    back()
    await later()
    expect(check).toHaveBeenCalledTimes(1)
    jest.useRealTimers()
  })

  test('gives the status bar its look, again when the screen comes back', async () => {
    await open(() => <AppBase showTopStatusBar statusBgColor="#4E4A82" barStyle="light-content" />)
    const purple = [{translucent: false, color: '#4E4A82', style: 'light-content'}]
    expect(mockShowStatusBar.mock.calls).toEqual([purple])
    go('SearchScreen')
    back()
    expect(mockShowStatusBar.mock.calls).toEqual([purple, purple])
  })

  test('leaves the room of the status bar free once', async () => {
    const insets = {top: 30, bottom: 0, left: 0, right: 0}
    await open(() => (
      <SafeAreaInsetsContext.Provider value={insets}>
        <AppBase showTopStatusBar showBottomStatusBar>
          <Text>Content</Text>
        </AppBase>
      </SafeAreaInsetsContext.Provider>
    ))
    const tops = JSON.stringify(screen.toJSON()).match(/"(height|paddingTop)":30/g)
    expect(tops).toEqual(['"height":30'])
  })
})

describe('headers', () => {
  const route = () => navigation.getCurrentRoute()

  test('a long title is cut, the search knows where it was opened, and back leaves', async () => {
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
    back()
    const [backButton] = screen.getAllByRole('button', {name: 'Back'})
    if (backButton) fireEvent.press(backButton)
    expect(route()?.name).toBe('Below')
  })

  test('while a review is written, back shows the step before', async () => {
    const steps = ['Placements', 'Hostel', 'Faculty']
    await open(() => {
      const [step, setStep] = useState(2)
      return (
        <>
          <Text>Step {step}</Text>
          <HeaderNavigation
            color="#000"
            currentScreen={step}
            allScreens={steps}
            setCurrentScreen={setStep}
            reviewId={7}
          />
        </>
      )
    })
    press('Back')
    expect(route()).toMatchObject({name: 'WriteReview', params: {screen: 'Hostel', review_id: 7}})
    back()
    expect(screen.getByText('Step 1')).toBeTruthy()
  })

  test('a question that was begun is not lost to the back button', async () => {
    const ask = jest.fn()
    await open(() => <HeaderNavigation color="#000" characterCount={1} setModalVisible={ask} />)
    press('Back')
    expect(ask).toHaveBeenCalledWith(true)
    expect(route()?.name).toBe('Tested')
  })

  test('the plain header leads back', async () => {
    await open(() => <HamburgerMenuHeader title="Guidelines" />)
    press('Back')
    expect(route()?.name).toBe('Below')
  })
})
