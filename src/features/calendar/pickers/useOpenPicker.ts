import {useNavigation} from '@react-navigation/native'
import {useRef} from 'react'
import {findUser} from '#/core/currentUser'
import {navToScreen} from '#/navigation/navToScreen'
import {type APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {TrackPickerParams} from '#/navigation/screenParams'
import {DiscoverCommonService} from '#/services/DiscoverCommonService'

/** A picker without the student's streams offers a little less. That is better than none for half a minute. */
const PATIENCE_MS = 3000

async function readStreams(): Promise<TrackPickerParams['userStreamData']> {
  const user = await findUser()
  const late = new Promise<object>(end => setTimeout(end, PATIENCE_MS, {}))
  return Promise.race([DiscoverCommonService.getDiscoverStreamRepo({user_id: user?.id}), late])
}

/** Leads to the exams or the colleges that can be added to the calendar. */
export function useOpenPicker() {
  const navigation = useNavigation()
  const isOpening = useRef(false)

  return async (
    picker: typeof APP_SCREENS.EXAMS_TABS | typeof APP_SCREENS.COLLEGE_TABS,
    {page, CTASource}: {page: TrackPickerParams['page_source']; CTASource: TrackPickerParams['CTASource']},
  ) => {
    if (isOpening.current) return
    isOpening.current = true
    // Whoever comes from the list of colleges sees those of every stream.
    const userStreamData = page === 'Colleges' ? undefined : await readStreams()
    isOpening.current = false
    navToScreen(navigation, picker, NAV_ACTION.NAVIGATE, {
      params: {page_source: page, page_source_type: page, CTASource, userStreamData},
    })
  }
}
