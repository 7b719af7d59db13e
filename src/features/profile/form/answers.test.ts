import {fieldsAt, isComplete, matchesAnswers, savedAnswers} from './answers'
import {type Answers, EducationHistoryData} from './fieldTables'
import {educationScoreProblem, examScoreProblem} from './scores'

const ALL: Answers = Object.fromEntries(
  EducationHistoryData.map(({name}, index) => [name, {id: index + 1, name: `Option ${index + 1}`}]),
)

test.each([
  [10, 'education_level, school, board, passing_year, grading_type, score'],
  [12, 'education_level, aspiring_stream, school, board, passing_year, grading_type, score'],
  [13, 'education_level, school, board, passing_year, grading_type, score'],
  [14, 'education_level, stream, branch, college, passing_year, grading_type, score'],
  [17, 'education_level, stream, degree, branch, college, passing_year, grading_type, score'],
])('an education at level %d is saved with %s', (level, saved) => {
  const fields = fieldsAt(EducationHistoryData, level)
  expect(Object.keys(savedAnswers(fields, ALL)).join(', ')).toBe(saved)
  expect(isComplete(fields, ALL)).toBe(true)
  expect(isComplete(fields, {...ALL, passing_year: null})).toBe(false)
  // The score is optional.
  expect(isComplete(fields, {...ALL, school_board: null, grading_type: null, score: ''})).toBe(true)
})

test('a score is saved without an unfinished decimal’s point, a grade by its name, and a cleared one as null', () => {
  const saved = (score: Answers[string]) =>
    savedAnswers(
      EducationHistoryData.filter(({name}) => name === 'score'),
      {score},
    ).score
  expect(['88.', {id: 2, name: 'A2'}, null, undefined].map(saved)).toEqual(['88', 'A2', null, undefined])
})

test('a saved entry matches the answers that were posted, and no others', () => {
  const school = {id: 5, name: 'Anvira School'}
  const entry = {school, college: school, stream: null, score: '88'}
  expect(matchesAnswers(entry, {school, college: null, stream: null, score: '88 '})).toBe(true)
  expect(matchesAnswers(entry, {school: {id: 6, name: 'Anvira School'}, score: '88'})).toBe(false)
  expect(matchesAnswers(entry, {school, score: '89'})).toBe(false)
})

const problems = {education: educationScoreProblem, exam: examScoreProblem}

test.each<[form: keyof typeof problems, grading: string, fine: string, wrong: string, problem: string]>([
  ['education', 'CGPA/10', '0 9. 9.25 10', '10.5', 'score must be between 0 and 10'],
  ['education', 'Score', '5000', '5000.5', 'Score must be between 0 and 5000'],
  ['education', 'Percentage', '88.125', '007', 'Percentage must be between 0 and 100'],
  ['education', 'Percentile', '99.9999', '101', 'Percentile must be between 0 and 100'],
  ['education', 'Something new', '123456', '1.2.3 ... -5 7a', 'Invalid score'],
  ['exam', 'Percentage', '0 07 99.99 100', '007 100.5 55.555', 'Invalid percentage'],
  ['exam', 'Score', '999.99 1000 4999.99 5000', '5000.5 1.234', 'Invalid score'],
  ['exam', 'Marks', '1000', '5001', 'Invalid marks'],
  ['exam', 'Rank', '1 999999 1500000 2000000', '0 12.5 007 2000001', 'Invalid rank'],
])('in the form of an %s, %s accepts %s, but not %s', (form, grading, fine, wrong, problem) => {
  const check = (scores: string) => scores.split(' ').map(score => problems[form](score, grading))
  expect(new Set(check(fine))).toEqual(new Set([undefined]))
  expect(new Set(check(wrong))).toEqual(new Set([problem]))
})
