import {useNavigation} from '@react-navigation/native'
import {Children, type ReactNode, type RefObject, useRef, useState} from 'react'
import {ScrollView, StyleSheet, type View} from 'react-native'
import {usePendingDeepLink} from '#/navigation/usePendingDeepLink'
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
import {Visit} from './visit/Visit'

/** The home of the app: a page made for this one student. */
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
      <ScrollView
        showsVerticalScrollIndicator={false}
        // What comes late above the place that is being read doesn't push it away.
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
      </ScrollView>
      <Visit editRef={editRef} askRef={askRef} />
    </AppBase>
  )
}

/** The page as it is read. What isn't for this student, or has nothing to show, takes no place. */
function Blocks({editRef}: {editRef: RefObject<View | null>}) {
  const level = useDiscover(page => page.facts.level)
  return (
    <EachByItself>
      <DashboardEditProfileConnection editRef={editRef} />
      <LatestNewsUpdate />
      <QuickLinksAndBanners />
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
    </EachByItself>
  )
}

/** A block that can't be drawn takes no other along. The page built anew tries it again. */
const EachByItself = ({children}: {children: ReactNode}) =>
  Children.map(children, block => block && <ErrorBoundary fallback={() => null}>{block}</ErrorBoundary>)

/** Between the blocks. */
const GAP = 24

const styles = StyleSheet.create({
  page: {gap: GAP, paddingTop: 8, paddingBottom: 24},
  incomplete: {marginHorizontal: actuatedNormalizeHorizontal(16)},
})
