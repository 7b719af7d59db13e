import {useNavigation} from '@react-navigation/native'
import {navToScreen} from '#/navigation/navToScreen'
import {type APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {TrackPickerParams} from '#/navigation/screens'

/** Returns a function that opens the list of exams or colleges to track. */
export function useOpenPicker() {
  const navigation = useNavigation()

  return (
    picker: typeof APP_SCREENS.EXAMS_TABS | typeof APP_SCREENS.COLLEGE_TABS,
    {page, CTASource}: {page: TrackPickerParams['page_source']; CTASource: TrackPickerParams['CTASource']},
  ) =>
    navToScreen(navigation, picker, NAV_ACTION.NAVIGATE, {
      params: {page_source: page, page_source_type: page, CTASource},
    })
}
