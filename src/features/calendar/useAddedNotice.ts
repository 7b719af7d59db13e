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
 * Shows a notice, once, about what a picker has added. The picker then opens a new calendar screen. If the student went
 * back to the old one before the answer, the notice shows there, and `reload` updates its events.
 */
export function useAddedNotice(reload: () => void) {
  const dispatch = useAppDispatch()
  const isFocused = useIsFocused()
  const added = useAppSelector(state => state.dashboardCommonReducer.postShortlistSuccessData)

  const reloadEvents = useEffectEvent(reload)
  useEffect(() => {
    if (!isFocused || !added) return
    reloadEvents()
    showNotice(summary(added))
    dispatch(clearShortlistData())
  }, [isFocused, added, dispatch])
}
