import {withTimeout} from '#/core/timing'
import {getEventStats} from '#/store/calendar'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {loadFiltersDataOnFocus} from './loadFiltersDataOnFocus'

/** How much is to come, and which exams and colleges the student follows. The calendar asks; its other pages read along. */
export function useEventStatus() {
  const dispatch = useAppDispatch()
  const {eventStatsLoading, eventStatsData, eventStatsError} = useAppSelector(state => state.calendarReducer)
  return {
    isLoading: !!eventStatsLoading,
    stats: eventStatsData?.data ?? undefined,
    isLost: !!eventStatsError,
    refetch: () => dispatch(getEventStats(() => withTimeout(loadFiltersDataOnFocus(dispatch)))),
  }
}
