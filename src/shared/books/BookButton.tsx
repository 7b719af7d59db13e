import type {ReactNode, Ref} from 'react'
import {type StyleProp, StyleSheet, type View, type ViewStyle} from 'react-native'
import {useIgnoredSecondTap} from '#/platform/doubleTap'
import {BrochureFilledSVGIcon} from '#/ui/BrochureFilledSVGIcon'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface BookButtonProps {
  label: string
  /** The book's title, by which screen readers tell the page's buttons apart. */
  title?: string
  /** Replaces the download icon. */
  icon?: ReactNode
  onPress: () => void
  isPale?: boolean
  style?: StyleProp<ViewStyle>
  ref?: Ref<View>
}

/** The button that downloads a book or opens it. */
export function BookButton({label, title, icon, onPress, isPale, style, ref}: BookButtonProps) {
  // "Download" becomes "Read now" at once, which a double tap would press, too.
  useIgnoredSecondTap(label)
  const ink = isPale ? THEME_COLORS.PURPLE_MAIN : THEME_COLORS.WHITE_COLOR
  return (
    <PressableFade
      ref={ref}
      onPress={onPress}
      accessibilityLabel={`${label}: ${title ?? 'book'}`}
      hitSlop={HIT}
      style={[styles.button, isPale && styles.pale, style]}
    >
      {icon ?? <BrochureFilledSVGIcon fill={ink} />}
      <CustomText numberOfLines={1} fontFamily={FONTS.POPPINS_MEDIUM} color={ink}>
        {label}
      </CustomText>
    </PressableFade>
  )
}

const HIT = {top: 6, bottom: 6}

const styles = StyleSheet.create({
  button: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PRIMARY,
  },
  pale: {borderWidth: 1, borderColor: THEME_COLORS.PURPLE_2, backgroundColor: THEME_COLORS.WHITE_COLOR},
})
