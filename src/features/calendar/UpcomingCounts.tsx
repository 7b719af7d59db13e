import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {textOf} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {EventStats} from '#/services/CalendarEvents'
import {ArrowRightIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN, scaleFont} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {SyncControl} from './SyncControl'
import type {GoogleSync} from './useGoogleSync'
import {GradientCardContainer} from './widgets/GradientCardContainer'

type Stats = NonNullable<EventStats['data']>

const TILES = [
  {
    label: 'Exam Events',
    count: 'upcoming_exam_events_count',
    gradient: THEME_COLORS.EXAM_EVENT_YELLOW_ARRAY,
    arrow: THEME_COLORS.EXAM_EVENT_YELLOW_ARROW_ICON,
    tab: APP_SCREENS.EXAM_EVENTS_SCREEN,
  },
  {
    label: 'College Events',
    count: 'upcoming_college_events_count',
    gradient: THEME_COLORS.COLLEGE_EVENT_BLUE_ARRAY,
    arrow: THEME_COLORS.COLLEGE_EVENT_BLUE_ARROW_ICON,
    tab: APP_SCREENS.COLLEGE_EVENTS_SCREEN,
  },
  {
    label: 'Webinars',
    count: 'upcoming_webinar_events_count',
    gradient: THEME_COLORS.WEBINAR_EVENT_PINK_ARRAY,
    arrow: THEME_COLORS.WEBINAR_EVENT_PINK_ARROW_ICON,
    tab: APP_SCREENS.WEBINAR_EVENTS_SCREEN,
  },
] as const

/** Whether all counts are 0. A missing one doesn't count as 0. */
export const isNothingToCome = (stats: Stats) => TILES.every(({count}) => Number(stats[count] ?? NaN) === 0)

interface UpcomingCountsProps {
  stats: Stats
  sync: GoogleSync
  onViewAll: () => void
}

/** The number of upcoming events of each kind, as buttons that open their lists. */
export function UpcomingCounts({stats, sync, onViewAll}: UpcomingCountsProps) {
  const navigation = useNavigation()
  return (
    <>
      <View style={styles.head}>
        <View>
          <CustomText role="heading" style={styles.title}>
            My calendar
          </CustomText>
          <CustomText>Check out what's next!</CustomText>
        </View>
        <SyncControl {...sync} />
      </View>
      <View style={styles.tiles}>
        {TILES.map(({label, count: name, gradient, arrow, tab}) => {
          const count = textOf(stats[name])
          const isEmpty = !(Number(count) > 0)
          const color = isEmpty ? THEME_COLORS.DARK_4 : THEME_COLORS.DARK_MAIN
          const isDisabled = count != null && isEmpty
          return (
            <PressableFade
              key={label}
              disabled={isDisabled}
              aria-disabled={isDisabled}
              accessibilityLabel={`${count ?? ''} ${label}`.trim()}
              onPress={() =>
                navToScreen(navigation, APP_SCREENS.EVENTS_TABS, NAV_ACTION.NAVIGATE, {
                  initialFocusedScreen: tab,
                })
              }
            >
              <GradientCardContainer
                colors={isEmpty ? THEME_COLORS.DISABLED_EVENT_GREY_ARRAY : gradient}
                style={styles.tile}
              >
                <View style={styles.count}>
                  <CustomText style={styles.number} color={color}>
                    {count}
                  </CustomText>
                  {!isEmpty && <ArrowRightIcon size={16} color={arrow} />}
                </View>
                <CustomText color={color} numberOfLines={1}>
                  {label}
                </CustomText>
              </GradientCardContainer>
            </PressableFade>
          )
        })}
      </View>
      <PressableFade onPress={onViewAll} style={styles.all}>
        <CustomText color={THEME_COLORS.DARK_MAIN} fontFamily={FONTS.POPPINS_MEDIUM}>
          View all events
        </CustomText>
        <ArrowRightIcon size={16} color={THEME_COLORS.BLACK_5} />
      </PressableFade>
    </>
  )
}

const styles = StyleSheet.create({
  head: {
    minHeight: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 16,
  },
  title: {
    fontSize: scaleFont(16),
    lineHeight: scaleFont(24),
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.DARK_MAIN,
  },
  tiles: {flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16},
  tile: {height: SCREEN.WIDTH * 0.16},
  count: {flexDirection: 'row', alignItems: 'center', gap: 6},
  number: {fontSize: scaleFont(16), lineHeight: scaleFont(22), fontFamily: FONTS.POPPINS_SEMI_BOLD},
  all: {
    width: '93%',
    height: SCREEN.WIDTH * 0.09,
    flexDirection: 'row',
    gap: 6,
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'center',
    marginVertical: 10,
    borderRadius: 30,
    backgroundColor: THEME_COLORS.LAVENDER_MIST,
  },
})
