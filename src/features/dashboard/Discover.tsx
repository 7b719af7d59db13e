import {useNavigation} from '@react-navigation/native'
import {Children, type ReactNode, type RefObject, useRef, useState} from 'react'
import {StyleSheet, type View} from 'react-native'
import {usePendingDeepLink} from '#/navigation/usePendingDeepLink'
import {LazyScrollView} from '#/platform/lazyPictures'
import {RefreshControl} from '#/platform/RefreshControl'
import {DashboardHeader} from '#/shared/header/DashboardHeader'
import {useAppDispatch} from '#/store/hooks'
import {AppBase} from '#/ui/AppBase'
import {ErrorBoundary} from '#/ui/ErrorBoundary'
import {GradientLineSeparator} from '#/ui/GradientLineSeparator'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {TryAgain} from '#/ui/TryAgain'
import {THEME_COLORS} from '#/ui/theme'
import {DashboardActivityBlock} from './activity/DashboardActivityBlock'
import {AdmissionsOpenBlock} from './blocks/AdmissionsOpenBlock'
import {CollegeFeeBlock} from './blocks/CollegeFeeBlock'
import {DashboardArticlesBlock} from './blocks/DashboardArticlesBlock'
import {DashboardEbooksBlock} from './blocks/DashboardEbooksBlock'
import {DashboardEditProfileConnection} from './blocks/DashboardEditProfileConnection'
import {DashboardExamsBlock} from './blocks/DashboardExamsBlock'
import {DashboardNewsBlock} from './blocks/DashboardNewsBlock'
import {DashboardStudyAbroadBlock} from './blocks/DashboardStudyAbroadBlock'
import {
  DashboardCollegesCompare,
  DashboardNewsLandingbanner,
  DashboardWriteReviewBanner,
} from './blocks/fixedBanners'
import {IndianCollegesBlock} from './blocks/IndianCollegesBlock'
import {LatestNewsUpdate} from './blocks/LatestNewsUpdate'
import {QuickLinksAndBanners} from './blocks/QuickLinksAndBanners'
import {DashboardSearchBar} from './DashboardSearchBar'
import {DiscoverSkeleton} from './kit/skeletons'
import {createDiscoverPage} from './load/discoverPage'
import {DashboardQuestionCard} from './questions/DashboardQuestionCard'
import {DiscoverContext, useDiscover} from './useDiscover'
import {useDiscoverVisits, useExitByBackButton} from './useDiscoverVisits'
import {VisitPopups} from './visit/VisitPopups'

/** The home page, which is personalised for each student. */
export function Discover() {
  const dispatch = useAppDispatch()
  const [page] = useState(() => createDiscoverPage(dispatch))
  return (
    <DiscoverContext value={page}>
      <UserDiscoverScreen />
    </DiscoverContext>
  )
}

function UserDiscoverScreen() {
  const navigation = useNavigation()
  const editRef = useRef<View>(null)
  const askRef = useRef<View>(null)
  const isBuilding = useDiscover(page => page.isBuilding)
  const isIncomplete = useDiscover(page => page.isIncomplete)
  const isLinkOpening = usePendingDeepLink(navigation)
  const {onRefresh, isRefreshing} = useDiscoverVisits(isLinkOpening)
  useExitByBackButton()

  return (
    <AppBase showTopStatusBar bgColor={THEME_COLORS.PURPLE_4}>
      <DashboardHeader page_source="discover" askRef={askRef} />
      <DashboardSearchBar />
      <LazyScrollView
        showsVerticalScrollIndicator={false}
        // Keeps the scroll position when blocks load above it. On iPhones, the page jumps if the first visible view is
        // replaced, so each block shows its skeleton and its content in the same outer view.
        maintainVisibleContentPosition={{minIndexForVisible: 0}}
        refreshControl={
          <RefreshControl
            refreshing={isRefreshing}
            onRefresh={onRefresh}
            colors={[THEME_COLORS.PRIMARY]}
            tintColor={THEME_COLORS.PRIMARY}
          />
        }
        contentContainerStyle={styles.page}
      >
        {isIncomplete && !isBuilding && (
          <TryAgain
            message="Your profile could not be loaded, so this page is not complete."
            onPress={onRefresh}
            style={styles.incomplete}
          />
        )}
        {isBuilding ? <DiscoverSkeleton /> : <Blocks editRef={editRef} />}
      </LazyScrollView>
      <VisitPopups editRef={editRef} askRef={askRef} />
    </AppBase>
  )
}

/** The blocks of the page, in their order. Those that aren't for this student, or are empty, render nothing. */
function Blocks({editRef}: {editRef: RefObject<View | null>}) {
  const level = useDiscover(page => page.facts.level)
  return (
    <WithErrorBoundaries>
      <DashboardEditProfileConnection editRef={editRef} />
      <LatestNewsUpdate />
      <QuickLinksAndBanners gap={GAP} />
      <DashboardQuestionCard type="indian_college" />
      <IndianCollegesBlock />
      <AdmissionsOpenBlock gap={GAP} />
      {level > 8 && <DashboardCollegesCompare />}
      <DashboardQuestionCard type="abroad_college" />
      <DashboardStudyAbroadBlock />
      {level >= 17 && (
        <>
          <DashboardWriteReviewBanner />
          <GradientLineSeparator />
        </>
      )}
      <DashboardExamsBlock />
      <DashboardEbooksBlock />
      <DashboardActivityBlock />
      <DashboardArticlesBlock />
      <CollegeFeeBlock />
      <DashboardNewsBlock />
      <DashboardNewsLandingbanner />
    </WithErrorBoundaries>
  )
}

/** Gives each block an error boundary of its own. A rebuild of the page mounts failed blocks again. */
const WithErrorBoundaries = ({children}: {children: ReactNode}) =>
  Children.map(children, block => block && <ErrorBoundary fallback={() => null}>{block}</ErrorBoundary>)

/** The distance between the blocks. */
const GAP = 24

const styles = StyleSheet.create({
  page: {gap: GAP, paddingTop: 8, paddingBottom: 24},
  incomplete: {marginHorizontal: actuatedNormalizeHorizontal(16)},
})
