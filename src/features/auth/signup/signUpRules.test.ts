import {answerKeys, withAnswer} from './answers'
import {missingFields, stepFields} from './questions'
import {isValidText, typedText} from './typedTexts'
import {nextUpdateStep} from './updateRouting'

afterEach(() => jest.useRealTimers())

const names = (fields: {name: string}[]) => fields.map(({name}) => name).join(' ')

test.each([
  // Domain, level, date; the questions of the second and the third step.
  [18, 7, '2026-05-01', 'education_level', ''],
  [18, 7, '2026-03-01', 'education_level passing_year', ''],
  [15, 10, '2026-04-01', 'education_level passing_year aspiring_stream', 'education_interest'],
  [15, 13, '2026-05-01', 'passing_year', 'education_interest'],
  ['18', 12, '2026-05-01', 'education_level', 'education_interest interested_in'],
  [
    16,
    22,
    '2026-05-01',
    'education_level degree_pursue',
    'education_interest country target_year passport work_experience interested_in',
  ],
  [
    16,
    11,
    '2026-04-01',
    'education_level passing_year aspiring_stream',
    'education_interest country passport interested_in',
  ],
  [20, 12, '2026-05-01', '', ''],
  [18, 33, '2026-05-01', '', ''],
])('the questions for domain %s and level %i on %s', (domain, level, day, second, third) => {
  jest.useFakeTimers({now: new Date(`${day}T12:00`)})
  expect(names(stepFields(2, domain, level))).toBe(second)
  expect(names(stepFields(3, domain, level))).toBe(third)
})

test('the questions for an incomplete profile are in the order of the form', () => {
  const required = ['interested_in', 'current_url', 'name', 'target_year', 'domain']
  expect(names(missingFields(required, {name: 'Asha', target_year: undefined}))).toBe(
    'target_year interested_in',
  )
})

test('a new answer replaces the field’s old one, and an empty one removes it', () => {
  let answers = withAnswer([], {field: 'name', value: 'A'})
  answers = withAnswer(answers, {field: 'country', values: [{id: 1, value: 'Canada'}]})
  answers = withAnswer(answers, {field: 'name', value: 'Asha'})
  expect(answerKeys([], answers)).toEqual({name: 'Asha', country: [1]})
  answers = withAnswer(answers, {field: 'country', values: []})
  answers = withAnswer(answers, {field: 'name', value: ''})
  expect(answers).toEqual([])
  expect(answerKeys(stepFields(3, 18, 12), answers)).toEqual({interested_in: []})
})

test.each([
  ['name', 'Ash', 'Asha 2  Rao!', 'Asha Rao'],
  ['name', 'Ash', 'A'.repeat(61), 'Ash'],
  ['email', 'a@b', 'a@b@', 'a@b'],
  ['email', 'a', '', ''],
  ['mobile', '98', '98-a7', '987'],
  ['mobile', '9876543210', '98765432101', '9876543210'],
  ['mobile', '', '+91 98765-43210', '9876543210'],
])('%s: "%s" changed to "%s" becomes "%s"', (field, before, typed, after) => {
  expect(typedText(field)?.clean(typed, before)).toBe(after)
})

test('a single letter is no name, with or without a space', () => {
  expect(['A', 'A ', '', 'Al', 'Al '].filter(name => isValidText('name', name))).toEqual(['Al', 'Al '])
})

test.each([
  [{submit: true, required_field: ['name']}, 'submit', 'askMore'],
  [{required_field: ['name'], user_session_data: {}}, 'askMore', 'askMore'],
  [{required_field: [], user_session_data: {}, ask_update_profile: true}, 'signIn', 'signIn'],
  [{}, 'goHome', 'goHome'],
  [{submit: true, ask_update_profile: true}, 'submit', undefined],
  [{ask_update_profile: true}, undefined, undefined],
])(
  'the next step after the answer %j to a profile update is never a second final post',
  (data, first, final) => {
    expect([nextUpdateStep(data), nextUpdateStep(data, true)]).toEqual([first, final])
  },
)
