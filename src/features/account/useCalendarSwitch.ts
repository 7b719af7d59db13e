import {isSet} from '#/core/records'
import {useAppDispatch} from '#/store/hooks'
import {askCalendarSync, CALENDAR_SYNC} from '#/store/profileTab'
import {turn, useToggle} from '#/store/toggles'
import {useRequest} from '#/store/useRequest'
import {showProblem, showProblemUnless} from '#/ui/notices'

/** The switch for the sync with Google Calendar. It only turns the sync off: the calendar starts it. */
export function useCalendarSwitch() {
  const dispatch = useAppDispatch()
  const sync = useRequest(askCalendarSync, {})
  const isOn = useToggle(CALENDAR_SYNC)?.isOn ?? isSet(sync.data?.data?.sync_status)

  const disable = async () => (await dispatch(askCalendarSync({sync_status: 'disable'}))).done

  async function press() {
    if (sync.status !== 'ready') showProblemUnless(await sync.reload())
    else if (!isOn) showProblem('Syncing starts in the calendar: open it to begin.')
    else
      showProblemUnless(
        await dispatch(turn(CALENDAR_SYNC, false, disable)),
        'The sync could not be ended. Please try again.',
      )
  }

  return {isOn, press}
}
