import {AxiosError} from 'axios'
import {onConnectionReport} from '#/platform/connection'
import {http} from './http'

jest.mock('#/platform/connection', () => ({SETTLE_MS: 2100, onConnectionReport: jest.fn()}))

test('on a new connection, requests wait until Android finds hosts again that it has just missed', async () => {
  jest.useFakeTimers()
  const [[report] = []] = jest.mocked(onConnectionReport).mock.calls
  let isOnline = false
  const adapter = jest.fn(async config => {
    if (!isOnline) throw new AxiosError('Network Error', 'ERR_NETWORK', config)
    return {data: 'found', status: 200, statusText: '', headers: {}, config}
  })
  const ask = () => http.get('https://example.com', {adapter})

  await expect(ask()).rejects.toThrow('Network Error')
  report?.(false)
  await expect(ask()).rejects.toThrow('Network Error')
  await jest.advanceTimersByTimeAsync(500)
  isOnline = true
  report?.(true)
  adapter.mockClear()
  const answer = ask()
  await jest.advanceTimersByTimeAsync(1500)
  expect(adapter).not.toHaveBeenCalled()
  await jest.advanceTimersByTimeAsync(100)
  expect((await answer).data).toBe('found')

  // No request has noticed this loss.
  report?.(false)
  report?.(true)
  expect((await ask()).data).toBe('found')
})
