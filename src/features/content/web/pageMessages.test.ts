import {recorded} from '#/platform/recorder'
import {handleEventPushOnMessage, handleShareEventOnMessage} from './pageMessages'

const mockShare = jest.fn(async (_shared: object) => {})
jest.mock('#/platform/share', () => ({share: (shared: object) => mockShare(shared)}))

test('pages can report events and share, and all other messages are ignored', () => {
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
  expect(mockShare).toHaveBeenCalledWith({title: 'News', message: 'News\nhttps://site.in'})
})
