/*
 * Draws a title in the cards' heading style, which `textStyle` can override key by key because it
 * comes later. Without `numberOfLines` the text wraps freely and nothing is cut off.
 */
import {type StyleProp, StyleSheet, type TextStyle} from 'react-native'
import {Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface TitleTextProps {
  text?: string
  textStyle?: StyleProp<TextStyle>
  numberOfLines?: number
}

export const TitleText = ({text, textStyle, numberOfLines}: TitleTextProps) => (
  <Text style={[styles.title, textStyle]} numberOfLines={numberOfLines} ellipsizeMode="tail">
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
