import {backend} from './backend'
import {http} from './http'
import {endLoginScope, loginQueues, perLogin} from './loginScope'

const settle = () => new Promise(setImmediate)

test('an answer or error after a log-out never reaches its caller, but those of the next login do', async () => {
  const ends: (() => void)[] = []
  const request = jest.spyOn(http, 'request')
  const late = (status: number) =>
    request.mockImplementationOnce(
      () =>
        new Promise((resolve, reject) => {
          ends.push(() => (status === 200 ? resolve({status, data: 'mine'}) : reject(new Error('Refused'))))
        }),
    )
  const listener = jest.fn()
  const ask = () => backend('https://a.example').get('/profile').then(listener, listener)

  late(200)
  ask()
  late(500)
  ask()
  await settle()
  endLoginScope()
  late(200)
  const next = ask()
  await settle()
  for (const end of ends) end()
  await next
  await settle()
  expect(listener.mock.calls).toEqual([[{status: 200, data: 'mine'}]])
  request.mockRestore()
})

test('a pending save doesn’t block the next login, and one still queued at the log-out never starts', async () => {
  const enqueue = loginQueues()
  const started: string[] = []
  const work = (name: string, lasts?: Promise<void>) =>
    enqueue('profile', async () => {
      started.push(name)
      await lasts
    })
  let end = () => {}
  const unanswered = new Promise<void>(resolve => {
    end = resolve
  })
  work('first student’s save', unanswered)
  work('first student’s next save')
  endLoginScope()
  await work('second student’s save')
  end()
  await settle()
  expect(started).toEqual(['first student’s save', 'second student’s save'])
})

test('a value per login is created again after each log-out', () => {
  const list = perLogin(() => [] as string[])
  list().push('first student')
  expect(list()).toEqual(['first student'])
  endLoginScope()
  expect(list()).toEqual([])
})
