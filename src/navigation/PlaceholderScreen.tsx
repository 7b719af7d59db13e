import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {SafeAreaView} from 'react-native-safe-area-context'
import {convertToPascalCase} from '#/core/text'
import {openOutside} from '#/platform/links'
import {BackNavBar} from '#/ui/BackNavBar'
import {LogoMark} from '#/ui/Logo'
import {PressableFade} from '#/ui/PressableFade'
import {Heading1, Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {APP_SCREENS, type RouteName, type ScreenProps} from './routes'

/** The tabs have no way back, and their bar tells their names. */
const TABS: RouteName[] = [APP_SCREENS.PRODUCTS, APP_SCREENS.CALENDAR_SCREEN, APP_SCREENS.USER_PROFILE]
/** Stands in for a screen that isn't built yet. */
export function PlaceholderScreen(props: object) {
  const {route, navigation} = props as ScreenProps<RouteName>
  const isTab = TABS.includes(route.name)
  const address = addressIn(route.params as object)

  return (
    <Page
      title={isTab ? 'Coming soon' : convertToPascalCase(route.name.replace(/Screen$/, ''))}
      note="This page is on its way."
      onBack={isTab || !navigation.canGoBack() ? undefined : () => navigation.goBack()}
    >
      {address && <Link label="Open in the browser" onPress={() => openOutside(address)} />}
    </Page>
  )
}

/** The web page that a screen was to show. Some take its address one level deeper. */
function addressIn({url, params}: {url?: unknown; params?: unknown}): string | undefined {
  if (typeof url === 'string' && /^https?:/.test(url)) return url
  return params && typeof params === 'object' ? addressIn(params) : undefined
}

interface PageProps {
  title: string
  note: string
  onBack?: () => void
  /** Ways on. */
  children: ReactNode
}

const Page = ({title, note, onBack, children}: PageProps) => (
  <SafeAreaView style={styles.screen} edges={['top', 'left', 'right']}>
    {onBack && <BackNavBar onBackPressed={onBack} containerStyle={styles.bar} />}
    <ScrollView contentContainerStyle={styles.content}>
      <LogoMark height={56} />
      <Heading1 text={title} style={styles.title} textStyle={styles.titleText} />
      <Text style={styles.note}>{note}</Text>
      <View style={styles.links}>{children}</View>
    </ScrollView>
  </SafeAreaView>
)

const Link = ({label, onPress}: {label: string; onPress: () => void}) => (
  <PressableFade style={styles.link} accessibilityRole="link" onPress={onPress}>
    <Text style={styles.linkLabel}>{label}</Text>
  </PressableFade>
)

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: THEME_COLORS.WHITE_COLOR},
  bar: {paddingHorizontal: 24, paddingVertical: 8},
  content: {flexGrow: 1, padding: 24, justifyContent: 'center', alignItems: 'center'},
  title: {marginTop: 20},
  titleText: {fontSize: 20, textAlign: 'center'},
  note: {marginTop: 4, fontSize: 14, fontFamily: FONTS.POPPINS_REGULAR, color: THEME_COLORS.DARK_4},
  links: {marginTop: 28, maxWidth: 320, width: '100%', gap: 12},
  link: {
    paddingVertical: 14,
    borderRadius: 8,
    alignItems: 'center',
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  linkLabel: {fontSize: 14, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.PURPLE_MAIN},
})
