import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {useOpenLink} from '#/navigation/useOpenLink'
import type {Book} from '#/services/ELibraryService'
import type {Exam} from '#/services/Exam'
import {Bookmark} from '#/shared/bookmarks/Bookmark'
import {type SavingPlace, useSavedThing} from '#/shared/bookmarks/useSaved'
import {BookButton} from '#/shared/books/BookButton'
import {BOOK_PLACES} from '#/shared/books/bookPlaces'
import {useBook} from '#/shared/books/useBook'
import {collegePageUrl} from '#/shared/colleges/cardText'
import type {CollegeTuple} from '#/shared/colleges/records'
import {BookCover} from '#/ui/BookCover'
import {EyeIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {COLORS} from '#/ui/theme'
import {dateAndMode} from '../blocks/DashboardExamsBlock'
import {cardLine, cardStyles, EntityCard} from '../kit/EntityCard'
import type {SavedArticle, SavedItem} from './savedItems'

/** No notice after a removal, since the page reloads visibly. */
const PLACE: SavingPlace = {
  action_location: 'Discover',
  url: 'Discover',
  isDashboard: true,
  isPrivate: true,
  countsWhenDone: true,
  removed: '',
}
const SOURCE = {source: 'Discover, My Activity'}

interface SavedItemTileProps {
  item: SavedItem
  onRemoved: () => void
}

/** A saved item, on a small card for the home page. */
export function SavedItemTile({item, onRemoved}: SavedItemTileProps) {
  switch (item.kind) {
    case 'indian_college':
    case 'abroad_college':
      return <CollegeTile kind={item.kind} college={item.thing} onRemoved={onRemoved} />
    case 'exam':
      return <ExamTile exam={item.thing} onRemoved={onRemoved} />
    case 'ebook':
      return <BookTile book={item.thing} />
    case 'article':
      return <ArticleTile article={item.thing} onRemoved={onRemoved} />
  }
}

interface CollegeTileProps extends Pick<SavedItemTileProps, 'onRemoved'> {
  kind: 'indian_college' | 'abroad_college'
  college: CollegeTuple
}
function CollegeTile({kind, college, onRemoved}: CollegeTileProps) {
  const navigation = useNavigation()
  const {isSaved, toggle} = useSavedThing(kind, college, PLACE, onRemoved)
  const {college_id, city, state, college_image, overview_url} = college
  const name = college.displayName || 'College'

  const open = () => {
    const site = kind === 'indian_college' ? 'indianCollegeListing' : 'studyAbroadListing'
    const url = collegePageUrl(college, site)
    if (!url) return
    navToScreen(navigation, APP_SCREENS.COLLEGES_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.COLLEGE_WEB_VIEW_SCREEN,
      params: {url, college_id},
    })
    const isAbroad = overview_url?.includes('studyabroad')
    const event = isAbroad ? 'abroad_click_myactivity' : 'college_click_myactivity'
    pushEvent(ClevertapEvents[event], {college_name: name, ...SOURCE})
  }

  return (
    <EntityCard
      kind="college"
      name={name}
      picture={[college_image ?? []].flat()[0]}
      onPress={open}
      bookmark={<Bookmark name={name} isSaved={isSaved} onPress={toggle} />}
      style={styles.tile}
    >
      <CustomText {...cardLine}>{[city, state].filter(Boolean).join(', ')}</CustomText>
    </EntityCard>
  )
}

function ExamTile({exam, onRemoved}: {exam: Exam; onRemoved: () => void}) {
  const openLink = useOpenLink()
  const {isSaved, toggle} = useSavedThing('exam', exam, PLACE, onRemoved)
  const {short_name, exam_name, logo, url} = exam
  const name = [short_name, exam_name].filter(Boolean).join(' - ')
  const open = () => {
    pushEvent(ClevertapEvents.exam_click_myactivity, {exam_name, ...SOURCE})
    openLink(url)
  }
  return (
    <EntityCard
      kind="exam"
      name={name}
      picture={logo}
      onPress={open}
      bookmark={<Bookmark name={name} isSaved={isSaved} onPress={toggle} />}
      style={styles.tile}
    >
      <CustomText {...cardLine}>{dateAndMode(exam)}</CustomText>
    </EntityCard>
  )
}

function ArticleTile({article, onRemoved}: {article: SavedArticle; onRemoved: () => void}) {
  const openLink = useOpenLink()
  const {isSaved, toggle} = useSavedThing('article', article, PLACE, onRemoved)
  const {title, image_url, author_name, updated, url} = article
  const open = () => {
    pushEvent(ClevertapEvents.article_click_myactivity, {ebook_name: title, ...SOURCE})
    openLink(url)
  }
  return (
    <EntityCard
      kind="article"
      name={title}
      picture={image_url}
      onPress={open}
      bookmark={<Bookmark name={title} isSaved={isSaved} onPress={toggle} />}
      style={styles.tile}
    >
      {!!author_name && (
        <CustomText {...cardLine}>{[author_name, updated].filter(Boolean).join('   ')}</CustomText>
      )}
    </EntityCard>
  )
}

function BookTile({book}: {book: Book}) {
  const {open, press} = useBook(book, BOOK_PLACES.activity)
  const {title, image_url} = book
  const openBook = () => {
    pushEvent(ClevertapEvents.ebook_click_myactivity, {ebook_name: title, ...SOURCE})
    open()
  }
  return (
    <View style={[cardStyles.card, styles.tile, styles.book]}>
      <PressableFade
        onPress={openBook}
        accessibilityRole="link"
        accessibilityLabel={title}
        style={styles.pressed}
      >
        <BookCover uri={image_url} width={72} height={100} />
        <CustomText numberOfLines={3} style={[cardStyles.name, styles.title]}>
          {title}
        </CustomText>
      </PressableFade>
      <BookButton
        label="Read now"
        title={title}
        icon={<EyeIcon size={16} color={COLORS.WHITE_COLOR} filled />}
        onPress={press}
        style={styles.read}
      />
    </View>
  )
}

const COVER_END = 12 + 72 + 12

const styles = StyleSheet.create({
  tile: {width: 300, minHeight: 96, paddingVertical: 8},
  book: {minHeight: 116},
  pressed: {flex: 1, flexDirection: 'row', gap: 12, paddingHorizontal: 12},
  title: {flex: 1},
  read: {position: 'absolute', start: COVER_END, bottom: 8, paddingHorizontal: 16},
})
