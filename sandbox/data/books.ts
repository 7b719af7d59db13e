/*
 * Builds the books once, when the module loads. `plans` lists the titles for each field of study,
 * those for its exam and those on its branches, and `books` turns each into a row with the facets
 * to filter by. The title seeds the random details, while the id and the addresses come from the
 * position in the whole list, so a new plan in the middle shifts all later ids.
 */
import type {Book, CategoryKeyword} from '../../src/services/ELibraryService'
import type {Candidate} from '../filters'
import {picture} from '../media'
import {SeededRandom} from '../random'
import {chaptersOf} from './chapters'
import {exams} from './exams'
import {branchId, degreeId, studies} from './studies'

export const bookCategories: CategoryKeyword[] = studies.map(({id, name}) => ({id, keyword: name}))

export interface BookRecord extends Book {
  category: number
  /** The branch that it teaches, unless it prepares for an exam. */
  taught?: string
  /**
   * Numbered lines such as “1. How to use this book”. After the number, the text must be a
   * chapter's exact name, by which `pagesOf` finds the content.
   */
  toc: string[]
}

type Plan = [title: string, about: string]
/** Books about a branch. The branches take turns, so that neighbours in a list have different titles. */
const ABOUT_BRANCH: ((branch: string) => Plan)[] = [
  branch => [
    `${branch}: a first course`,
    `Begins where school ended, and takes you through the first semester of ${branch}. No chapter asks for more than the one before it has taught.`,
  ],
  branch => [
    `Learning ${branch} by doing`,
    `Short tasks in place of long chapters, for everybody who understands ${branch} only once they have tried it. Half an hour an evening is enough.`,
  ],
  branch => [
    `${branch} in plain words`,
    `What your professor meant, told as a friend would tell it. For everybody who has copied a page of ${branch} from the blackboard and understood none of it.`,
  ],
  branch => [
    `Notes for the last week: ${branch}`,
    'A short chapter for each evening, and what you can safely leave out. Small enough for the bus.',
  ],
]
/**
 * The round shifts the choice of title: the first branch gets the titles 0 and 1, the second 1 and
 * 2. Two rounds that differ by the length of `ABOUT_BRANCH` would give a branch the same title
 * twice.
 */
const BOOKS_PER_BRANCH = [0, 1]
/** Additions to the descriptions of some books. */
const MORE = [
  'Teachers from six colleges have read and corrected every page, and a new edition comes with each change of the syllabus.',
  'The answers tell not only what is right, but also why the other options are wrong. That is where most readers say they have learnt the most.',
  'It grew out of the notes of a study group in Kota, which were copied so often that they could hardly be read any more. Now they can.',
  'Where a picture says it better, there is a picture. Where a rule has an exception, it stands right beside it, and not forty pages later.',
] as const

const plans = studies.flatMap(({id: category, name, degrees, branches}) => {
  const exam = exams.find(({row}) => row.plan.stream === category)?.row.short_name ?? `${name} entrance`
  // The rounds are the outer loop, so two branches A and B come as A, B, A, B, and not as A, A, B,
  // B.
  const ofBranches = BOOKS_PER_BRANCH.flatMap(round =>
    branches.map((branch, place) => ({
      plan: ABOUT_BRANCH[(place + round) % ABOUT_BRANCH.length]?.(branch) ?? [branch, ''],
      branches: [branch],
      taught: branch,
    })),
  )
  const forExam: Plan[] = [
    [
      `${exam}: ten years of solved papers`,
      `Every paper of ${exam} since it was first held like this, with solutions and the time that a good student needs for each part.`,
    ],
    [
      `The ${exam} planner for ninety days`,
      `One page for each day until ${exam}: what to read, what to solve, and when to stop. It leaves the Sundays free.`,
    ],
    [
      `Twelve tests for ${exam}`,
      `As long and as hard as the real ${exam}, and marked in the same way. Take one a week, at the hour of the exam.`,
    ],
  ]
  // The solved papers open the shelf, and the other exam books close it. With four branches, the
  // papers are at 0, the branches' books at 1 to 8 and the rest at 9 and 10, so only the last may
  // lack a cover. These books teach no single branch, but carry all of them for the filters.
  const [papers, ...others] = forExam.map(plan => ({plan, branches, taught: undefined}))
  return [...(papers ? [papers] : []), ...ofBranches, ...others].map((book, onShelf) => ({
    ...book,
    onShelf,
    category,
    name,
    degrees,
  }))
})

export const books: Candidate<BookRecord>[] = plans.map(
  ({plan: [title, about], onShelf, category, name, degrees, branches, taught}, place) => {
    // The draws follow the order of the fields below, so moving a field changes the values of
    // others. The check of `onShelf` skips one draw for the first ten books.
    const {between, chance, one, some} = new SeededRandom(`book ${title}`)
    const id = place + 1
    const row = {
      id,
      title,
      category,
      taught,
      // Only books further down in a list may lack a cover.
      image_url: onShelf < 10 || chance() < 0.6 ? picture('book', title) : undefined,
      pdf_url: `/ebooks.com/books/${id}.pdf`,
      ebook_url: `/www.quillora.com/ebooks/${id}`,
      total_downloads: chance() < 0.1 ? between(0, 1) : between(12, 9400),
      subscription_type: 'Free',
      description: chance() < 0.7 ? `${about} ${one(...MORE)}` : about,
      toc: some(chaptersOf(taught), between(5, 7)).map((chapter, index) => `${index + 1}. ${chapter}`),
      entity_id_name: title,
      domain_name: name,
    }
    // The ids come from the same functions that others use for links and filters, so a book for an
    // exam has every branch of its field here, and a book on a branch just that one.
    const facets = {
      content_category: [category],
      degree: degrees.map(degreeId),
      branch: branches.map(branchId),
    }
    return {row, facets: [facets]}
  },
)
