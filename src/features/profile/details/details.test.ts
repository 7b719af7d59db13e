import {calculateCompressionPercent} from './chooseProfilePhoto'
import {DETAIL_CHECKS} from './detailChecks'
import {detailsToSave, personalDetailsOf} from './personalDetails'

test.each<[field: keyof typeof DETAIL_CHECKS, text: string, problem: string]>([
  ['firstName', 'Zoë J. d Souza', 'fine'],
  ['firstName', '', 'First name should be 2 to 30 characters long'],
  ['firstName', ' ', 'First name should be 2 to 30 characters long'],
  ['firstName', 'A1', 'Please enter a valid name'],
  ['firstName', 'José', 'fine'],
  ['firstName', 'A. B', 'fine'],
  ['firstName', '. ', 'fine'],
  ['firstName', 'José×', 'Please enter a valid name'],
  ['firstName', 'A÷', 'Please enter a valid name'],
  ['firstName', 'A..B', 'Please enter a valid name'],
  ['firstName', 'A  B', 'Please enter a valid name'],
  ['firstName', 'Asha  Rani', 'Please enter a valid name'],
  ['lastName', '', 'fine'],
  ['lastName', 'V'.repeat(31), 'Last name should be 2 to 30 characters long'],
  ['aboutUser', 'a'.repeat(100), 'fine'],
  ['aboutUser', 'a'.repeat(101), 'Max character allowed: 100'],
  ['linkedin', '', 'fine'],
  ['linkedin', 'https://www.linkedin.com/in/asha-verma', 'fine'],
  ['linkedin', 'in.linkedin.com/pub/asha_verma', 'fine'],
  ['linkedin', 'https://www.linkedin.com/in/asha/', 'Please enter a valid URL'],
  ['linkedin', 'https://linkedin.com.example/in/asha', 'Please enter a valid URL'],
])('%s "%s": %s', (field, text, problem) => {
  expect(DETAIL_CHECKS[field](text) ?? 'fine').toBe(problem)
})

test('an unchanged "No" for the passport and the gender in any case are saved correctly', () => {
  const saved = (user: object) => detailsToSave(personalDetailsOf(user))
  for (const passport of [0, false, '0'])
    expect(saved({passport, gender: 'FEMALE'})).toMatchObject({passport: 0, gender: 'female'})
  expect(saved({passport: true})).toMatchObject({passport: 1, gender: undefined})
  expect(saved({passport: null})).toMatchObject({passport: null})
})

test('the space that keyboards add after a word isn’t saved', () => {
  const user = {
    first_name: 'Asha ',
    last_name: 'Verma ',
    about: 'I sing. \n',
    media: {linkedin_url: 'linkedin.com/in/asha '},
  }
  expect(detailsToSave(personalDetailsOf(user))).toMatchObject({
    first_name: 'Asha',
    last_name: 'Verma',
    about: 'I sing.',
    linkedin_url: 'linkedin.com/in/asha',
  })
})

test('only photos over 2 MB are compressed', () => {
  const MB = 1024 * 1024
  expect([2 * MB, 2 * MB + 1, 10 * MB].map(calculateCompressionPercent)).toEqual([undefined, 0.2, 0.5])
})
