import {useNavigation} from '@react-navigation/native'
import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {checkImageUrl} from '#/core/helpers'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {News} from '#/services/NewsRequests'
import {Picture} from '#/ui/Picture'
import {PlaceholderTile} from '#/ui/PlaceholderTile'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface NewsLinkProps {
  news: News
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** Opens a news item when its content is pressed. */
export function NewsLink({news: {title, slug}, style, children}: NewsLinkProps) {
  const navigation = useNavigation()
  return (
    <PressableFade
      onPress={() => navToScreen(navigation, APP_SCREENS.NEWS_DETAIL, NAV_ACTION.NAVIGATE, {url: slug})}
      accessibilityRole="link"
      accessibilityLabel={title}
      style={style}
    >
      {children}
    </PressableFade>
  )
}

interface NewsRowProps {
  news: News
  lines: 2 | 3
  /** Above the title. */
  badge?: ReactNode
}

/** A news item in a row: its title, with a small picture beside it. */
export const NewsRow = ({news, lines, badge}: NewsRowProps) => (
  <NewsLink news={news} style={styles.row}>
    <View style={styles.texts}>
      {badge}
      <NewsTitle news={news} lines={lines} />
    </View>
    <Picture
      uri={checkImageUrl(news.image)}
      style={styles.picture}
      fallback={<PlaceholderTile kind="article" style={styles.picture} />}
    />
  </NewsLink>
)

export const NewsTitle = ({news, lines}: {news: News; lines: 2 | 3}) => (
  <CustomText numberOfLines={lines} style={styles.title}>
    {news.title}
  </CustomText>
)

const styles = StyleSheet.create({
  row: {flexDirection: 'row', gap: 12, paddingTop: 12},
  texts: {flex: 1, alignItems: 'flex-start', gap: 4},
  title: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
  picture: {width: 55, height: 55, borderRadius: 8},
})
