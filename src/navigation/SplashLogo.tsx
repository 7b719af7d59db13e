import {useEffect, useState} from 'react'
import {Animated, Easing, StyleSheet, View} from 'react-native'
import {nativeDriver} from '#/platform/animation'
import {Logo} from '#/ui/Logo'
import {Text} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

const HEIGHT = 100
const COVER_WAY = -200

/** The logo drops in and out again, while a cover slides off the line below it and back. */
export function SplashLogo() {
  // From 0 to 1 the logo comes, from 1 to 2 it goes.
  const [logo] = useState(() => new Animated.Value(0))
  const [cover] = useState(() => new Animated.Value(0))

  useEffect(() => {
    const move = (value: Animated.Value, toValue: number, duration: number, delay: number) =>
      Animated.timing(value, {
        toValue,
        duration,
        delay,
        easing: value === cover ? Easing.inOut(Easing.ease) : Easing.linear,
        useNativeDriver: nativeDriver,
      })
    const animation = Animated.parallel([
      Animated.sequence([move(logo, 1, 1400, 200), move(logo, 2, 1400, 200)]),
      Animated.sequence([move(cover, COVER_WAY, 1000, 1200), move(cover, 0, 1000, 0)]),
    ])
    animation.start()
    return () => animation.stop()
  }, [logo, cover])

  const translateY = logo.interpolate({
    inputRange: [0, 0.45, 0.65, 0.85, 1, 1.2, 1.45, 2],
    outputRange: [-HEIGHT, 0, -10, 0, 0, -10, -12, HEIGHT],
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
        <Animated.View style={[styles.cover, {transform: [{translateX: cover}]}]} />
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
