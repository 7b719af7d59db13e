import {useEffect, useEffectEvent, useRef} from 'react'
import type {ScreenProps} from '#/navigation/routes'
import type {FilterGroup} from '#/services/ListingServices'
import {BookCard} from '#/shared/books/BookCard'
import {BOOK_PLACES} from '#/shared/books/bookPlaces'
import {ListingPage} from '#/shared/listing/ListingPage'
import {useAppSelector} from '#/store/hooks'
import {myReads} from './bookSources'
import {emptyBookList} from './EmptyBookListScreen'
import {useBookListing} from './useBookListing'

const NO_CHIPS: FilterGroup[] = []

/** The books that a student has had mailed. */
export function MyReadsScreen({route}: ScreenProps<'BookMyReadsScreen'>) {
  const listing = useBookListing(myReads, route.params)
  const {status, rows, request, isFiltered, chips} = listing
  // There is nothing to sort or to filter, unless it is the filters that leave nothing.
  const hasNone = status === 'ready' && !rows.length && !isFiltered

  // On a slow connection the student may be here before the book is.
  const newReads = useAppSelector(state => state.elibraryReducer.newReads)
  const listed = useRef(newReads)
  const renew = useEffectEvent(() => void listing.showSelection(request))
  useEffect(() => {
    if (listed.current !== newReads) renew()
    listed.current = newReads
  }, [newReads])

  return (
    <ListingPage
      listing={{...listing, chips: hasNone ? NO_CHIPS : chips}}
      page_source="ebook_listing"
      heading="My Reads"
      renderCard={book => <BookCard book={book} place={BOOK_PLACES.listing} pageType="my_reads" />}
      empty={emptyBookList(listing)}
    />
  )
}
