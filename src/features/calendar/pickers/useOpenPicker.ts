import {useNavigation} from '@react-navigation/native'
import {useRef} from 'react'
import {findUser} from '#/core/currentUser'
import {navToScreen} from '#/navigation/navToScreen'
import {type APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {TrackPickerParams} from '#/navigation/screenParams'
import {DiscoverCommonService} from '#/services/DiscoverCommonService'
import {soon} from '../soon'

async function readStreams(): Promise<TrackPickerParams['userStreamData']> {
  const user = await findUser()
  return soon(DiscoverCommonService.getDiscoverStreamRepo({user_id: user?.id}), {})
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
