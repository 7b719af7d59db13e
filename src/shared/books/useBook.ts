import {useNavigation} from '@react-navigation/native'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {isSet} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {share} from '#/platform/share'
import type {Book} from '#/services/ELibraryService'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import type {BookPlace} from './bookPlaces'
import {downloadBook} from './downloadBook'

/** What students can do with a book, wherever the app shows it. */
export function useBook(book: Book, place: BookPlace) {
  const navigation = useNavigation()
  const dispatch = useAppDispatch()
  const isMailed = useAppSelector(state => String(book.id) in state.elibraryReducer.downloadedBooks)
  const isOwn = isMailed || isSet(book.is_downloaded) || isSet(book.user_download_ebook)
  const {id, title, pdf_url, ebook_url} = book

  const read = () =>
    navToScreen(navigation, APP_SCREENS.E_LIBRARY_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.BOOK_READER_VIEW_SCREEN,
      params: {pdf_url, title},
    })

  return {
    /** It is among the student's reads, or on its way there. */
    isOwn,
    open: () =>
      place.replaces
        ? navToScreen(navigation, APP_SCREENS.BOOK_DETAIL_SCREEN, NAV_ACTION.REPLACE, {ebook_id: id})
        : navToScreen(navigation, APP_SCREENS.E_LIBRARY_STACK, NAV_ACTION.NAVIGATE, {
            screen: APP_SCREENS.BOOK_DETAIL_SCREEN,
            params: {ebook_id: id},
          }),
    read,
    /** The button of a card: it has the book mailed, or opens it. */
    press() {
      if (place.report && (!isOwn || place.countsReading))
        pushEvent(ClevertapEvents.free_download_clicked, place.report(book))
      if (isOwn) read()
      else void dispatch(downloadBook(book, place))
    },
    /** Only what has a page of its own can be shared. */
    share: ebook_url
      ? () =>
          share({title, message: `Check out this book at quillora! ${ebook_url}`, url: ebook_url}).catch(
            () => {},
          )
      : undefined,
  }
}
