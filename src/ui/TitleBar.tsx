import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {BackButton} from './BackButton'
import {CustomText} from './Text'
import {FONTS, THEME_COLORS} from './theme'

export interface TitleBarProps {
  title?: string
  /** By default, goes back one screen. */
  onBackPress?: () => void
}

interface Looks {
  /** Height and padding. */
  style: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  /** The arrow's colour. */
  color?: string
  /** Shows at the end of the bar. */
  children?: ReactNode
}

/**
 * A header with a back button and a title. Use one of its three variants: TopBar for the student's own pages,
 * HamburgerMenuHeader for notifications, events and guidelines, and navigation/HeaderNavigation for reviews, questions
 * and questionnaires, which can have a colour and a search.
 */
export const TitleBar = ({
  title = '',
  onBackPress,
  style,
  titleStyle,
  color,
  children,
}: TitleBarProps & Looks) => (
  <View style={[styles.bar, style]}>
    <BackButton onPress={onBackPress} color={color} />
    <CustomText role={title ? 'heading' : undefined} numberOfLines={1} style={[styles.title, titleStyle]}>
      {title}
    </CustomText>
    {children}
  </View>
)

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', alignItems: 'center'},
  title: {
    flex: 1,
    fontSize: 18,
    lineHeight: 26,
    fontFamily: FONTS.POPPINS_REGULAR,
    color: THEME_COLORS.DARK_MAIN,
  },
})
