import {useNavigation} from '@react-navigation/native'
import {LinearGradient} from 'expo-linear-gradient'
import {memo} from 'react'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {WebStory} from '#/services/WebStoryService'
import {LogoMark} from '#/ui/Logo'
import {Picture} from '#/ui/Picture'
import {PlaceholderTile} from '#/ui/PlaceholderTile'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

/** The unit of the grid: a tenth of the screen's width. */
export const FRAGMENT = SCREEN.WIDTH / 10
export const CARD = {width: FRAGMENT * 4.5, height: FRAGMENT * 6}

/** A card with the logo and the name of the stories. It can't be pressed. */
export const BrandCard = () => (
  <LinearGradient
    colors={[THEME_COLORS.PURPLE_MAIN, THEME_COLORS.PURPLE_14]}
    style={[styles.card, styles.brand]}
  >
    <LogoMark height={48} white />
    <CustomText style={styles.name}>Snipora</CustomText>
  </LinearGradient>
)

/** Memoised, so that the loaded cards don't render again when another page is appended. */
export const WebStoryCard = memo(function WebStoryCard({story}: {story: WebStory}) {
  const navigation = useNavigation()
  const {title, link, images} = story
  const open = () =>
    navToScreen(navigation, APP_SCREENS.COMMON_WEBVIEW_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.COMMON_WEBVIEW,
      params: {url: link},
    })
  return (
    <PressableFade
      activeOpacity={0.8}
      onPress={open}
      disabled={!link}
      accessibilityRole="link"
      accessibilityLabel={title || 'Story'}
      style={[styles.card, styles.story]}
    >
      <View style={StyleSheet.absoluteFill}>
        <Picture
          uri={images?.portrait}
          style={styles.picture}
          fallback={<PlaceholderTile kind="article" style={styles.picture} />}
        />
      </View>
      <LinearGradient colors={SHADE} style={styles.caption}>
        <CustomText numberOfLines={2} color={COLORS.WHITE_COLOR}>
          {title}
        </CustomText>
      </LinearGradient>
    </PressableFade>
  )
})

/** A gradient from transparent to half black, so that the title is readable on any picture. */
const SHADE = [0, 0.05, 0.1, 0.2, 0.3, 0.4, 0.45, 0.5].map(
  depth => `rgba(0, 0, 0, ${depth})`,
) as unknown as readonly [string, string]

const styles = StyleSheet.create({
  card: {...CARD, borderRadius: 8, overflow: 'hidden'},
  brand: {height: FRAGMENT * 4, alignItems: 'center', justifyContent: 'center', gap: 4},
  name: {fontSize: 18, lineHeight: 26, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: COLORS.WHITE_COLOR},
  story: {justifyContent: 'flex-end'},
  picture: {width: '100%', height: '100%'},
  caption: {height: FRAGMENT * 2, justifyContent: 'flex-end', padding: 5},
})
