import type {Properties} from '#/platform/types'
import type {Book} from '#/services/ELibraryService'

/** A place in the app that shows books, with its names in the statistics. */
export interface BookPlace {
  url: string
  action_location: string
  /** The properties of the analytics event for a press on the book's button. Without them, none is sent. */
  report?: (book: Book) => Properties
  /** Also sends that event when the student already has the book and opens it. */
  countsReading?: true
  /** Taps go through the notice of a download to the page below, and don't close it. */
  hasFirmNotice?: true
  /** The book's page replaces the current one in the stack. */
  replaces?: true
}

const byTitle = ({title}: Book) => ({title})
const byPaper = ({entity_id_name, domain_name}: Book) => ({paper_name: entity_id_name, domain: domain_name})
const DETAIL = {url: 'ebook_detail', action_location: 'ebook_view_header'}

export const BOOK_PLACES = {
  landing: {
    url: 'book-download',
    action_location: 'elibrary_tuple',
    report: byTitle,
    hasFirmNotice: true,
  },
  listing: {
    url: 'ebook_listing',
    action_location: 'ebook_listing_tuple',
    report: byTitle,
    countsReading: true,
  },
  detail: {...DETAIL, report: byPaper, countsReading: true},
  related: {...DETAIL, replaces: true},
  activity: {
    url: 'my_activity',
    action_location: 'my-activity-panel',
    report: byPaper,
    countsReading: true,
  },
} satisfies Record<string, BookPlace>
