// Imports only the calendar: the package's index would also load agendas and timelines.

import {StyleSheet, View} from 'react-native'
import Calendar from 'react-native-calendars/src/calendar'
import type {MarkedDates, Theme} from 'react-native-calendars/src/types'
import {PLATFORM} from '#/core/flags'
import {swiped, useSwipe} from '#/platform/useSwipe'
import {ChevronLeftIcon, ChevronRightIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN} from '#/ui/scaling'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import type {CalendarSection} from './useCalendarSection'

interface MonthGridProps extends Pick<CalendarSection, 'currentDate' | 'eventDates' | 'handleMonthChange'> {
  onDayPress: (day: string) => void
}

/** A month, with a dot on each day for each kind of event. Swipes and arrows change the month. */
export function MonthGrid({currentDate, eventDates, handleMonthChange, onDayPress}: MonthGridProps) {
  const markedDates: MarkedDates = {
    ...eventDates,
    [currentDate]: {dots: [], ...eventDates[currentDate], selected: true},
  }
  const [year = 0, month = 0] = currentDate.split('-').map(Number)
  const move = (by: 1 | -1) => {
    const target = new Date(year, month - 1 + by)
    handleMonthChange({year: target.getFullYear(), month: target.getMonth() + 1})
  }
  const swipe = useSwipe(move)
  return (
    <View style={styles.month} {...swipe}>
      {/* The package's own arrows have no accessible name. */}
      <PressableFade
        onPress={() => move(-1)}
        accessibilityLabel="Previous month"
        style={[styles.arrow, styles.previous]}
      >
        <ChevronLeftIcon color={THEME_COLORS.PRIMARY} />
      </PressableFade>
      <PressableFade
        onPress={() => move(1)}
        accessibilityLabel="Next month"
        style={[styles.arrow, styles.next]}
      >
        <ChevronRightIcon color={THEME_COLORS.PRIMARY} />
      </PressableFade>
      <Calendar
        // The grid follows this date whenever its month changes.
        initialDate={`${currentDate.slice(0, 7)}-01`}
        markingType="multi-dot"
        markedDates={markedDates}
        onDayPress={({dateString}) => onDayPress(dateString)}
        onMonthChange={handleMonthChange}
        hideExtraDays
        hideArrows
        theme={theme}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  month: {...swiped, paddingBottom: 20, backgroundColor: THEME_COLORS.WHITE_COLOR},
  arrow: {
    position: 'absolute',
    zIndex: 1,
    top: 4,
    width: 60,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  previous: {start: 5},
  next: {end: 5},
})

const width = SCREEN.WIDTH

const theme = {
  calendarBackground: THEME_COLORS.WHITE_COLOR,
  textSectionTitleColor: THEME_COLORS.DARK_5,
  textDayHeaderFontFamily: FONTS.POPPINS_REGULAR,
  textMonthFontSize: width * 0.036,
  textMonthFontFamily: FONTS.POPPINS_MEDIUM,
  monthTextColor: THEME_COLORS.DARK_MAIN,
  todayTextColor: THEME_COLORS.PRIMARY,
  dayTextColor: THEME_COLORS.DARK_5,
  textDayFontSize: width * 0.032,
  textDayFontFamily: FONTS.POPPINS_MEDIUM,
  textDayStyle: {marginTop: width * 0.02},
  'stylesheet.day.basic': {
    base: {width: width * 0.08, height: width * 0.08, alignItems: 'center'},
    selected: {backgroundColor: THEME_COLORS.PRIMARY, borderRadius: 8},
  },
  'stylesheet.dot': {
    dot: {
      width: width * 0.019,
      height: width * 0.019,
      margin: width * 0.01,
      borderRadius: width * 0.016,
      borderWidth: 1.5,
      borderColor: THEME_COLORS.WHITE_COLOR,
      top: PLATFORM === 'ios' ? 2 : -2,
    },
  },
} as Theme
