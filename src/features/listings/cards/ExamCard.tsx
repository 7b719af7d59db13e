import type {FilterItem} from '#/services/ListingServices'
import type {ExamTuple} from './records'

export interface ExamCardProps {
  exams: ExamTuple
  /** The chosen sort order. */
  sorting?: FilterItem
  goToExams: (url?: string) => void
  /** After each tap on the bookmark. */
  hitShortlistingCallback?: (exam: ExamTuple) => unknown
}

export function ExamCard(_: ExamCardProps) {
  return null
}
