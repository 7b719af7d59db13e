import {useState} from 'react'
import {useAppDispatch} from '#/store/hooks'
import {askCalendarSync} from '#/store/profileTab'
import {useRequest} from '#/store/useRequest'
import {showProblem} from '#/ui/notices'

/** Whether the student's events also go to Google Calendar. Here that can be ended; it begins in the calendar. */
export function useCalendarSwitch() {
  const dispatch = useAppDispatch()
  const sync = useRequest(askCalendarSync, {})
  const [isStopped, setStopped] = useState(false)
  const isOn = !isStopped && !!sync.data?.data?.sync_status

  async function press() {
    if (sync.status !== 'ready') {
      if ((await sync.reload()) === false) showProblem()
    } else if (!isOn) {
      showProblem('Syncing starts in the calendar: open it to begin.')
    } else {
      const end = await dispatch(askCalendarSync({sync_status: 'disable'}))
      if (end.done) setStopped(true)
      else if (!end.dropped) showProblem('The sync could not be ended. Please try again.')
    }
  }

  return {isOn, press}
}
