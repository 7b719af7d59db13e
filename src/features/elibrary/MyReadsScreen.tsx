import {useEffect, useEffectEvent, useRef} from 'react'
import {perParams} from '#/navigation/perParams'
import type {ScreenProps} from '#/navigation/routes'
import type {FilterGroup} from '#/services/ListingServices'
import {BookCard} from '#/shared/books/BookCard'
import {BOOK_PLACES} from '#/shared/books/bookPlaces'
import {ListingPage} from '#/shared/listing/ListingPage'
import {ListingScreenLoading} from '#/shared/listing/ListingScreenLoading'
import {useAppSelector} from '#/store/hooks'
import {myReads} from './bookSources'
import {EmptyBookListScreen} from './EmptyBookListScreen'
import {useBookListing} from './useBookListing'

const NO_CHIPS: FilterGroup[] = []

/** The books that the student has downloaded. */
function MyReads({route}: ScreenProps<'BookMyReadsScreen'>) {
  const listing = useBookListing(myReads, route.params)
  const {status, rows, request, isFiltered, chips} = listing
  // Without any books, there is nothing to sort or filter.
  const hasNone = status === 'ready' && !rows.length && !isFiltered

  // Reloads when a pending download has finished, which the student may have started on another screen.
  const newReads = useAppSelector(state => state.elibraryReducer.newReads)
  const listed = useRef(newReads)
  const reload = useEffectEvent(() => void listing.showSelection(request))
  useEffect(() => {
    if (listed.current !== newReads) reload()
    listed.current = newReads
  }, [newReads])

  return (
    <ListingPage
      listing={{...listing, chips: hasNone ? NO_CHIPS : chips}}
      page_source="ebook_listing"
      heading="My Reads"
      loader={<ListingScreenLoading cardHeight={150} />}
      renderCard={book => <BookCard book={book} place={BOOK_PLACES.listing} pageType="my_reads" />}
      empty={isFiltered ? undefined : <EmptyBookListScreen />}
    />
  )
}
export const MyReadsScreen = perParams(MyReads)
