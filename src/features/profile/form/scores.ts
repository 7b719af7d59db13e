/** The validation of a score, by its grading type. */
interface Rule {
  max: number
  /** Only whole numbers from 1 on. */
  isRank?: true
  /** The most decimal places. The default is no limit. */
  decimals?: number
  problem: string
}

const upTo = (max: number, what = 'score'): Rule => ({
  max,
  problem: `${what} must be between 0 and ${max}`,
})

const IN_EDUCATION: Record<string, Rule> = {
  'CGPA/10': upTo(10),
  'CGPA/9': upTo(9),
  'CGPA/7': upTo(7),
  'CGPA/4': upTo(4),
  Score: upTo(5000, 'Score'),
  Percentage: upTo(100, 'Percentage'),
  Percentile: upTo(100, 'Percentile'),
}
const IN_EXAMS: Record<string, Rule> = {
  Percentage: {max: 100, decimals: 2, problem: 'Invalid percentage'},
  Percentile: {max: 100, decimals: 2, problem: 'Invalid percentile'},
  Score: {max: 5000, decimals: 2, problem: 'Invalid score'},
  Marks: {max: 5000, decimals: 2, problem: 'Invalid marks'},
  Rank: {max: 2_000_000, isRank: true, problem: 'Invalid rank'},
}

/** May end with the point of a decimal that is still being typed. */
const NUMBER = /^\d+(?:\.(\d*))?$/
const RANK = /^[1-9]\d*$/

const checkedBy = (rules: Record<string, Rule>) => (score: string, grading?: string) => {
  if (!score) return
  const [, decimals = ''] = score.match(NUMBER) ?? []
  if (!NUMBER.test(score)) return 'Invalid score'
  const rule = rules[grading ?? '']
  if (!rule) return
  const isValid =
    Number(score) <= rule.max &&
    decimals.length <= (rule.decimals ?? Infinity) &&
    !score.startsWith('00') &&
    (!rule.isRank || RANK.test(score))
  return isValid ? undefined : rule.problem
}

/** Returns the error for a score, or undefined if it is valid or empty. */
export const educationScoreProblem = checkedBy(IN_EDUCATION)
export const examScoreProblem = checkedBy(IN_EXAMS)
