import {StyleSheet} from 'react-native'
import type {UserDetailsRecord} from '#/core/loginStore'
import {APP_SCREENS} from '#/navigation/routes'
import type {TrackPickerParams} from '#/navigation/screens'
import {ChevronRightIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {Sheet} from '#/ui/Sheet'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {mayAddColleges} from '../pickers/mayAddColleges'
import {useOpenPicker} from '../pickers/useOpenPicker'

interface BottomSheetModalProps {
  /** The button that has opened the sheet. Undefined while it is closed. */
  CTASource?: TrackPickerParams['CTASource']
  onClose: () => void
  user?: UserDetailsRecord
}

/** Lets the student choose between adding exams and adding colleges. */
export function BottomSheetModal({CTASource, onClose, user}: BottomSheetModalProps) {
  const openPicker = useOpenPicker()
  const row = (label: string, picker: Parameters<typeof openPicker>[0]) => (
    <PressableFade
      onPress={() => {
        onClose()
        if (CTASource) openPicker(picker, {page: APP_SCREENS.CALENDAR_SCREEN, CTASource})
      }}
      style={styles.row}
    >
      <CustomText fontSize={14} lineHeight={20} fontFamily={FONTS.POPPINS_MEDIUM}>
        {label}
      </CustomText>
      <ChevronRightIcon size={18} color={THEME_COLORS.DARK_4} />
    </PressableFade>
  )
  return (
    <Sheet visible={!!CTASource} onClose={onClose} title="Add events for" bodyStyle={styles.body}>
      {row('Exams', APP_SCREENS.EXAMS_TABS)}
      {mayAddColleges(user) && row('Colleges', APP_SCREENS.COLLEGE_TABS)}
    </Sheet>
  )
}

const styles = StyleSheet.create({
  body: {paddingHorizontal: 24, paddingBottom: 16},
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopWidth: 1,
    borderColor: THEME_COLORS.PURPLE_1,
  },
})
