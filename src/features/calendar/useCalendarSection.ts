import {useState} from 'react'
import {today} from '#/platform/days'
import {getEvents} from '#/store/calendar'
import {useRequest} from '#/store/useRequest'
import {eventsIn, filterEventsByDay, firstChoice, markDatesByEventType} from './events'

/** A month as the grid names it. */
export interface Month {
  year: number
  /** From 1 to 12. */
  month: number
}

/** The month that shows, its events, and the chosen day. */
export function useCalendarSection() {
  const [currentDate, setCurrentDate] = useState(today)
  // The server knows twelve months at most, so the number alone names one.
  const [currentMonth, setCurrentMonth] = useState(() => new Date().getMonth() + 1)
  const [isTapped, setTapped] = useState(false)
  const month = useRequest(getEvents, {filters: 'month', month: currentMonth}, {onFocus: true})

  const monthlyEventData = month.status === 'ready' ? eventsIn(month.data) : undefined
  const eventDates = markDatesByEventType(monthlyEventData ?? [])

  return {
    month,
    currentDate,
    monthlyEventData,
    eventDates,
    eventDataByDate: monthlyEventData && filterEventsByDay(monthlyEventData, currentDate),

    /** Whether the student has tapped a day that turns out to have nothing to show. */
    isEmptyTap: isTapped && !!monthlyEventData && !eventDates[currentDate],

    handleDayChange(day: string) {
      setTapped(true)
      setCurrentDate(day)
    },
    handleMonthChange(shown: Month) {
      setTapped(false)
      setCurrentMonth(shown.month)
      setCurrentDate(firstChoice(shown))
    },
  }
}
export type CalendarSection = ReturnType<typeof useCalendarSection>
