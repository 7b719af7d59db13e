import {checkImageUrl} from './helpers'
import {MEDIA_URL} from './serviceUrls'

test('a picture’s URL may be complete or only a path', () => {
  expect(checkImageUrl('a.png')).toBe(`${MEDIA_URL}a.png`)
  expect(checkImageUrl('https://site.in/a.png')).toBe('https://site.in/a.png')
  expect([checkImageUrl(''), checkImageUrl(null)]).toEqual(['', ''])
})
