import {eraseCookie} from './webCookies'

const mockStore = {clearByName: jest.fn(), set: jest.fn()}
jest.mock('@preeternal/react-native-cookie-manager', () => ({__esModule: true, default: mockStore}))

test('on a phone that can’t delete a cookie, it is overwritten with an expired one', async () => {
  const site = {address: 'https://www.quillora.example', domain: '.quillora.example'}
  mockStore.clearByName.mockResolvedValueOnce(true)
  await eraseCookie(site, 'sessionid')
  expect(mockStore.set).not.toHaveBeenCalled()

  mockStore.clearByName.mockRejectedValueOnce(new Error('not_supported'))
  await eraseCookie(site, 'sessionid')
  expect(mockStore.set).toHaveBeenCalledWith(site.address, {
    name: 'sessionid',
    value: '',
    domain: '.quillora.example',
    path: '/',
    expires: '1970-01-01T00:00:00.000Z',
  })
})
