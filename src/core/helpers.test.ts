import {recordingServer} from '#/services/recordingServer'
import {checkImageUrl, fetchLatestVersion} from './helpers'
import {MEDIA_URL} from './serviceUrls'

jest.mock('#/platform/device', () => ({appVersion: '1.9.0'}))

const server = recordingServer()

test('pictures are named by address or by path', () => {
  expect(checkImageUrl('a.png')).toBe(`${MEDIA_URL}a.png`)
  expect(checkImageUrl('https://site.in/a.png')).toBe('https://site.in/a.png')
  expect([checkImageUrl(''), checkImageUrl(null)]).toEqual(['', ''])
})

test.each([
  ['1.10.0', true],
  ['1.9.1', true],
  ['2', true],
  [1.91, true],
  ['1.9.0', false],
  ['1.9', false],
  ['1.8.12', false],
  ['soon', false],
])('1.9.0 is older than %s: %s', async (latest_version, isNew) => {
  const android = {latest_version, force_update: true}
  server.answer = {body: {data: {android}}}
  expect(await fetchLatestVersion()).toEqual(isNew ? android : undefined)
})

test('without an answer about this phone there is no newer version', async () => {
  for (const answer of [
    'none',
    {status: 500},
    {body: {}},
    {body: {data: {ios: {latest_version: '9'}}}},
  ] as const) {
    server.answer = answer
    expect(await fetchLatestVersion()).toBeUndefined()
  }
})
