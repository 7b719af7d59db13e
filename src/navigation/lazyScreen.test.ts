import {createStack} from './createStack'
import {lazyScreen} from './lazyScreen'

test('the code of a screen deep in the app is fetched by the way that leads there', async () => {
  const load = jest.fn(async () => ({Calendar: () => null}))
  const Calendar = createStack('CalendarScreen', {CalendarScreen: lazyScreen(load, 'Calendar')})
  const Home = lazyScreen(
    async () => ({Home: createStack('CALENDAR_STACK', {CALENDAR_STACK: Calendar})}),
    'Home',
  )
  await Home.preload()
  expect(load).not.toHaveBeenCalled()
  await Home.preload({screen: 'CALENDAR_STACK', params: {screen: 'CalendarScreen', params: {}}})
  expect(load).toHaveBeenCalledTimes(1)
})
