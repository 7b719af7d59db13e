import {textOf, wholeRecords} from '#/core/records'
import type {Article} from '#/services/ArticleService'
import type {Book} from '#/services/ELibraryService'
import type {Exam} from '#/services/Exam'
import type {
  MyActivityRecord,
  SavedArticleRow,
  SavedCollegeRow,
  SavedExamRow,
} from '#/services/MyActivityRepo'
import type {CollegeTuple} from '#/shared/colleges/records'

/** An article with the address of its page. */
export type SavedArticle = Article & Pick<SavedArticleRow, 'url'>

/** A saved item, converted to the record that the cards of the listings take. */
export type SavedItem =
  | {kind: 'indian_college' | 'abroad_college'; id: number; thing: CollegeTuple}
  | {kind: 'exam'; id: number; thing: Exam}
  | {kind: 'ebook'; id: number; thing: Book}
  | {kind: 'article'; id: number; thing: SavedArticle}

const college =
  (kind: 'indian_college' | 'abroad_college') =>
  ({id, name, location, images, year_of_establishment, degrees_count, url, ...row}: SavedCollegeRow) => {
    const [city, state] = `${location ?? ''}`.split(',').map(part => part.trim())
    const thing: CollegeTuple = {
      ...row,
      college_id: id,
      displayName: name,
      city,
      state,
      college_image: images,
      establishment_year: year_of_establishment,
      degree_count: degrees_count,
      overview_url: textOf(url),
    }
    return {kind, id, thing} satisfies SavedItem
  }

const exam = (row: SavedExamRow): SavedItem => {
  const {exam_logo, start_date, end_date, mode, freq_of_conduct, exam_conducting_body, ...rest} = row
  const thing: Exam = {
    ...rest,
    logo: rest.logo || exam_logo,
    event_start_date: start_date,
    event_end_date: end_date,
    mode: textOf(mode) ? [{mode_value: textOf(mode)}] : undefined,
    frequency: freq_of_conduct,
    conducting_body: exam_conducting_body,
    shortlisted: true,
  }
  return {kind: 'exam', id: row.exam_id, thing}
}

/** The server may leave out `is_downloaded`, since it is true for all of these. */
const ebook = (row: Book): SavedItem => ({kind: 'ebook', id: row.id, thing: {...row, is_downloaded: true}})

const article = (row: SavedArticleRow): SavedItem => ({
  kind: 'article',
  id: row.id,
  thing: {...row, article_id: row.id, image_url: row.image},
})

/** The labels of the tabs. The first tab with an item opens. */
export const TABS = ['Indian colleges', 'Colleges abroad', 'Exams', 'My Reads', 'Saved articles'] as const
type SavedTab = (typeof TABS)[number]

export const tabsOf = (record: MyActivityRecord = {}): Record<SavedTab, SavedItem[]> => ({
  'Indian colleges': wholeRecords(record.shortlisted_indian_colleges, 'id').map(college('indian_college')),
  'Colleges abroad': wholeRecords(record.shortlisted_abroad_colleges, 'id').map(college('abroad_college')),
  Exams: wholeRecords(record.shortlisted_exams, 'exam_id').map(exam),
  'My Reads': wholeRecords(record.shortlisted_ebook, 'id').map(ebook),
  'Saved articles': wholeRecords(record.shortlisted_articles, 'id').map(article),
})
