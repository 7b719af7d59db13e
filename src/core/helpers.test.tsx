import {act, renderHook} from '@testing-library/react-native'
import {recorded} from '#/platform/recorder'
import {recordingServer} from '#/services/recordingServer'
import {
  checkImageUrl,
  fetchLatestVersion,
  handleEventPushOnMessage,
  handleShareEventOnMessage,
  useDebounced,
} from './helpers'
import {MEDIA_URL} from './serviceUrls'

const mockShare = jest.fn(async (_shared: object) => {})
jest.mock('#/platform/share', () => ({share: (shared: object) => mockShare(shared)}))
jest.mock('#/platform/device', () => ({appVersion: '1.9.0'}))

const server = recordingServer()

test('only a value that has settled counts', () => {
  jest.useFakeTimers()
  const {result, rerender} = renderHook(({value}: {value: string}) => useDebounced(value, 400), {
    initialProps: {value: 'b'},
  })
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTime(milliseconds))
  for (const value of ['ba', 'ban', 'bank']) {
    rerender({value})
    pass(100)
  }
  pass(299)
  expect(result.current).toBe('b')
  pass(1)
  expect(result.current).toBe('bank')
  jest.useRealTimers()
})

test('pictures are named by address or by path', () => {
  expect(checkImageUrl('a.png')).toBe(`${MEDIA_URL}a.png`)
  expect(checkImageUrl('https://site.in/a.png')).toBe('https://site.in/a.png')
  expect([checkImageUrl(''), checkImageUrl(null)]).toEqual(['', ''])
})

test('pages may report events and share, and post what else they like', () => {
  const strange = [
    'AJAX Call Completed',
    'null',
    '7',
    '{"event": "No properties"}',
    '{"event": "Text", "properties": "text"}',
    '{"event": 7, "properties": {}}',
    '{"type": "share"}',
    '{"type": "like", "data": {"title": "News", "url": "https://site.in"}}',
  ]
  for (const message of strange) {
    handleEventPushOnMessage(message)
    handleShareEventOnMessage(message)
  }
  expect(recorded).toEqual([])
  expect(mockShare).not.toHaveBeenCalled()

  handleEventPushOnMessage('{"event": "Apply Clicked", "properties": "{\\"college\\": 3}"}')
  expect(recorded).toContainEqual({call: 'analytics.logEvent', args: ['apply_clicked', {college: 3}]})
  handleShareEventOnMessage('{"type": "share", "data": {"title": "News", "url": "https://site.in"}}')
  expect(mockShare).toHaveBeenCalledWith({
    title: 'News',
    message: 'News\nhttps://site.in',
    url: 'https://site.in',
  })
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
