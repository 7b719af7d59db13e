import {withTimeout} from '#/core/timing'
import {getEventStats} from '#/store/calendar'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {loadFiltersDataOnFocus} from './loadFiltersDataOnFocus'

/**
 * The numbers of upcoming events, and the exams and colleges that the student tracks. The calendar loads them with
 * `refetch`, and its other pages only read them.
 */
export function useEventStatus() {
  const dispatch = useAppDispatch()
  const {eventStatsLoading, eventStatsData, eventStatsError} = useAppSelector(state => state.calendarReducer)
  return {
    isLoading: !!eventStatsLoading,
    stats: eventStatsData?.data ?? undefined,
    hasFailed: !!eventStatsError,
    refetch: () => dispatch(getEventStats(() => withTimeout(loadFiltersDataOnFocus(dispatch)))),
  }
}
