import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useRef, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {findUser} from '#/core/currentUser'
import {listOf} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import type {BookShelf} from '#/services/ELibraryService'
import {getElibraryLandingPageData} from '#/store/elibrary'
import {aboutStudent} from '#/store/student/aboutStudent'
import {useRequest} from '#/store/useRequest'
import {AppBase} from '#/ui/AppBase'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {List} from '#/ui/List'
import {Loaded} from '#/ui/Loaded'
import {showProblemUnless} from '#/ui/notices'
import {THEME_COLORS} from '#/ui/theme'
import {booksIn} from './booksIn'
import {EmptyBookListScreen} from './EmptyBookListScreen'
import {AppBarHomeScreen} from './landing/AppBarHomeScreen'
import {CategoryShelf} from './landing/CategoryShelf'
import {EbookCoachmark, type Landmarks} from './landing/EbookCoachmark'
import {ELibraryHeaderView} from './landing/ELibraryHeaderView'
import {HomeScrenSkeleton} from './landing/HomeScrenSkeleton'
import {TabToolView} from './landing/TabToolView'
import {useDownloadFlight} from './landing/useDownloadFlight'

const shelvesForStudent = aboutStudent(getElibraryLandingPageData)

/** The free books, shelf by shelf. */
export function ELibraryHomeScreen({navigation}: ScreenProps<'ELibraryHomeScreen'>) {
  const shelves = useRequest(shelvesForStudent, {}, {onFocus: true})
  const [isScrolled, setScrolled] = useState(false)
  /** Set while the student pulls to refresh. The reload at each visit shows no indicator. */
  const [isPulled, setPulled] = useState(false)
  const page = useRef<View>(null)
  const download = useRef<View>(null)
  const cover = useRef<View>(null)
  const viewAll = useRef<View>(null)
  const myReads = useRef<View>(null)
  const landmarks: Landmarks = {download, cover, viewAll, myReads}
  const flight = useDownloadFlight(page, myReads)
  const categories = listOf(shelves.data?.data)
  const ground = isScrolled ? THEME_COLORS.WHITE_COLOR : THEME_COLORS.HEADER_PURPLE

  useFocusEffect(useCallback(() => void reportVisit(), []))
  const refresh = async () => {
    setPulled(true)
    void reportVisit()
    showProblemUnless(await shelves.reload())
    setPulled(false)
  }
  const openMyReads = () =>
    navToScreen(navigation, APP_SCREENS.E_LIBRARY_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.BOOK_MY_READS_SCREEN,
    })

  return (
    <AppBase
      showTopStatusBar
      statusBgColor={isScrolled ? THEME_COLORS.WHITE_COLOR : THEME_COLORS.PURPLE_6}
      barStyle={isScrolled ? 'dark-content' : 'light-content'}
    >
      <AppBarHomeScreen isScrolled={isScrolled} />
      <View ref={page} collapsable={false} style={[styles.page, {backgroundColor: ground}]}>
        <List
          data={[TABS, ...categories]}
          keyExtractor={({key}) => String(key)}
          // The tabs and the first two shelves fill the screen.
          stickyHeaderIndices={STICKY}
          initialNumToRender={3}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
          onScroll={({nativeEvent}) => setScrolled(nativeEvent.contentOffset.y > 5)}
          onRefresh={refresh}
          refreshing={isPulled}
          ListHeaderComponent={<ELibraryHeaderView />}
          renderItem={({item, index}) =>
            item === TABS ? (
              <TabToolView onMyReads={openMyReads} myReadsRef={myReads} opacity={flight.opacity} />
            ) : (
              <CategoryShelf
                category={item}
                index={index - 1}
                onDownload={flight.fly}
                landmarks={landmarks}
              />
            )
          }
          ListFooterComponent={
            categories.length ? null : (
              <Loaded request={shelves} loader={<HomeScrenSkeleton />}>
                {answer =>
                  answer?.data ? (
                    <EmptyBookListScreen text="Book item is empty" />
                  ) : (
                    <ErrorSomethingWentWrong onRetry={shelves.reload} />
                  )
                }
              </Loaded>
            )
          }
        />
        {flight.icon}
        {/* Its targets are at the top of the page. */}
        <EbookCoachmark
          landmarks={landmarks}
          book={isScrolled ? undefined : booksIn(categories[0]?.data)[0]}
        />
      </View>
    </AppBase>
  )
}

async function reportVisit() {
  const user = await findUser()
  if (user)
    pushEvent(ClevertapEvents.page_viewed, {
      page_name: 'ebook_landing_page',
      domain: user.domain_details?.name,
    })
}

/** The first row of the list, above the shelves. */
const TABS: BookShelf = {key: 'tabs', value: '', data: []}
/** The tabs stay visible at the top. Their index counts the list's header. */
const STICKY = [1]

const styles = StyleSheet.create({
  page: {flex: 1},
  content: {flexGrow: 1, paddingBottom: 36, backgroundColor: THEME_COLORS.WHITE_COLOR},
})
