/*
 * Joins the ids of a student's bookmarks with the sandbox's data, so that the app gets full rows
 * in one answer. The route reads one list of ids per kind, a shared helper finds the records in
 * reverse order of the ids, and a mapper per kind renames the fields to those the app expects. An
 * id without a record is dropped silently, so a list can be shorter than its bookmarks.
 */
import type {
  MyActivityRecord,
  SavedArticleRow,
  SavedCollegeRow,
  SavedExamRow,
} from '../../src/services/MyActivityRepo'
import {signedInUser} from '../accounts'
import {articleAddress, articleCategories, articles} from '../data/articles'
import {books} from '../data/books'
import {type CollegeRecord, colleges} from '../data/colleges'
import {collegesAbroad} from '../data/collegesAbroad'
import {exams} from '../data/exams'
import {dateText} from '../days'
import type {Candidate} from '../filters'
import {answer, service} from '../service'
import {shortlistOf} from '../shortlist'
import {readBooks} from './ebooks'

/** Returns the rows with these ids, the last id first. */
const picked = <Row>(rows: Row[], idOf: (row: Row) => number, ids: number[]) =>
  ids.toReversed().flatMap(id => rows.find(row => idOf(row) === id) ?? [])

/**
 * Serves Indian and foreign colleges alike; the caller passes the market to search. The location
 * is joined by a comma without a space, as in "Pune,Maharashtra". Images become a list in any
 * case: none gives an empty one, a single image a list of one, and a list stays as it is.
 */
const savedColleges = (market: Candidate<CollegeRecord>[], ids: number[]) =>
  picked(market, ({row}) => row.college_id, ids).map(({row}): SavedCollegeRow => {
    const {college_id, displayName, city, state, college_image, overview_url, establishment_year, ...rest} =
      row
    const {rating, rank_qlr, course_count, degree_count, exams, ownership} = rest
    return {
      id: college_id,
      name: displayName,
      location: [city, state].join(),
      images: [college_image ?? []].flat(),
      year_of_establishment: establishment_year,
      degrees_count: degree_count ?? undefined,
      url: overview_url,
      rating,
      rank_qlr,
      course_count,
      exams,
      ownership,
    }
  })

const savedExams = (ids: number[]) =>
  picked(exams, ({row}) => row.exam_id, ids).map(({row}): SavedExamRow => {
    // The mode is the value of the entry for the exam itself, and stays undefined if there is
    // none.
    const {exam_id, exam_name, short_name, url, logo, examination_type, mode} = row
    return {
      exam_id,
      exam_name,
      short_name,
      url,
      logo,
      exam_logo: logo,
      examination_type,
      start_date: row.event_start_date,
      end_date: row.event_end_date,
      mode: mode?.find(({mode_type}) => mode_type === 'Exam')?.mode_value,
      freq_of_conduct: row.frequency,
      exam_conducting_body: row.conducting_body,
    }
  })

const savedArticles = (ids: number[]) =>
  picked(articles, ({id}) => id, ids).map((article): SavedArticleRow => {
    const {id, title, image, category, author, time} = article
    return {
      id,
      title,
      image,
      main_category: [{keyword_name: articleCategories.get(category) ?? ''}],
      is_premium: 0,
      url: articleAddress(article),
      author_name: author,
      updated: dateText(time),
    }
  })

/** The student's bookmarks with all their details. */
export const activity = service('dashboard', app => {
  app.get('/api/1/dashboard/user/shortlisted/detail', async request => {
    const {id} = signedInUser(request)
    // Books come from the student's reading list instead of a shortlist, and their rows are sent
    // unchanged.
    return answer<MyActivityRecord>({
      shortlisted_indian_colleges: savedColleges(colleges, shortlistOf(id, 'indian_college')),
      shortlisted_abroad_colleges: savedColleges(collegesAbroad, shortlistOf(id, 'abroad_college')),
      shortlisted_exams: savedExams(shortlistOf(id, 'exam')),
      shortlisted_ebook: picked(books, ({row}) => row.id, readBooks(id)).map(({row}) => row),
      shortlisted_articles: savedArticles(shortlistOf(id, 'article')),
    })
  })
})
