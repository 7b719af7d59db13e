import {LinearGradient} from 'expo-linear-gradient'
import {Image, type StatusBarStyle, StyleSheet, View} from 'react-native'
import {SCREEN, SCREEN_HEIGHT} from '#/ui/scaling'
import {Text} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

interface Slide {
  /** Every second piece is emphasised. */
  text: string[]
  textColor: string
  image: number
  /** Behind the image, over the whole width. */
  backdrop?: number
  gradient: [top: string, bottom: string]
  barStyle: StatusBarStyle
  skipColor?: string
  skipTextColor?: string
  nextColor: string
  dotColor: string
  otherDotColor: string
}

export const SLIDES: [Slide, ...Slide[]] = [
  {
    text: ['Explore over ', '450k+ courses, 36000+ colleges and much more'],
    textColor: COLORS.WHITE_COLOR,
    image: require('../../assets/images/onboarding_first.webp'),
    backdrop: require('../../assets/images/onboarding_first_background.webp'),
    gradient: ['#6765A1', THEME_COLORS.PURPLE_6],
    barStyle: 'light-content',
    skipColor: THEME_COLORS.PURPLE_7,
    skipTextColor: COLORS.WHITE_COLOR,
    nextColor: THEME_COLORS.PURPLE_7,
    dotColor: COLORS.WHITE_COLOR,
    otherDotColor: THEME_COLORS.PURPLE_14,
  },
  {
    text: ["Don't miss a ", 'deadline! Get exam alerts, news', ' and ', 'expert guidance'],
    textColor: THEME_COLORS.PURPLE_7,
    image: require('../../assets/images/onboarding_second.webp'),
    gradient: [COLORS.WHITE_COLOR, COLORS.WHITE_COLOR],
    barStyle: 'dark-content',
    skipColor: `${THEME_COLORS.PURPLE_MAIN}33`,
    skipTextColor: THEME_COLORS.PURPLE_6,
    nextColor: THEME_COLORS.PURPLE_MAIN,
    dotColor: THEME_COLORS.PURPLE_7,
    otherDotColor: `${THEME_COLORS.PURPLE_MAIN}33`,
  },
  {
    text: ['Get personalized ', 'college, exam, and career recommendations all\u00a0in\u00a0one\u00a0app!'],
    textColor: COLORS.WHITE_COLOR,
    image: require('../../assets/images/onboarding_third.webp'),
    gradient: ['#F37C4B', '#E15F2A'],
    barStyle: 'light-content',
    nextColor: THEME_COLORS.PRIMARY,
    dotColor: COLORS.WHITE_COLOR,
    otherDotColor: '#EF9F7A',
  },
]

export function OnboardingSlide({slide, isShown}: {slide: Slide; isShown: boolean}) {
  const {text, textColor, image, backdrop, gradient} = slide
  return (
    <LinearGradient colors={gradient} style={styles.slide} aria-hidden={!isShown}>
      <View style={styles.picture}>
        {backdrop && <Image source={backdrop} style={styles.wide} resizeMode="contain" />}
        <Image source={image} style={backdrop ? styles.front : styles.wide} resizeMode="contain" />
      </View>
      <Text role="heading" style={[styles.text, {color: textColor}]}>
        {text.map((piece, index) => (
          <Text key={piece} style={index % 2 === 1 && styles.strong}>
            {piece}
          </Text>
        ))}
      </Text>
    </LinearGradient>
  )
}

const isTall = SCREEN_HEIGHT > 800

const styles = StyleSheet.create({
  // Ends above the row with the dots and the button.
  slide: {width: SCREEN.WIDTH, height: '100%', alignItems: 'center', paddingTop: 30, paddingBottom: 84},
  // Grows on a high screen, and shrinks on a low one.
  picture: {
    width: SCREEN.WIDTH,
    height: Math.max(470, SCREEN.HEIGHT * 0.58),
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  wide: {width: SCREEN.WIDTH, height: SCREEN.HEIGHT / 2, maxHeight: '100%'},
  front: {position: 'absolute', width: '100%', height: '100%'},
  text: {
    marginTop: isTall ? 70 : -25,
    width: Math.max(255, SCREEN.WIDTH - 120),
    textAlign: 'center',
    fontSize: 20,
    lineHeight: 25,
    fontFamily: FONTS.POPPINS_REGULAR,
  },
  strong: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
})
