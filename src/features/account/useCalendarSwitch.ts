import {isSet} from '#/core/records'
import {useAppDispatch} from '#/store/hooks'
import {askCalendarSync} from '#/store/profileTab'
import {isCurrent, turn, useToggle} from '#/store/toggles'
import {useRequest} from '#/store/useRequest'
import {showProblem} from '#/ui/notices'

const SYNC = 'calendar sync'

/** The switch for the sync with Google Calendar. It only turns the sync off: the calendar starts it. */
export function useCalendarSwitch() {
  const dispatch = useAppDispatch()
  const sync = useRequest(askCalendarSync, {})
  const toggle = useToggle(SYNC)
  const isOn = isCurrent(toggle, sync.data) ? toggle.isOn : isSet(sync.data?.data?.sync_status)

  const disable = async () => (await dispatch(askCalendarSync({sync_status: 'disable'}))).done

  async function press() {
    if (sync.status !== 'ready') {
      if ((await sync.reload()) === false) showProblem()
    } else if (!isOn) {
      showProblem('Syncing starts in the calendar: open it to begin.')
    } else if ((await dispatch(turn(SYNC, false, {post: disable, serverValue: () => sync.data}))) === false) {
      showProblem('The sync could not be ended. Please try again.')
    }
  }

  return {isOn, press}
}
