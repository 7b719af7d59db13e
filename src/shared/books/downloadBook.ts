import {findUser} from '#/core/currentUser'
import {handleCollegeCTA} from '#/services/cta/handleCollegeCTA'
import type {Book} from '#/services/ELibraryService'
import type {AppDispatch, RootState} from '#/store/appStore'
import {countNewRead, markBookAsDownloaded, sendDownloadEbookMailer, unmarkBook} from '#/store/elibrary'
import {showNotice, showProblem} from '#/ui/notices'
import type {BookPlace} from './bookPlaces'

/**
 * Has a book mailed to the student, which adds it to "My Reads". It is marked as downloaded at once, so that it isn't
 * requested twice. A failure is rolled back.
 */
export const downloadBook =
  (book: Pick<Book, 'id'>, {url, action_location, hasFirmNotice}: BookPlace) =>
  async (dispatch: AppDispatch, getState: () => RootState) => {
    const {id} = book
    if (String(id) in getState().elibraryReducer.downloadedBooks) return
    dispatch(markBookAsDownloaded(id))

    const user = await findUser()
    const answer = user && (await sendDownloadEbookMailer({user_id: user.id, ebook_id: id}).catch(() => null))
    if (!answer?.data) {
      dispatch(unmarkBook(id))
      showProblem('The book could not be sent to you. Please try again.')
      return
    }
    dispatch(countNewRead())
    showNotice('Book moved to My Reads in E-Library', {isFirm: hasFirmNotice})
    handleCollegeCTA({
      url,
      user,
      action: 'free_download',
      entity_id: id,
      entity_type: 'Ebook',
      entityDetails: book,
      shortlisted: null,
      action_location,
    })
  }
