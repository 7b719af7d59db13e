import {useIsFocused} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'
import {clearShortlistData, type ShortlistOutcome} from '#/store/dashboardCommon'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {showNotice} from '#/ui/notices'

const summary = ({screen, totalSelectedEvents, totalNotAvailable, allHaveEvents}: ShortlistOutcome) =>
  [
    `${totalSelectedEvents} ${screen}(s) added.`,
    !allHaveEvents && `No events for ${totalNotAvailable} ${screen}(s).`,
    'Manage from My Activity.',
  ]
    .filter(Boolean)
    .join(' ')

/**
 * Says once what a picker has added. It leads to a new calendar, and the one that it was opened from stays below. Whoever
 * has gone back to that one already sees it there: `reload` brings what it lacks.
 */
export function useAddedNotice(reload: () => void) {
  const dispatch = useAppDispatch()
  const isFocused = useIsFocused()
  const added = useAppSelector(state => state.dashboardCommonReducer.postShortlistSuccessData)

  const renew = useEffectEvent(reload)
  useEffect(() => {
    if (!isFocused || !added) return
    renew()
    showNotice(summary(added))
    dispatch(clearShortlistData())
  }, [isFocused, added, dispatch])
}
