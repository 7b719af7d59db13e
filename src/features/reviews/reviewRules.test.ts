import {problemIn, reviewBodyOf, screenDataOf} from './editor/screenData'
import {SECTIONS} from './editor/sections'
import {mediaPath, uniqueName, validateFiles} from './media/mediaRules'
import {isFacebookPage, isLinkedInPage} from './URLInput'

const LONG = 'x'.repeat(200)

test.each([
  ['placement', 0, '', {about: 'text', message: 'Rating and description both are required.'}],
  ['placement', 80, '', {about: 'text', message: 'Description is mandatory.'}],
  ['placement', 80, LONG.slice(1), {about: 'text', message: 'Description must be at least 200 characters'}],
  ['placement', 0, LONG, {about: 'rating', message: 'Rating is mandatory.'}],
  ['placement', 20, LONG, undefined],
  ['valueForMoney', 0, '', {about: 'rating', message: 'Rating is mandatory.'}],
  ['valueForMoney', 20, '', undefined],
  ['campusLife', 0, LONG, {about: 'rating', message: 'Rating is Mandatory'}],
  ['campusLife', 100, '', undefined],
])('the problem in %s with a rating of %d, case %#', (name, rating, text, problem) => {
  const section = SECTIONS.find(({key}) => key === name) ?? SECTIONS[0]
  const draft = screenDataOf({[section.rating]: rating, [section.text]: text})
  expect(problemIn(section, draft)).toEqual(problem)
})

test('a draft is saved as it was loaded, with defaults for missing fields', () => {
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

test('photos get unique names and paths in the storage, and too many or too large ones a warning', () => {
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

test('only addresses of profiles are valid', () => {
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
