/*
 * Lays out a product card of fixed size with a heading, a shortened description and a pill at the
 * bottom. The whole card is the press target, so the pill is only its visual cue. While busy, a
 * spinner takes the place of the pill's label.
 */
import {ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface ProductCardProps {
  heading?: string
  description?: string | null
  cta?: string
  /**
   * Taken apart in the component: `color` goes to the label or spinner, the rest styles the pill.
   */
  ctaStyle: {backgroundColor: string; borderColor: string; color: string}
  onPress: () => void
  isBusy?: boolean
  style?: StyleProp<ViewStyle>
}

const MAX_LENGTH = 70

/**
 * Also the size of the loading skeletons in `OfferingSection`.
 */
export const productSize = {width: 196, height: 162}

/** The common layout of the cards of products. */
export const ProductCard = ({
  heading,
  description,
  cta,
  ctaStyle: {color, ...pill},
  onPress,
  isBusy = false,
  style,
}: ProductCardProps) => (
  <PressableFade onPress={onPress} aria-busy={isBusy} style={[styles.card, style]}>
    <CustomText numberOfLines={3} style={styles.heading}>
      {heading}
    </CustomText>
    <CustomText numberOfLines={3} fontSize={10} lineHeight={15}>
      {shortened(description, MAX_LENGTH)}
    </CustomText>
    <View style={[styles.pill, pill]}>
      {isBusy ? (
        <ActivityIndicator size="small" color={color} />
      ) : (
        <CustomText style={[styles.cta, {color}]}>{cta}</CustomText>
      )}
    </View>
  </PressableFade>
)

/**
 * The limit excludes the dots: with 70, a text of 70 characters stays whole, and one of 71 becomes
 * 70 plus '...', 73 in all. Null, undefined and empty text are returned unchanged.
 */
export const shortened = (text: string | null | undefined, maxLength: number) =>
  text && text.length > maxLength ? `${text.slice(0, maxLength)}...` : text

const styles = StyleSheet.create({
  card: {...productSize, padding: 12, gap: 6, borderRadius: 10},
  heading: {fontSize: 12, lineHeight: 17, fontFamily: FONTS.POPPINS_BOLD, color: THEME_COLORS.DARK_MAIN},
  pill: {
    minWidth: 72,
    height: 26,
    marginTop: 'auto',
    paddingHorizontal: 14,
    alignSelf: 'flex-start',
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    borderWidth: 1,
  },
  cta: {fontSize: 10, lineHeight: 15, fontFamily: FONTS.POPPINS_SEMI_BOLD},
})
