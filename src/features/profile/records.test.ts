import type {EducationHistoryEntry} from '#/services/EditProfileService'
import {generateMissingFieldsText, scoreLine} from './records'

const option = {id: 1, name: 'Anything'}
const whole: EducationHistoryEntry = {
  institution: option,
  institution_type: 'college',
  degree: option,
  score: '8',
  passing_year: option,
}

test.each<[lacks: string, change: EducationHistoryEntry, isCurrent: boolean, text: string]>([
  ['nothing', {}, true, ''],
  [
    'everything of a college',
    {institution: undefined, degree: undefined, score: ''},
    true,
    '+Add Institution Name, degree, score, and other fields',
  ],
  ['the degree of a past education', {degree: undefined}, false, ''],
  [
    'a school',
    {institution: undefined, institution_type: 'school', passing_year: undefined},
    false,
    '+Add School Name, passing year, and other fields',
  ],
])('an education that lacks %s', (_, change, isCurrent, text) => {
  expect(generateMissingFieldsText({...whole, ...change}, isCurrent)).toBe(text)
})

test('a score is shown with its grading type', () => {
  const percentage = {id: 1, name: 'Percentage'}
  expect(scoreLine({grading_type: percentage, score: '88'})).toBe('Percentage: 88%')
  expect(scoreLine({grading_type: {id: 2, name: 'Grades'}, score: {id: 3, value: 'A2'}})).toBe('Grades: A2')
  expect(scoreLine({grading_type: percentage, score: ''})).toBe('')
})
