import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {ChevronDownIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, NAME_LINES} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {fieldBox} from './fieldBox'

interface Props {
  label: string
  /** The chosen text. */
  text?: string
  placeholder?: string
  /** Shows before the text. */
  startIcon?: ReactNode
  icon?: ReactNode
  isOpen: boolean
  disabled?: boolean
  onPress: () => void
}

const OPENS = <ChevronDownIcon />

/** The box of a field that opens a sheet or another page. */
export const PickerBox = ({
  label,
  text,
  placeholder = 'Select',
  startIcon,
  icon = OPENS,
  isOpen,
  disabled = false,
  onPress,
}: Props) => (
  <PressableFade
    accessibilityLabel={`${label}: ${text || placeholder}`}
    accessibilityState={{expanded: isOpen}}
    disabled={disabled}
    onPress={onPress}
    style={pickerStyles.box}
  >
    {startIcon}
    <CustomText numberOfLines={NAME_LINES} style={[pickerStyles.answer, !text && pickerStyles.open]}>
      {text || placeholder}
    </CustomText>
    {icon}
  </PressableFade>
)

export const pickerStyles = StyleSheet.create({
  box: {
    ...fieldBox,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 52,
    marginTop: 8,
    paddingVertical: 6,
    paddingHorizontal: 14,
  },
  answer: {
    flex: 1,
    fontSize: 16,
    lineHeight: 24,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.DARK_MAIN,
  },
  open: {color: COLORS.COLOR_GREY_18},
})
