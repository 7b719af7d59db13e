import {StyleSheet, View} from 'react-native'
import {StarIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {COLORS, THEME_COLORS} from '#/ui/theme'

interface CustomRatingBarProps {
  defaultRating: number
  /** Without it, the stars are read-only. */
  getRating?: (stars: number) => void
  size?: number
  count?: number
  /** Describes read-only stars to screen readers. */
  label?: string
}

export function CustomRatingBar({
  defaultRating,
  getRating,
  size = 36,
  count = 5,
  label,
}: CustomRatingBarProps) {
  const stars = Array.from({length: count}, (_, position) => position + 1)
  const star = (number: number) => {
    const isFilled = number <= defaultRating
    const color = isFilled ? THEME_COLORS.PRIMARY : COLORS.COLOR_GREY_18
    return <StarIcon key={number} size={size} color={color} filled={isFilled} />
  }
  if (!getRating)
    return (
      <View accessible accessibilityRole="image" accessibilityLabel={label} style={styles.row}>
        {stars.map(star)}
      </View>
    )
  return (
    <View accessibilityRole="radiogroup" accessibilityLabel="Your rating" style={[styles.row, styles.wide]}>
      {stars.map(number => (
        <PressableFade
          key={number}
          accessibilityRole="radio"
          accessibilityLabel={number === 1 ? '1 star' : `${number} stars`}
          accessibilityState={{checked: number === defaultRating}}
          onPress={() => getRating(number)}
          hitSlop={4}
        >
          {star(number)}
        </PressableFade>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {flexDirection: 'row', justifyContent: 'center', gap: 2},
  wide: {gap: 10},
})
