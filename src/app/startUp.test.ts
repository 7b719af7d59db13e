import type {AxiosError} from 'axios'
import {http} from '#/core/http'
import {recorded} from '#/platform/recorder'
import * as requestTiming from '#/platform/requestTiming'
import {recordingServer} from '#/services/recordingServer'
import {startUp} from './startUp'

const server = recordingServer()
beforeAll(startUp)

const timings = () => recorded.splice(0).flatMap(({call, args}) => (call === 'requestTiming' ? args : []))

test('Android has the channel for notifications before it asks for their permission', () => {
  const calls = recorded.map(({call}) => call)
  expect(recorded).toContainEqual({
    call: 'engagement.createChannel',
    args: [expect.objectContaining({id: 'channel1', importance: 5})],
  })
  expect(calls.indexOf('engagement.createChannel')).toBeLessThan(calls.indexOf('engagement.promptForPush'))
  // Otherwise a student who has refused them would see the phone's settings at each start.
  expect(recorded).toContainEqual({call: 'engagement.promptForPush', args: [false]})
  // A live build must not log personal data.
  expect(calls).not.toContain('engagement.setDebugLevel')
})

test('every answered request is timed, and each caller gets its own answer or error', async () => {
  const ask = (path: string) =>
    http.get(`https://quillora.example${path}`).then(
      ({status}) => status,
      ({response}: AxiosError) => response?.status ?? 'no answer',
    )
  timings()
  expect(await ask('/colleges')).toBe(200)
  server.answer = {status: 401, body: {}}
  expect(await ask('/exams')).toBe(401)
  server.answer = 'none'
  expect(await ask('/news')).toBe('no answer')
  expect(timings()).toMatchObject([
    {url: 'https://quillora.example/colleges', method: 'get', status: 200},
    {url: 'https://quillora.example/exams', status: 401},
  ])

  server.answer = {}
  jest.spyOn(requestTiming, 'startTiming').mockReturnValueOnce(undefined)
  expect(await ask('/colleges')).toBe(200)
  expect(timings()).toEqual([])
})

test('a version whose code doesn’t load still fetches the update that fixes it', () => {
  jest.isolateModules(() => {
    jest.doMock('#/core/http', () => {
      throw new Error('Broken')
    })
    expect(() => require('./startUp')).toThrow('Broken')
    const {recorded: calls}: typeof import('#/platform/recorder') = require('#/platform/recorder')
    expect(calls.map(({call}) => call)).toEqual(['updates.fetchUpdate'])
  })
})
