import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {clearShortlistData} from '#/store/exam'
import {useAppDispatch} from '#/store/hooks'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {Notice} from './Notice'

interface BottomBrochureModalProps {
  message?: string
  icon?: ReactNode
  brochurePopUp: boolean
  setBrochurePopUp: (visible: boolean) => void
}

/** Says that something was done. */
export function BottomBrochureModal({
  message,
  icon,
  brochurePopUp,
  setBrochurePopUp,
}: BottomBrochureModalProps) {
  const dispatch = useAppDispatch()

  const hide = () => {
    setBrochurePopUp(false)
    // An exam's answer has then been told; a screen that opens later must not tell it again.
    dispatch(clearShortlistData())
  }

  return (
    <Notice visible={brochurePopUp} onHide={hide} lasts={3000}>
      <View style={styles.card}>
        {icon}
        <CustomText style={styles.message}>{message || 'Brochure downloaded successfully'}</CustomText>
      </View>
    </Notice>
  )
}

const styles = StyleSheet.create({
  card: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    paddingRight: 16,
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: THEME_COLORS.GREEN_3,
  },
  message: {
    flex: 1,
    marginHorizontal: 5,
    paddingVertical: 12,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: COLORS.WHITE_COLOR,
  },
})
