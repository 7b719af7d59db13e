import {type StyleProp, StyleSheet, type TextStyle} from 'react-native'
import {Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface TitleTextProps {
  text?: string
  textStyle?: StyleProp<TextStyle>
  numberOfLines?: number
  /** Makes the title a link. Without it, the title is a heading. */
  onPress?: () => void
}

export const TitleText = ({text, textStyle, numberOfLines, onPress}: TitleTextProps) => (
  <Text
    style={[styles.title, textStyle]}
    numberOfLines={numberOfLines}
    ellipsizeMode="tail"
    onPress={onPress}
    accessibilityRole={onPress ? 'link' : 'header'}
  >
    {text}
  </Text>
)

const styles = StyleSheet.create({
  title: {
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.PURPLE_6,
  },
})
