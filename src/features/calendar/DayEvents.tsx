import {StyleSheet, View} from 'react-native'
import {CalendarIcon} from '#/ui/icons'
import {SCREEN, scaleFont} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {keyOf} from './events'
import type {CalendarSection} from './useCalendarSection'
import {EventCard} from './widgets/EventCard'
import {EventCardSkeleton} from './widgets/skeletons'

/** The events of the chosen day. */
export function DayEvents({
  eventDataByDate,
  monthlyEventData,
}: Pick<CalendarSection, 'eventDataByDate' | 'monthlyEventData'>) {
  if (!eventDataByDate) return <EventCardSkeleton />
  return (
    <>
      {!!monthlyEventData?.length && (
        <CustomText role="heading" style={styles.title}>
          Events
        </CustomText>
      )}
      {eventDataByDate.map(event => (
        <EventCard key={keyOf(event)} item={event} CTASource="MyCalendar" />
      ))}
      {eventDataByDate.length === 0 && (
        <View style={styles.nothing}>
          <CalendarIcon size={SCREEN.WIDTH * 0.09} color={THEME_COLORS.DARK_4} strokeWidth={1} />
          <CustomText style={styles.note}>No events today.</CustomText>
        </View>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  title: {
    marginTop: 12,
    marginBottom: 4,
    marginHorizontal: 16,
    fontSize: scaleFont(16),
    lineHeight: scaleFont(24),
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.DARK_MAIN,
  },
  nothing: {alignItems: 'center', gap: 8, paddingVertical: 16},
  note: {
    fontSize: SCREEN.WIDTH * 0.032,
    textAlign: 'center',
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.DARK_4,
  },
})
