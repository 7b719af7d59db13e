import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native'
import {CardLink} from '#/ui/TapArea'
import {Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface TitleTextProps {
  text?: string
  textStyle?: StyleProp<TextStyle>
  /** For the link around the text. */
  style?: StyleProp<ViewStyle>
  numberOfLines?: number
  /** Makes the title the link of its card. Without it, the title is a heading. */
  onPress?: () => void
}

export function TitleText({text, textStyle, style, numberOfLines, onPress}: TitleTextProps) {
  const title = (
    <Text
      style={[styles.title, textStyle]}
      numberOfLines={numberOfLines}
      ellipsizeMode="tail"
      accessibilityRole={onPress ? undefined : 'header'}
    >
      {text}
    </Text>
  )
  if (!onPress) return title
  return (
    <CardLink onPress={onPress} style={style}>
      {title}
    </CardLink>
  )
}

const styles = StyleSheet.create({
  title: {
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.PURPLE_6,
  },
})
