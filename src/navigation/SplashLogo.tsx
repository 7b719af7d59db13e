import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {AnimatedView} from '#/platform/AnimatedView'
import {AnimatedLogo} from '#/ui/AnimatedLogo'
import {Logo} from '#/ui/Logo'
import {Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

/** Milliseconds. From then on another logo tells that the start takes longer. */
const LONGER = 4000

/** When the app was opened. */
let opened = 0

export type SplashStage = 'waiting' | 'goingOn' | 'leaving'

interface SplashLogoProps {
  /** The app has just been opened. */
  isFirst?: boolean
  /** Whether the next screen is known, and whether it is about to come. */
  stage?: SplashStage
}

/**
 * The logo while the app starts. It first shows while most of the app is still loading; the splash screen then goes on
 * from where that has come to.
 */
export function SplashLogo({isFirst = false, stage = 'waiting'}: SplashLogoProps) {
  const [age] = useState(() => {
    if (isFirst || !opened) opened = Date.now()
    return Date.now() - opened
  })
  const [isLate, setLate] = useState(age >= LONGER)
  const isWaiting = stage === 'waiting'

  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => setLate(true), LONGER - age)
    return () => clearTimeout(timer)
  }, [age, isWaiting])

  const isLeaving = stage === 'leaving'
  if (!isLate) return <PassingLogo age={age} isLeaving={isLeaving} />
  return isLeaving ? (
    <AnimatedView motion="splashLogoLeaves">
      <AnimatedLogo />
    </AnimatedView>
  ) : (
    <AnimatedLogo />
  )
}

/** The logo drops in, and a cover slides off the line below it; both go the same way back. */
function PassingLogo({age, isLeaving}: {age: number; isLeaving: boolean}) {
  const [logo, cover] = isLeaving
    ? (['splashLogoLeaves', 'splashCoverReturns'] as const)
    : (['splashLogo', 'splashCover'] as const)
  const since = isLeaving ? 0 : age

  return (
    <View style={styles.block}>
      <View style={styles.stage}>
        <AnimatedView key={logo} motion={logo} age={since}>
          <Logo white height={44} />
        </AnimatedView>
      </View>
      <View style={styles.line}>
        <Text style={styles.tagline}>A Career is a life</Text>
        <AnimatedView key={cover} motion={cover} age={since} style={styles.cover} />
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
