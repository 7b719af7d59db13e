import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Moving} from '#/platform/Moving'
import {AnimatedLogo} from '#/ui/AnimatedLogo'
import {Logo} from '#/ui/Logo'
import {Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

/** Milliseconds. From then on another logo tells that the start takes longer. */
const LONGER = 4000

/** When the app was opened. */
let opened = 0

interface SplashLogoProps {
  /** The app has just been opened. */
  isFirst?: boolean
}

/**
 * The logo while the app starts. It first shows while most of the app is still loading; the splash screen then goes on
 * from where that has come to.
 */
export function SplashLogo({isFirst = false}: SplashLogoProps) {
  const [age] = useState(() => {
    if (isFirst || !opened) opened = Date.now()
    return Date.now() - opened
  })
  const [isLate, setLate] = useState(age >= LONGER)

  useEffect(() => {
    const timer = setTimeout(() => setLate(true), LONGER - age)
    return () => clearTimeout(timer)
  }, [age])

  return isLate ? <AnimatedLogo /> : <PassingLogo age={age} />
}

/** The logo drops in and out again, while a cover slides off the line below it and back. */
function PassingLogo({age}: {age: number}) {
  return (
    <View style={styles.block}>
      <View style={styles.stage}>
        <Moving motion="splashLogo" age={age}>
          <Logo white height={44} />
        </Moving>
      </View>
      <View style={styles.line}>
        <Text style={styles.tagline}>A Career is a life</Text>
        <Moving motion="splashCover" age={age} style={styles.cover} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: {height: 100, alignItems: 'flex-end'},
  // Ends at the line, so that the logo never runs through the words.
  stage: {flex: 1, overflow: 'hidden', justifyContent: 'flex-end'},
  line: {overflow: 'hidden', marginTop: 2},
  tagline: {
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    fontStyle: 'italic',
    color: THEME_COLORS.WHITE_COLOR,
  },
  cover: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: 120,
    height: 20,
    backgroundColor: THEME_COLORS.PURPLE_MAIN,
  },
})
