import {useNavigation} from '@react-navigation/native'
import {LinearGradient} from 'expo-linear-gradient'
import type {Ref} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {LazyBlock} from '#/platform/lazyPictures'
import type {Book, BookShelf} from '#/services/ELibraryService'
import type {BookPlace} from '#/shared/books/bookPlaces'
import {getEntitiesRearrangedList, inTwoLines} from '#/ui/DashboardHorizontalScroll'
import {List} from '#/ui/List'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading2} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {booksIn} from '../booksIn'
import type {Landmarks} from './EbookCoachmark'
import {HBookCard, type ShelfCardProps, VBookCard} from './ShelfCards'

interface ShelfProps extends Pick<ShelfCardProps, 'cardStyle' | 'onDownload'> {
  title?: string
  data?: Book[]
  place: BookPlace
  /** The category whose listing "View all" opens. */
  category_id?: BookShelf['key']
  containerStyle?: StyleProp<ViewStyle>
  /** For the tour, which points at "View all" and the first card. */
  landmarks?: Omit<Landmarks, 'myReads'>
}

/** A shelf with one row of books. */
export const SingleRowBookListView = ({
  title,
  data,
  category_id,
  containerStyle,
  landmarks,
  ...card
}: ShelfProps) => (
  <LazyBlock style={[styles.shelf, containerStyle]}>
    <ShelfHead title={title} category_id={category_id} viewAllRef={landmarks?.viewAll} />
    <List
      horizontal
      data={booksIn(data)}
      keyExtractor={({id}) => String(id)}
      initialNumToRender={4}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
      renderItem={({item, index}) => (
        <VBookCard book={item} {...card} landmarks={index === 0 ? landmarks : undefined} />
      )}
    />
  </LazyBlock>
)

interface GridProps extends ShelfProps {
  /** The background's gradient, from top to bottom. */
  colors?: readonly [string, string]
}

/** A shelf with two rows of books. The second row continues the first. */
export function MultiRowBookListView({
  title,
  data,
  category_id,
  containerStyle,
  colors = WHITE,
  ...card
}: GridProps) {
  return (
    <LinearGradient colors={colors} style={[styles.shelf, containerStyle]}>
      <ShelfHead title={title} category_id={category_id} />
      <List
        horizontal
        data={getEntitiesRearrangedList(inTwoLines(booksIn(data)), 2)}
        keyExtractor={([first]) => String(first?.id)}
        initialNumToRender={2}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.grid}
        renderItem={({item: column}) => (
          <View style={styles.column}>
            {column.map(book => (
              <HBookCard key={book.id} book={book} {...card} />
            ))}
          </View>
        )}
      />
    </LinearGradient>
  )
}

interface ShelfHeadProps extends Pick<ShelfProps, 'title' | 'category_id'> {
  viewAllRef?: Ref<View>
}
function ShelfHead({title = '', category_id, viewAllRef}: ShelfHeadProps) {
  const navigation = useNavigation()
  const viewAll = () =>
    navToScreen(navigation, APP_SCREENS.E_LIBRARY_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.BOOK_LISTING_SCREEN,
      params: {category: title, pageType: 'Listing', category_id},
    })
  return (
    <View style={styles.head}>
      <Heading2 text={title} style={styles.title} />
      {category_id !== undefined && (
        <PressableFade
          ref={viewAllRef}
          onPress={viewAll}
          accessibilityRole="link"
          accessibilityLabel={`View all: ${title}`}
          hitSlop={12}
        >
          <CustomText
            fontSize={14}
            lineHeight={20}
            fontFamily={FONTS.POPPINS_MEDIUM}
            color={THEME_COLORS.PURPLE_MAIN}
          >
            View all
          </CustomText>
        </PressableFade>
      )}
    </View>
  )
}

const WHITE = [THEME_COLORS.WHITE_COLOR, THEME_COLORS.WHITE_COLOR] as const

const styles = StyleSheet.create({
  shelf: {paddingVertical: 12, gap: 12},
  head: {flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16},
  title: {flex: 1},
  row: {gap: 16, paddingHorizontal: 16},
  grid: {gap: 12, paddingHorizontal: 16},
  column: {gap: 16},
})
