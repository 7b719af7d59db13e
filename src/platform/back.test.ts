import {onBack} from '#/platform/back'

test('the newest listener runs first, until one handles the press; if none does, the browser leaves the app', () => {
  const leave = jest.spyOn(history, 'go').mockImplementation()
  const press = () => dispatchEvent(new Event('popstate'))
  const calls: string[] = []
  const listen = (name: string, isDone: boolean) =>
    onBack(() => {
      calls.push(name)
      return isDone
    })

  const stopLast = listen('last', true)
  const stopSheet = listen('sheet', true)
  const stopScreen = listen('screen', false)
  press()
  stopSheet()
  press()
  expect(calls).toEqual(['screen', 'sheet', 'screen', 'last'])
  expect(leave).not.toHaveBeenCalled()

  stopLast()
  press()
  expect(leave).toHaveBeenCalledWith(-2)
  stopScreen()
})
