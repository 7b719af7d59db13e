import {ActivityIndicator, StyleSheet} from 'react-native'
import {PressableFade} from './PressableFade'
import {CustomText} from './Text'
import {FONTS, THEME_COLORS} from './theme'

interface SheetButtonProps {
  label: string
  onPress: () => void
  /** The primary button. */
  isFilled?: boolean
  isBusy?: boolean
}

/** A button at the foot of a sheet. In a row, buttons share the width. */
export function SheetButton({label, onPress, isFilled = false, isBusy = false}: SheetButtonProps) {
  const color = isFilled ? THEME_COLORS.WHITE_COLOR : THEME_COLORS.PURPLE_MAIN
  return (
    <PressableFade
      onPress={onPress}
      accessibilityLabel={label}
      aria-busy={isBusy}
      style={[styles.button, isFilled && styles.filled]}
    >
      {isBusy ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <CustomText style={[styles.label, {color}]}>{label}</CustomText>
      )}
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  button: {
    flexGrow: 1,
    flexBasis: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_MAIN,
  },
  filled: {backgroundColor: THEME_COLORS.PURPLE_MAIN},
  label: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM},
})
