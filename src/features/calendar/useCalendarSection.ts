import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent, useState} from 'react'
import {AppState} from 'react-native'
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

const thisMonth = () => new Date().getMonth() + 1

/** The month that shows, its events, and the chosen day. */
export function useCalendarSection() {
  const [currentDate, setCurrentDate] = useState(today)
  // The server knows twelve months at most, so the number alone names one.
  const [currentMonth, setCurrentMonth] = useState(thisMonth)
  const [tapped, setTapped] = useState<'today' | 'another day'>()
  const month = useRequest(getEvents, {filters: 'month', month: currentMonth}, {onFocus: true})

  /** The app may be left open overnight. Only another day that the student has chosen is still wanted on the next one. */
  const [lastVisit, setLastVisit] = useState(today)
  const comeBack = useEffectEvent(() => {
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
    comeBack()
    const listener = AppState.addEventListener('change', () => comeBack())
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

    /** Whether the student has tapped a day that turns out to have nothing to show. */
    isEmptyTap: !!tapped && !!monthlyEventData && !eventDates[currentDate],

    handleDayChange(day: string) {
      setTapped(day === today() ? 'today' : 'another day')
      setCurrentDate(day)
    },
    handleMonthChange(shown: Month) {
      const day = firstChoice(shown)
      // The grid also reports that it has followed.
      if (day.slice(0, 7) === currentDate.slice(0, 7)) return
      setTapped(undefined)
      setCurrentMonth(shown.month)
      setCurrentDate(day)
    },
  }
}
export type CalendarSection = ReturnType<typeof useCalendarSection>
