/** What counts as a score, by the name of its grading type. */
interface Rule {
  most: number
  /** Ranks begin with 1, and there is none between two. */
  isRank?: true
  /** After the point; without it, any number of them. */
  decimals?: number
  problem: string
}

const upTo = (most: number, what = 'score'): Rule => ({
  most,
  problem: `${what} must be between 0 and ${most}`,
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
  Percentage: {most: 100, decimals: 2, problem: 'Invalid percentage'},
  Percentile: {most: 100, decimals: 2, problem: 'Invalid percentile'},
  Score: {most: 5000, decimals: 2, problem: 'Invalid score'},
  Marks: {most: 5000, decimals: 2, problem: 'Invalid marks'},
  Rank: {most: 2_000_000, isRank: true, problem: 'Invalid rank'},
}

const NUMBER = /^\d+(?:\.(\d+))?$/
const RANK = /^[1-9]\d*$/

const checkedBy = (rules: Record<string, Rule>) => (score: string, grading?: string) => {
  if (!score) return
  const [, decimals = ''] = score.match(NUMBER) ?? []
  if (!NUMBER.test(score)) return 'Invalid score'
  const rule = rules[grading ?? '']
  if (!rule) return
  const fits =
    Number(score) <= rule.most &&
    decimals.length <= (rule.decimals ?? Infinity) &&
    !score.startsWith('00') &&
    (!rule.isRank || RANK.test(score))
  return fits ? undefined : rule.problem
}

/** What is wrong with a score; nothing, if it is fine or still missing. */
export const educationScoreProblem = checkedBy(IN_EDUCATION)
export const examScoreProblem = checkedBy(IN_EXAMS)
