import {ListingPage} from '#/features/listings/ListingPage'
import type {ScreenProps} from '#/navigation/routes'
import {myReads} from './bookSources'
import {BookCard} from './cards/BookCard'
import {BOOK_PLACES} from './cards/bookPlaces'
import {emptyBookList} from './EmptyBookListScreen'
import {useBookListing} from './useBookListing'

/** The books that a student has had mailed. */
export function MyReadsScreen({route}: ScreenProps<'BookMyReadsScreen'>) {
  const listing = useBookListing(myReads, route.params)
  return (
    <ListingPage
      listing={listing}
      page_source="ebook_listing"
      heading="My Reads"
      renderCard={book => <BookCard book={book} place={BOOK_PLACES.listing} pageType="my_reads" />}
      empty={emptyBookList(listing)}
    />
  )
}
