import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {Animated, ScrollView, StyleSheet, View} from 'react-native'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {useNetworkStatus} from '#/core/useNetworkStatus'
import {useStudent} from '#/core/useStudent'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import type {TrackPickerParams} from '#/navigation/screens'
import {RefreshControl} from '#/platform/RefreshControl'
import {DashboardHeader} from '#/shared/header/DashboardHeader'
import {AppBase} from '#/ui/AppBase'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {PlusIcon} from '#/ui/icons'
import {showProblemUnless} from '#/ui/notices'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN} from '#/ui/scaling'
import {TryAgain} from '#/ui/TryAgain'
import {THEME_COLORS} from '#/ui/theme'
import {DayEvents} from './DayEvents'
import {IntroCard} from './IntroCard'
import {MonthGrid} from './MonthGrid'
import {reportCTA} from './reportCTA'
import {isNothingToCome, UpcomingCounts} from './UpcomingCounts'
import {useAddedNotice} from './useAddedNotice'
import {useCalendarSection} from './useCalendarSection'
import {useEventStatus} from './useEventStatus'
import {useGoogleSync} from './useGoogleSync'
import {BottomSheetModal} from './widgets/BottomSheetModal'
import {EventTilesSkeletons} from './widgets/skeletons'

/** The student's calendar: the numbers of upcoming events, a month, and the events of the chosen day. */
export function CalendarScreen({navigation}: ScreenProps<'CalendarScreen'>) {
  const section = useCalendarSection()
  const {stats, isLoading, hasFailed, refetch} = useEventStatus()
  const sync = useGoogleSync()
  const user = useStudent()
  const [addSource, setAddSource] = useState<TrackPickerParams['CTASource']>()
  useAddedNotice(() => {
    if (section.month.status === 'loading') return
    section.month.reload()
    refetch()
  })

  function refresh() {
    pushEvent(ClevertapEvents.calendar_viewed, {source_section: 'MyCalendar'})
    refetch()
  }
  const isFocused = useIsFocused()
  const refreshOnFocus = useEffectEvent(refresh)
  useEffect(() => {
    if (isFocused) refreshOnFocus()
  }, [isFocused])

  const retryStats = () => {
    if (hasFailed) refetch()
  }
  useNetworkStatus(retryStats)

  const {isEmptyTap, currentDate} = section
  // biome-ignore lint/correctness/useExhaustiveDependencies(currentDate): repeats the notice for another empty day
  useEffect(() => {
    showProblemUnless(!isEmptyTap, 'Add your exams and colleges to start seeing important events by date!')
  }, [isEmptyTap, currentDate])
  const add = (CTASource: 'Top Header' | 'Plus CTA') => {
    setAddSource(CTASource)
    reportCTA(CTASource === 'Plus CTA' ? 'Add_event_plus' : 'Add_event_header', user)
  }
  const viewAll = () => {
    reportCTA('view_all_events', user)
    navToScreen(navigation, APP_SCREENS.EVENTS_TABS, NAV_ACTION.NAVIGATE)
  }

  // A line appears below the header when the page is scrolled. The intro card has its own.
  const hasIntro = !!stats && isNothingToCome(stats)
  const [isScrolled, setScrolled] = useState(false)
  const [line] = useState(() => new Animated.Value(0))
  useEffect(() => {
    Animated.timing(line, {toValue: isScrolled ? 2 : 0, duration: 100, useNativeDriver: false}).start()
  }, [line, isScrolled])

  if (section.month.status === 'failed')
    return (
      <AppBase showTopStatusBar>
        <ErrorSomethingWentWrong
          onBackPress={() => navigation.goBack()}
          onRetry={() => {
            section.month.reload()
            retryStats()
          }}
        />
      </AppBase>
    )
  return (
    <AppBase showTopStatusBar bgColor={THEME_COLORS.PURPLE_2_5}>
      <Animated.View style={[styles.head, !hasIntro && {borderBottomWidth: line}]}>
        <DashboardHeader page_source="calendar" />
        {!stats ? (
          hasFailed && !isLoading ? (
            <TryAgain message="What is to come could not be counted." onPress={refetch} style={styles.lost} />
          ) : (
            <EventTilesSkeletons />
          )
        ) : hasIntro ? (
          <IntroCard first_name={user?.first_name} onAdd={() => add('Top Header')} />
        ) : (
          <UpcomingCounts stats={stats} sync={sync} onViewAll={viewAll} />
        )}
      </Animated.View>
      <ScrollView
        onScroll={({nativeEvent}) => setScrolled(nativeEvent.contentOffset.y > 0)}
        // With more than 16, Android may drop the last event.
        scrollEventThrottle={16}
        refreshControl={
          <RefreshControl
            refreshing={isLoading && !!stats}
            onRefresh={() => {
              refresh()
              sync.refetch()
            }}
            colors={[THEME_COLORS.PURPLE_MAIN]}
            tintColor={THEME_COLORS.PURPLE_MAIN}
          />
        }
      >
        <MonthGrid {...section} onDayPress={section.handleDayChange} />
        <View style={styles.events}>
          <PressableFade
            disabled={isLoading && section.month.status === 'loading'}
            onPress={() => add('Plus CTA')}
            accessibilityLabel="Add events"
            style={styles.plus}
          >
            <PlusIcon size={24} color={THEME_COLORS.WHITE_COLOR} />
          </PressableFade>
          <DayEvents {...section} />
        </View>
      </ScrollView>
      <BottomSheetModal CTASource={addSource} onClose={() => setAddSource(undefined)} user={user} />
    </AppBase>
  )
}

const PLUS = SCREEN.WIDTH * 0.12

const styles = StyleSheet.create({
  head: {backgroundColor: THEME_COLORS.WHITE_COLOR, borderColor: THEME_COLORS.PURPLE_2},
  lost: {marginHorizontal: 16, marginVertical: 12},
  events: {paddingBottom: 24},
  plus: {
    zIndex: 1,
    width: PLUS,
    height: PLUS,
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'flex-end',
    marginTop: -PLUS / 2,
    marginBottom: -PLUS / 2,
    marginRight: 16,
    borderRadius: PLUS / 2,
    backgroundColor: THEME_COLORS.PURPLE_MAIN,
  },
})
