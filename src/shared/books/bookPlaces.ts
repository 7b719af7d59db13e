import type {Properties} from '#/platform/types'
import type {Book} from '#/services/ELibraryService'

/** Where students meet a book, as the statistics know it. */
export interface BookPlace {
  url: string
  action_location: string
  /** What is reported of the book when somebody wants it. */
  report?: (book: Book) => Properties
  /** Reports also those who have it already, and read it. */
  countsReading?: true
  /** The notice that a book is on its way stays until that has been seen, whatever is tapped. */
  hasFirmNotice?: true
  /** Its page takes the place of the one that shows. */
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
