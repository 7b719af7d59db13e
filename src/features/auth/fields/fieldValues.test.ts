import {
  checkFieldsValidation,
  getCurrentMonth,
  getFieldLabel,
  getFieldValue,
  getInputFieldsParams,
  getTertiaryCheckboxParams,
} from './fieldValues'
import {type FieldName, type SelectedField, UpdateProfileFields} from './profileFields'

const science = {id: 1, value: 'Science'}

test.each<[SelectedField, object | undefined]>([
  [{field: 'name', value: 'Asha'}, {name: 'Asha'}],
  [{field: 'passing_year', id: 3, value: '2027'}, {passing_year: '2027'}],
  [{field: 'aspiring_stream', ...science}, {aspiring_stream: 1}],
  [
    {field: 'education_interest', ...science, domain_id: 18, is_group: false},
    {degree_interested: 1, domain_id: 18, is_group: false, education_interest: true},
  ],
  [{field: 'interested_in', values: [{...science, preference_id: 5}]}, {interested_in: [5]}],
  [{field: 'interested_in'}, {interested_in: []}],
  [{field: 'work_experience', id: 3}, {work_experience: '3'}],
  [{field: 'location', id: 7, location_id: 1007}, {location: 1007}],
  [{field: 'country', values: [{id: 4, value: 'Australia'}, science]}, {country: [4, 1]}],
  [{field: 'country', id: 4}, {country: 4}],
  [{field: 'passport', id: 1}, {passport: 1}],
  [{field: 'passport', id: 0}, {passport: 0}],
  [
    {field: 'checkbox_id', id: 9, status: null},
    {checkbox_id: 9, checkbox_status: false},
  ],
  [
    {field: 'checkbox_id', id: 9, status: 1},
    {checkbox_id: 9, checkbox_status: true},
  ],
  [{field: 'current_url', value: 'x'}, undefined],
])('%j is posted as %j', (answer, keys) => expect(getFieldValue(answer)).toEqual(keys))

test.each<[FieldName, number | undefined, string]>([
  ['passing_year', 13, '12th Passed In'],
  ['passing_year', 10, '10th Passing Year'],
  ['passing_year', undefined, 'Passing Year'],
  ['aspiring_stream', 11, 'Class 11th Stream'],
  ['aspiring_stream', 9, 'Stream Interest for Class 11th'],
  ['aspiring_stream', undefined, 'Stream Interest'],
  ['education_interest', 10, 'College Education Stream'],
  ['education_interest', 11, 'Course interest for College'],
  ['degree_pursue', 21, 'UG Degree Pursuing'],
  ['degree_pursue', 22, 'UG Degree Completed'],
  ['degree_pursue', 28, 'PG Degree Pursuing'],
  ['degree_pursue', 29, 'PG Degree Completed'],
  ['target_year', 14, 'College Admissions Target Year'],
])('the label of %s on level %s is "%s"', (name, level, heading) => {
  for (const field of UpdateProfileFields.filter(other => other.name === name)) {
    expect(getFieldLabel(field, [{field: 'education_level', id: level}])).toBe(heading)
    expect(getFieldLabel(field, [], {education_level: level && `${level}`})).toBe(heading)
  }
})

test('a form is complete when all its fields except the interests have answers', () => {
  const fields = UpdateProfileFields.filter(({name}) => ['target_year', 'interested_in'].includes(name))
  expect(checkFieldsValidation(fields, [])).toBe(false)
  expect(checkFieldsValidation(fields, [{field: 'target_year', id: 1}])).toBe(true)
  expect(checkFieldsValidation([], [])).toBe(true)
  expect(checkFieldsValidation(undefined, [])).toBe(false)
})

test('known values take precedence over answers in a query', () => {
  const answers = [
    {field: 'education_level', id: 12},
    {field: 'target_year', id: 2},
  ]
  expect(getInputFieldsParams({name: 'target_year'}, {current_url: 'x', user_id: 5}, answers)).toEqual({
    field: 'target_year',
    current_url: 'x',
    education_level: 12,
    user_id: 5,
  })
  expect(getInputFieldsParams({name: 'target_year'}, {education_level: 10}, answers)).toMatchObject({
    education_level: 10,
  })
  expect(getTertiaryCheckboxParams({state_id: 3}, answers)).toEqual({
    state_id: 3,
    level_id: 12,
    target_year: 2,
  })
})

test('the month has its English name on every device', () => {
  jest.useFakeTimers({now: new Date(2027, 2, 15)})
  expect(getCurrentMonth()).toBe('March')
  jest.useRealTimers()
})
