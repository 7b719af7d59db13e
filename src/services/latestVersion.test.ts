/*
 * Checks fetchLatestVersion against a local server while the app's own version is fixed at 1.9.0.
 */
import {endLoginScope} from '#/core/loginScope'
import {fetchLatestVersion} from './latestVersion'
import {recordingServer} from './recordingServer'

jest.mock('#/platform/device', () => ({appVersion: '1.9.0'}))

const server = recordingServer()

// Versions are compared as text split at the dots: the number 1.91 has the parts 1 and 91, and 9 <
// 91 makes it newer. "soon" becomes NaN, and 1 < NaN is false.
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

test('without an answer for this platform there is no newer version', async () => {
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

test('a log-out meanwhile doesn’t hide a new version', async () => {
  const release = server.hold()
  const latest = fetchLatestVersion()
  const android = {latest_version: '2.0.0', force_update: true}
  // The empty text matches any address. This isn't awaited yet, so that the log-out comes before
  // the answer.
  const released = release('', {body: {data: {android}}})
  endLoginScope()
  await released
  expect(await latest).toEqual(android)
})
