import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useRef, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {findUser} from '#/core/currentUser'
import {listOf} from '#/core/records'
import {aboutStudent} from '#/features/listings/aboutStudent'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {RefreshControl} from '#/platform/RefreshControl'
import {getElibraryLandingPageData} from '#/store/elibrary'
import {useRequest} from '#/store/useRequest'
import {AppBase} from '#/ui/AppBase'
import {Loaded} from '#/ui/Loaded'
import {showProblem} from '#/ui/notices'
import {THEME_COLORS} from '#/ui/theme'
import {EmptyBookListScreen} from './EmptyBookListScreen'
import {AppBarHomeScreen} from './landing/AppBarHomeScreen'
import {CategoryShelf} from './landing/CategoryShelf'
import {LIBRARY_PURPLE} from './landing/colors'
import {EbookCoachmark, type Landmarks} from './landing/EbookCoachmark'
import {ELibraryHeaderView} from './landing/ELibraryHeaderView'
import {HomeScrenSkeleton} from './landing/HomeScrenSkeleton'
import {TabToolView} from './landing/TabToolView'
import {useDownloadFlight} from './landing/useDownloadFlight'

/** What there is for a student depends on who they are and on what they have saved by then. */
const shelvesForStudent = aboutStudent(getElibraryLandingPageData)
const EVERYTHING = {}

/** The free books, shelf by shelf. */
export function ELibraryHomeScreen({navigation}: ScreenProps<'ELibraryHomeScreen'>) {
  const shelves = useRequest(shelvesForStudent, EVERYTHING, {onFocus: true})
  const [isScrolled, setScrolled] = useState(false)
  const page = useRef<View>(null)
  const landmarks: Landmarks = {
    download: useRef<View>(null),
    cover: useRef<View>(null),
    viewAll: useRef<View>(null),
    myReads: useRef<View>(null),
  }
  const flight = useDownloadFlight(page, landmarks.myReads)
  const categories = listOf(shelves.data?.data)
  const ground = isScrolled ? THEME_COLORS.WHITE_COLOR : LIBRARY_PURPLE

  useFocusEffect(useCallback(() => void reportVisit(), []))
  const refresh = async () => {
    void reportVisit()
    if ((await shelves.reload()) === false) showProblem()
  }
  const openMyReads = () =>
    navToScreen(navigation, APP_SCREENS.E_LIBRARY_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.BOOK_MY_READS_SCREEN,
    })

  return (
    <AppBase showTopStatusBar statusBgColor={ground} barStyle={isScrolled ? 'dark-content' : 'light-content'}>
      <AppBarHomeScreen isScrolled={isScrolled} />
      <View ref={page} collapsable={false} style={styles.page}>
        <ScrollView
          stickyHeaderIndices={STRIP}
          showsVerticalScrollIndicator={false}
          contentContainerStyle={styles.content}
          scrollEventThrottle={16}
          onScroll={({nativeEvent}) => setScrolled(nativeEvent.contentOffset.y > 5)}
          refreshControl={
            <RefreshControl refreshing={shelves.isReloading && !!shelves.data} onRefresh={refresh} />
          }
        >
          <ELibraryHeaderView />
          <TabToolView onMyReads={openMyReads} myReadsRef={landmarks.myReads} opacity={flight.opacity} />
          <Loaded request={shelves} loader={<HomeScrenSkeleton />}>
            {() =>
              categories.length ? (
                categories.map((category, index) => (
                  <CategoryShelf
                    key={category.key}
                    category={category}
                    index={index}
                    onDownload={flight.launch}
                    landmarks={landmarks}
                  />
                ))
              ) : (
                <EmptyBookListScreen text="Book item is empty" />
              )
            }
          </Loaded>
        </ScrollView>
        {flight.icon}
        {/* It points at what stands at the top. */}
        {!isScrolled && <EbookCoachmark landmarks={landmarks} book={listOf(categories[0]?.data)[0]} />}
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

/** The tabs stay below the bar once the page is scrolled. */
const STRIP = [1]

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: THEME_COLORS.WHITE_COLOR},
  content: {flexGrow: 1, paddingBottom: 36, backgroundColor: THEME_COLORS.WHITE_COLOR},
})
