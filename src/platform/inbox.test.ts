/*
 * Checks that two listeners share one start of the inbox, and that a stopped one hears nothing
 * more.
 */
import './testNativeHalves'
import * as CleverTap from 'clevertap-react-native'
import {onInboxChange} from './inbox'

jest.mock('clevertap-react-native')

test('the SDK’s inbox is started once, and its changes are reported as long as a page listens', () => {
  const [first, second] = [jest.fn(), jest.fn()]
  const stop = onInboxChange(first)
  onInboxChange(second)
  expect(CleverTap.initializeInbox).toHaveBeenCalledTimes(1)

  const reports = jest.mocked(CleverTap.addListener).mock.calls.map(([, report]) => report)
  for (const report of reports) report({})
  stop()
  for (const report of reports) report({})
  // Two events are reported twice: the first listener hears only the round before `stop`, the
  // second hears both.
  expect([first, second].map(({mock}) => mock.calls.length)).toEqual([2, 4])
})
