import type {Book, CategoryKeyword} from '../../src/services/ELibraryService'
import {Chance} from '../chance'
import type {Candidate} from '../filters'
import {picture} from '../media'
import {exams} from './exams'
import {branchId, degreeId, studies} from './studies'

export const bookCategories: CategoryKeyword[] = studies.map(({id, name}) => ({id, keyword: name}))

export interface BookRecord extends Book {
  category: number
  toc: string[]
}

/** What is written about a branch. Neighbours on a shelf should not sound alike, so the branches take turns. */
const ABOUT_BRANCH = [
  (branch: string) => `${branch}: a first course`,
  (branch: string) => `Solved questions in ${branch}`,
  (branch: string) => `${branch} in plain words`,
  (branch: string) => `Notes for the last week: ${branch}`,
]
const BOOKS_PER_BRANCH = [0, 1]

const CHAPTERS = [
  'How to use this book',
  'The ideas that everything rests on',
  'Worked examples, from easy to hard',
  'What examiners ask most',
  'Mistakes that cost marks',
  'Formulas and facts on two pages',
  'Three full tests',
  'Answers, with the way to them',
]

const plans = studies.flatMap(({id: category, name, degrees, branches}) => {
  const exam = exams.find(({row}) => row.plan.stream === category)?.row.short_name ?? `${name} entrance`
  const ofBranches = BOOKS_PER_BRANCH.flatMap(round =>
    branches.map((branch, place) => ({
      title: (ABOUT_BRANCH[(place + round) % ABOUT_BRANCH.length] ?? String)(branch),
      branches: [branch],
    })),
  )
  return [
    {title: `${exam}: ten years of solved papers`, branches},
    ...ofBranches,
    {title: `The ${exam} planner for ninety days`, branches},
    {title: `After ${degrees[0]}: twenty careers`, branches},
  ].map((plan, onShelf) => ({...plan, onShelf, category, name, degrees}))
})

export const books: Candidate<BookRecord>[] = plans.map(
  ({title, onShelf, category, name, degrees, branches}, place) => {
    const {between, chance, some} = new Chance(`book ${title}`)
    const id = place + 1
    const row = {
      id,
      title,
      category,
      // Only further down a book may be without a cover.
      image_url: onShelf < 10 || chance() < 0.6 ? picture('book', title) : undefined,
      pdf_url: `/ebooks.com/books/${id}.pdf`,
      ebook_url: `/www.quillora.com/ebooks/${id}`,
      total_downloads: chance() < 0.1 ? between(0, 1) : between(12, 9400),
      subscription_type: 'Free',
      description: [
        `Written for students of ${name} who have little time and no teacher at hand.`,
        'Each chapter begins with what you should know by heart, goes through examples step by step, and ends with questions in the style of the last exams.',
        chance() < 0.7 &&
          'The answers tell not only what is right, but also why the other options are wrong. Teachers from six colleges have read and corrected every page, and a new edition comes with each change of the syllabus.',
      ]
        .filter(Boolean)
        .join(' '),
      toc: some(CHAPTERS, between(5, 8)).map((chapter, index) => `${index + 1}. ${chapter}`),
      entity_id_name: title,
      domain_name: name,
    }
    const facets = {
      content_category: [category],
      degree: degrees.map(degreeId),
      branch: branches.map(branchId),
    }
    return {row, facets: [facets]}
  },
)
