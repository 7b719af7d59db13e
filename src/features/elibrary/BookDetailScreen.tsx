import {useNavigation} from '@react-navigation/native'
import {useEffect} from 'react'
import {StyleSheet} from 'react-native'
import {listOf} from '#/core/records'
import {useVisitor} from '#/core/useVisitor'
import {navToScreen} from '#/navigation/navToScreen'
import {perParams} from '#/navigation/perParams'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {LazyScrollView} from '#/platform/lazyPictures'
import type {Book, BookReviews, CategoryKeyword} from '#/services/ELibraryService'
import {BOOK_PLACES} from '#/shared/books/bookPlaces'
import {downloadBook} from '#/shared/books/downloadBook'
import {useBook} from '#/shared/books/useBook'
import {CollegeHamburger} from '#/shared/header/CollegeHamburger'
import {
  getEbookReviewData,
  getElibraryBookDetailData,
  getElibraryCategoriesData,
  getElibraryRelevantData,
  getElibraryTrendingData,
} from '#/store/elibrary'
import {useAppDispatch} from '#/store/hooks'
import {useRequest} from '#/store/useRequest'
import {AppBase} from '#/ui/AppBase'
import {CategoryContainerCard} from '#/ui/CategoryContainerCard'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {getBottomBarPadding} from '#/ui/getBottomBarPadding'
import {ReadMoreText} from '#/ui/ReadMoreText'
import {CustomText} from '#/ui/Text'
import {BookDetailCard} from './book/BookDetailCard'
import {BookStudentReviews} from './book/BookStudentReviews'
import {DetailScreenSkeleton} from './book/DetailScreenSkeleton'
import {Panel} from './book/Panel'
import {SingleRowBookListView} from './landing/BookShelves'

/** Reloads on focus, so that a review that the student has just written shows. */
const FRESH = {onFocus: true}

/** A book, with its reviews and related books. */
function BookDetail({route, navigation}: ScreenProps<'BookDetailScreen'>) {
  const {ebook_id, action} = route.params
  const dispatch = useAppDispatch()
  const user = useVisitor('ebook_detail')
  const aboutBook = user && ebook_id != null && {ebook_id}
  const forStudent = aboutBook && {...aboutBook, user_id: user.id}

  const detail = useRequest(getElibraryBookDetailData, forStudent, FRESH)
  const reviews = useRequest(getEbookReviewData, aboutBook, FRESH)
  const relevant = useRequest(getElibraryRelevantData, forStudent, FRESH)
  const trending = useRequest(getElibraryTrendingData, aboutBook, FRESH)
  const categories = useRequest(getElibraryCategoriesData, aboutBook, FRESH)
  const book = detail.data?.data

  /** Requests the whole page again, since an outage rarely hits the book alone. */
  const retry = () => {
    for (const {reload} of [detail, reviews, relevant, trending, categories]) void reload()
  }

  useEffect(() => {
    if (action === 'download_ebook' && ebook_id != null)
      void dispatch(downloadBook({id: ebook_id}, BOOK_PLACES.detail))
  }, [action, ebook_id, dispatch])

  if (detail.status !== 'loading' && !book)
    return (
      <AppBase showTopStatusBar>
        <ErrorSomethingWentWrong onBackPress={() => navigation.goBack()} onRetry={retry} />
      </AppBase>
    )
  return (
    <AppBase showTopStatusBar>
      <CollegeHamburger
        searchPlaceHolder="Books"
        page_source="ebook_detail"
        askParams={{page_source: `ebook/${ebook_id}`, page_source_type: 'ebook_detail'}}
      />
      {book ? (
        <BookPage
          book={book}
          reviews={reviews.data && (reviews.data.data ?? {})}
          relevant={listOf(relevant.data?.data)}
          trending={listOf(trending.data?.data)}
          categories={listOf(categories.data?.data)}
        />
      ) : (
        <DetailScreenSkeleton />
      )}
    </AppBase>
  )
}
export const BookDetailScreen = perParams(BookDetail)

interface BookPageProps {
  book: Book
  reviews?: BookReviews | null
  relevant: Book[]
  trending: Book[]
  categories: CategoryKeyword[]
}

/** Only the book is required. Everything else is left out while it is loading or empty. */
function BookPage({book, reviews, relevant, trending, categories}: BookPageProps) {
  const navigation = useNavigation()
  const actions = useBook(book, BOOK_PLACES.detail)
  const contents = listOf(book.toc)

  const openCategory = ({keyword, id}: CategoryKeyword) =>
    navToScreen(navigation, APP_SCREENS.BOOK_LISTING_SCREEN, NAV_ACTION.NAVIGATE, {
      category: keyword,
      pageType: 'Listing',
      category_id: id,
    })

  return (
    <LazyScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
      <BookDetailCard book={book} actions={actions} />
      <Panel title="Description">
        <ReadMoreText key={book.description} text={book.description ?? ''} />
      </Panel>
      {contents.length > 0 && (
        <Panel title="Table of content">
          {contents.map((entry, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: two chapters may have one name
            <CustomText key={index} fontSize={14} lineHeight={20}>
              {entry}
            </CustomText>
          ))}
        </Panel>
      )}
      {reviews && <BookStudentReviews book={book} reviews={reviews} isOwn={actions.isOwn} />}
      {relevant.length > 0 && (
        <SingleRowBookListView
          title="More books in this category"
          data={relevant}
          place={BOOK_PLACES.related}
        />
      )}
      {trending.length > 0 && (
        <SingleRowBookListView
          title="Trending among students like you"
          data={trending}
          place={BOOK_PLACES.related}
        />
      )}
      {categories.length > 0 && (
        <CategoryContainerCard categoryList={categories} onKeywordSelect={openCategory} />
      )}
    </LazyScrollView>
  )
}

const styles = StyleSheet.create({
  page: {gap: 16, paddingTop: 8, paddingBottom: getBottomBarPadding()},
})
