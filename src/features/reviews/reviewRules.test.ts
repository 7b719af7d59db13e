import {problemIn, reviewBodyOf, screenDataOf} from './editor/screenData'
import {SECTIONS} from './editor/sections'
import {mediaPath, uniqueName, validateFiles} from './media/mediaRules'
import {isFacebookPage, isLinkedInPage} from './URLInput'

const LONG = 'x'.repeat(200)

test.each([
  ['placement', 0, '', 'Rating and description both are required.'],
  ['placement', 80, '', 'Description is mandatory.'],
  ['placement', 80, LONG.slice(1), 'Description must be at least 200 characters'],
  ['placement', 0, LONG, 'Rating is mandatory.'],
  ['placement', 20, LONG, undefined],
  ['valueForMoney', 0, '', 'Rating is mandatory.'],
  ['valueForMoney', 20, '', undefined],
  ['campusLife', 0, LONG, 'Rating is Mandatory'],
  ['campusLife', 100, '', undefined],
])('in %s, a rating of %d and such a text: %#', (name, rating, text, problem) => {
  const section = SECTIONS.find(({key}) => key === name) ?? SECTIONS[0]
  const draft = screenDataOf({[section.rating]: rating, [section.text]: text})
  expect(problemIn(section, draft)).toBe(problem)
})

test('a draft goes back to the server as it came, whatever was left out', () => {
  const stored = {
    college_infra: 'Fine',
    placements: null,
    academics: [],
    infra_rating: '80',
    placement_rating: 60,
    faculty_rating: null,
    recommend_this_college: 0,
    referral_code: 7,
  }
  expect(Object.entries(reviewBodyOf(screenDataOf(stored)))).toEqual([
    ['anything_else', ''],
    ['college_infra', 'Fine'],
    ['placements', ''],
    ['academics', ''],
    ['value_for_money', ''],
    ['campus_life', ''],
    ['overall_rating', 28],
    ['infra_rating', 80],
    ['placement_rating', 60],
    ['faculty_rating', 0],
    ['affordability_rating', 0],
    ['college_life_rating', 0],
    ['recommend_this_college', 0],
    ['referral_code', '7'],
  ])
  expect(screenDataOf({}).recommend_this_college).toBeNull()
})

test('photos are named apart, found in the storage, and only warned of when there are too many', () => {
  const taken = new Set(['a.b.png', 'a-2.b.png', 'photo', '.png'])
  expect(['new.png', 'a.b.png', 'photo', '.png'].map(name => uniqueName(name, taken))).toEqual([
    'new.png',
    'a.b-2.png',
    'photo-2',
    '-2.png',
  ])
  expect(mediaPath('reviews/2026/a.jpg')).toBe('2026/a.jpg')

  const photo = {size: 20_000_000}
  expect(validateFiles([photo, photo])).toBeUndefined()
  expect(validateFiles([photo, photo, photo])).toBe('Total size of all files exceeds 50 MB.')
  expect(validateFiles([{}, photo, photo, photo])).toBeUndefined()
  expect(validateFiles(Array(21).fill({}))).toBe('You can only upload up to 20 files.')
})

test('a profile is told from any other address', () => {
  const right = [
    'https://www.facebook.com/asha.v',
    'fb.me/a',
    'facebook.com/pages/x/1',
    'facebook.com/#!/asha',
  ]
  expect(right.filter(isFacebookPage)).toEqual(right)
  expect(
    ['facebook.com/', 'facebook.com/?id=1', 'Facebook.com/asha', 'x.com/asha'].filter(isFacebookPage),
  ).toEqual([])
  expect(['linkedin.com/in/asha', 'linkedin.com/company/x'].map(isLinkedInPage)).toEqual([true, false])
})
