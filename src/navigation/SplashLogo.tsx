import {useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {AnimatedView} from '#/platform/AnimatedView'
import {AnimatedLogo} from '#/ui/AnimatedLogo'
import {Logo} from '#/ui/Logo'
import {Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

/** After so long, another logo shows that the start takes longer. */
const SLOW_MS = 4000

let openedAt = 0

export type SplashStage = 'waiting' | 'ready' | 'leaving'

interface SplashLogoProps {
  /** The app has just been opened. */
  isFirst?: boolean
  /** "ready" once the next screen is known, and "leaving" right before it opens. */
  stage?: SplashStage
}

/**
 * The logo while the app starts. It first shows while most of the app's code is loading. The splash screen then
 * continues its animation from the same point.
 */
export function SplashLogo({isFirst = false, stage = 'waiting'}: SplashLogoProps) {
  const [age] = useState(() => {
    if (isFirst || !openedAt) openedAt = Date.now()
    return Date.now() - openedAt
  })
  const [isSlow, setSlow] = useState(age >= SLOW_MS)
  const isWaiting = stage === 'waiting'

  useEffect(() => {
    if (!isWaiting) return
    const timer = setTimeout(() => setSlow(true), SLOW_MS - age)
    return () => clearTimeout(timer)
  }, [age, isWaiting])

  const isLeaving = stage === 'leaving'
  if (!isSlow) return <LogoWithTagline age={age} isLeaving={isLeaving} />
  return isLeaving ? (
    <AnimatedView motion="splashLogoLeaves">
      <AnimatedLogo />
    </AnimatedView>
  ) : (
    <AnimatedLogo />
  )
}

/** The logo drops in, and a cover slides off the tagline below it. Both are reversed when the splash ends. */
function LogoWithTagline({age, isLeaving}: {age: number; isLeaving: boolean}) {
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
  // Clips the logo, so that it never covers the tagline.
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
