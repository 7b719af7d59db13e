import {useEffect, useState} from 'react'
import {Animated, Easing, StyleSheet, View} from 'react-native'
import {nativeDriver} from '#/platform/animation'
import {AnimatedLogo} from '#/ui/AnimatedLogo'
import {Logo} from '#/ui/Logo'
import {Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

const HEIGHT = 100
const COVER_WAY = -200

/** Milliseconds from the first frame to the last. */
const END = 3200
/** From then on another logo tells that the start takes longer. */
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
  const [time] = useState(() => new Animated.Value(Math.min(age, END)))

  useEffect(() => {
    const animation = Animated.timing(time, {
      toValue: END,
      duration: Math.max(END - age, 0),
      easing: Easing.linear,
      useNativeDriver: nativeDriver,
    })
    animation.start()
    return () => animation.stop()
  }, [time, age])

  const translateY = time.interpolate({
    inputRange: [0, 200, 830, 1110, 1390, 1600, 1800, 2080, 2430, END],
    outputRange: [-HEIGHT, -HEIGHT, 0, -10, 0, 0, 0, -10, -12, HEIGHT],
  })
  // Gentle at both ends of its way.
  const translateX = time.interpolate({
    inputRange: [0, 1200, 1400, 1600, 1800, 2000, 2200, 2400, 2600, 2800, 3000, END],
    outputRange: [0, 0, 0.09, 0.34, 0.66, 0.91, 1, 0.91, 0.66, 0.34, 0.09, 0].map(part => part * COVER_WAY),
  })

  return (
    <View style={styles.block}>
      <View style={styles.stage}>
        <Animated.View style={{transform: [{translateY}]}}>
          <Logo white height={44} />
        </Animated.View>
      </View>
      <View style={styles.line}>
        <Text style={styles.tagline}>A Career is a life</Text>
        <Animated.View style={[styles.cover, {transform: [{translateX}]}]} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: {height: HEIGHT, alignItems: 'flex-end'},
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
