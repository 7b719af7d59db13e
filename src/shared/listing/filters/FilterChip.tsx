import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {PressableFade, type PressableFadeProps} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

export const CHIP_HEIGHT = 34

interface FilterChipProps extends Pick<PressableFadeProps, 'onPress' | 'accessibilityLabel'> {
  label: string
  icon: ReactNode
  isActive: boolean
}

export const FilterChip = ({label, icon, isActive, ...button}: FilterChipProps) => (
  <PressableFade
    {...button}
    hitSlop={{top: 6, bottom: 6}}
    style={[styles.chip, isActive && styles.activeChip]}
  >
    <CustomText style={[styles.label, isActive && styles.activeLabel]}>{label}</CustomText>
    {icon}
  </PressableFade>
)

const styles = StyleSheet.create({
  chip: {
    height: CHIP_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 10,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2_70,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  activeChip: {borderColor: THEME_COLORS.PURPLE_2, backgroundColor: THEME_COLORS.PURPLE_1},
  label: {color: THEME_COLORS.DARK_MAIN},
  activeLabel: {fontFamily: FONTS.POPPINS_MEDIUM},
})
