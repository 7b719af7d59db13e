import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {perParams} from '#/navigation/perParams'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {handleCollegeCTA} from '#/services/cta/handleCollegeCTA'
import {BookCard} from '#/shared/books/BookCard'
import {BOOK_PLACES} from '#/shared/books/bookPlaces'
import {ListingPage} from '#/shared/listing/ListingPage'
import {ListingScreenLoading} from '#/shared/listing/ListingScreenLoading'
import {useInsets} from '#/ui/insets'
import {PressableFade} from '#/ui/PressableFade'
import {allBooks} from './bookSources'
import {MyReadFloatingIcon} from './drawings'
import {EmptyBookListScreen} from './EmptyBookListScreen'
import {useBookListing} from './useBookListing'

/** The books of a category. */
function BooksListing({route, navigation}: ScreenProps<'BookListingScreen'>) {
  const listing = useBookListing(allBooks, route.params)
  const insets = useInsets()
  const {category, category_id} = route.params ?? {}
  const chosen = [listing.request.content_category].flat().join()
  /** The filters can switch to another category, which the heading doesn't name. */
  const isOfCategory = category_id == null || chosen === String(category_id)

  const openMyReads = () => {
    navToScreen(navigation, APP_SCREENS.BOOK_MY_READS_SCREEN, NAV_ACTION.NAVIGATE)
    handleCollegeCTA({
      url: 'ebook_listing',
      user: listing.user?.id,
      action: 'my_reads_floating',
      entity_type: 'Ebook',
      shortlisted: null,
      action_location: 'ebook-listing_tuple',
    })
  }

  return (
    <View style={styles.page}>
      <ListingPage
        listing={listing}
        page_source="ebook_listing"
        heading={isOfCategory ? category : undefined}
        loader={<ListingScreenLoading cardHeight={150} />}
        renderCard={book => <BookCard book={book} place={BOOK_PLACES.listing} />}
        empty={listing.isFiltered ? undefined : <EmptyBookListScreen />}
        contentContainerStyle={styles.list}
      />
      {listing.status === 'ready' && (
        <PressableFade
          onPress={openMyReads}
          accessibilityLabel="My Reads"
          style={[styles.myReads, {bottom: insets.bottom + 16}]}
        >
          <MyReadFloatingIcon />
        </PressableFade>
      )}
    </View>
  )
}
export const BooksListingScreen = perParams(BooksListing)

const styles = StyleSheet.create({
  page: {flex: 1},
  // So that the floating button doesn't cover those of the last card.
  list: {paddingBottom: 80},
  myReads: {position: 'absolute', right: 12},
})
