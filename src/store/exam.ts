/*
 * Holds the answers for the exam screens: the listing, its filters, saved exams and brochures.
 * Each thunk writes to its own slot, and the slice's common rules decide which statuses count as
 * success and what is kept of a failure. The listing also goes through `updatesToggles`, which
 * gets a function that reads an exam's bookmark from the answer.
 */
import {isSet, listOf} from '#/core/records'
import {Exam, type ExamListing} from '#/services/Exam'
import type {FilterMap} from '#/services/ListingServices'
import {bookmarkOf} from './dashboardCommon'
import {actions, fields, lastOutcome, requestSlice, tidy, type} from './requestSlice'
import {body, innerData, message, WRITE} from './requests'
import {updatesToggles} from './toggles'

const slice = requestSlice(
  'ExamReducer',
  'exam',
  {
    listing: {
      ...fields('getListing'),
      ...actions('getExamListing'),
      clear: 'clearExamListingData',
      holds: type<ExamListing>(),
      shape: tidy,
      idle: false,
    },
    filters: {
      ...fields('filterListing'),
      error: 'filterListingFailure',
      ...actions('getExamFilter'),
      clear: 'clearFilterData',
      holds: type<{data: FilterMap}>(),
      shape: tidy,
      idle: false,
    },
    // Several cards may save at once, so each clears only its own exam's answer.
    shortlist: {
      data: 'shortlistData',
      error: 'shortlistError',
      success: 'postShortlistExamSuccess',
      failure: 'postShortlistExamFailure',
      clear: 'clearShortlistData',
      holds: type<{entity_id: number | string}>(),
      shape: lastOutcome,
      sideBySide: true,
    },
    brochure: {
      ...fields('brochureDownload'),
      ...actions('getExamBrochureDownload'),
      clear: 'clearExamBrochureData',
      idle: false,
    },
  },
  {rules: {ok: WRITE, otherwise: message}},
)

export const ExamReducer = slice.reducer
export const {clearExamListingData, clearFilterData, clearShortlistData, clearExamBrochureData} =
  slice.actions

export const getExamListing = updatesToggles(
  slice.request('listing', {call: Exam.getExamListing, takes: innerData}),
  (bookmark, answer) => {
    const exam = listOf(answer?.listing).find(({exam_id}) => bookmarkOf('exam', exam_id) === bookmark)
    // Gives undefined if the exam isn't in this answer, which differs from false: a page that
    // lacks an exam says nothing about its bookmark.
    return exam && isSet(exam.shortlisted)
  },
)
/**
 * With the `tidy` shape, the old filters stay in the slot while new ones load, and also if the
 * request fails.
 */
export const getExamFilter = slice.request('filters', {call: Exam.getExamFilter, takes: body})
/** No screen uses this: `useSaved` posts the bookmarks. */
export const postShortlistExam = slice.request('shortlist', {call: Exam.postShortlistExam, takes: innerData})
/**
 * This group has no shape of its own, so `full` applies: each request clears the last brochure's
 * answer and error before the new one arrives.
 */
export const getExamBrochureDownload = slice.request('brochure', {
  call: Exam.getExamDownloadBrochure,
  takes: body,
})
