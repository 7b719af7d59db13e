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

/** The actions of a book, wherever the app shows it. */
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
    /** The book is in "My Reads", or its download is pending. */
    isOwn,
    open: () =>
      place.replaces
        ? navToScreen(navigation, APP_SCREENS.BOOK_DETAIL_SCREEN, NAV_ACTION.REPLACE, {ebook_id: id})
        : navToScreen(navigation, APP_SCREENS.E_LIBRARY_STACK, NAV_ACTION.NAVIGATE, {
            screen: APP_SCREENS.BOOK_DETAIL_SCREEN,
            params: {ebook_id: id},
          }),
    read,
    /** For a card's button: downloads the book, or opens it if the student has it. */
    press() {
      if (place.report && (!isOwn || place.countsReading))
        pushEvent(ClevertapEvents.free_download_clicked, place.report(book))
      if (isOwn) read()
      else void dispatch(downloadBook(book, place))
    },
    /** Missing if the book has no web page to share. */
    share: ebook_url
      ? () => share({title, message: `Check out this book at quillora! ${ebook_url}`}).catch(() => {})
      : undefined,
  }
}
