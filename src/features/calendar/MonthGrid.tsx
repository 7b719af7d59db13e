// The package's own entrance would bring agendas and timelines along.

import {View} from 'react-native'
import Calendar from 'react-native-calendars/src/calendar'
import type {MarkedDates, Theme} from 'react-native-calendars/src/types'
import {PLATFORM} from '#/core/flags'
import {ChevronLeftIcon, ChevronRightIcon} from '#/ui/icons'
import {SCREEN} from '#/ui/scaling'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import type {CalendarSection} from './useCalendarSection'

interface MonthGridProps extends Pick<CalendarSection, 'currentDate' | 'eventDates' | 'handleMonthChange'> {
  onDayPress: (day: string) => void
}

/** One month of days, with a dot for each kind of event. It is moved by swipes and arrows. */
export function MonthGrid({currentDate, eventDates, handleMonthChange, onDayPress}: MonthGridProps) {
  const markedDates: MarkedDates = {
    ...eventDates,
    [currentDate]: {dots: [], ...eventDates[currentDate], selected: true},
  }
  return (
    <Calendar
      // Where it begins. Afterwards it moves by itself.
      current={currentDate}
      markingType="multi-dot"
      markedDates={markedDates}
      onDayPress={({dateString}) => onDayPress(dateString)}
      onMonthChange={handleMonthChange}
      enableSwipeMonths
      hideExtraDays
      // The package makes them pressable, but tells no reader so.
      renderArrow={direction =>
        direction === 'left' ? (
          <View role="button" aria-label="Previous month">
            <ChevronLeftIcon color={THEME_COLORS.PRIMARY} />
          </View>
        ) : (
          <View role="button" aria-label="Next month">
            <ChevronRightIcon color={THEME_COLORS.PRIMARY} />
          </View>
        )
      }
      theme={theme}
    />
  )
}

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
