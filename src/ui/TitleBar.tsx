import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native'
import {BackButton} from './BackButton'
import {CustomText} from './Text'
import {FONTS, THEME_COLORS} from './theme'

export interface TitleBarProps {
  title?: string
  /** Goes back one screen unless told otherwise. */
  onBackPress?: () => void
}

interface Looks {
  /** Its height, and the room around what stands in it. */
  style: StyleProp<ViewStyle>
  titleStyle?: StyleProp<TextStyle>
  /** Of the arrow. */
  color?: string
  /** At its end. */
  children?: ReactNode
}

/**
 * Back, and the page's name. Screens take it in one of three sizes: TopBar for the student's own pages,
 * HamburgerMenuHeader for notifications, events and guidelines, and navigation/HeaderNavigation, which may have a colour
 * and a search, for reviews, questions and questionnaires.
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
