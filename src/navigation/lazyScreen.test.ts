import {createStack} from './createStack'
import {lazyScreen} from './lazyScreen'

test('preloading a nested route loads the code of its inner screen', async () => {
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
