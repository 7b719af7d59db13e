import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {AppState} from 'react-native'
import {today} from '#/platform/days'
import {getEvents} from '#/store/calendar'
import {useRequest} from '#/store/useRequest'
import {eventsIn, filterEventsByDay, initialDay, markDatesByEventType} from './events'

interface Month {
  year: number
  /** From 1 to 12. */
  month: number
}

const thisMonth = () => new Date().getMonth() + 1

/** The month on the screen, its events, and the chosen day. */
export function useCalendarSection() {
  const [currentDate, setCurrentDate] = useState(today)
  // The month's number is enough for the query, since the server has events for twelve months at most.
  const [currentMonth, setCurrentMonth] = useState(thisMonth)
  const [tapped, setTapped] = useState<'today' | 'another day'>()
  const month = useRequest(getEvents, {filters: 'month', month: currentMonth}, {onFocus: true})

  // The app may stay open overnight. Then today gets chosen, unless the student had picked another day.
  const [lastVisit, setLastVisit] = useState(today)
  const followToday = useEffectEvent(() => {
    if (lastVisit === today()) return
    setLastVisit(today())
    if (tapped === 'another day') return
    setTapped(undefined)
    setCurrentDate(today())
    setCurrentMonth(thisMonth())
  })
  const isFocused = useIsFocused()
  useEffect(() => {
    if (!isFocused) return
    followToday()
    const listener = AppState.addEventListener('change', () => followToday())
    return () => listener.remove()
  }, [isFocused])

  const monthlyEventData = month.status === 'ready' ? eventsIn(month.data) : undefined
  const eventDates = markDatesByEventType(monthlyEventData ?? [])

  return {
    month,
    currentDate,
    monthlyEventData,
    eventDates,
    eventDataByDate: monthlyEventData && filterEventsByDay(monthlyEventData, currentDate),

    /** Whether the student has tapped a day without events. */
    isEmptyTap: !!tapped && !!monthlyEventData && !eventDates[currentDate],

    handleDayChange(day: string) {
      setTapped(day === today() ? 'today' : 'another day')
      setCurrentDate(day)
    },
    handleMonthChange(shown: Month) {
      const day = initialDay(shown)
      // The grid also reports a month that it was set to.
      if (day.slice(0, 7) === currentDate.slice(0, 7)) return
      setTapped(undefined)
      setCurrentMonth(shown.month)
      setCurrentDate(day)
    },
  }
}
export type CalendarSection = ReturnType<typeof useCalendarSection>
