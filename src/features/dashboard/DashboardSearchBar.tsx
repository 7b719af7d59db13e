import {useIsFocused, useNavigation} from '@react-navigation/native'
import {useEffect, useState} from 'react'
import {Animated, StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {nativeDriver} from '#/platform/animation'
import {SearchIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {COLORS, THEME_COLORS} from '#/ui/theme'

const WORDS = ['colleges', 'exams', 'books', 'articles', 'courses', 'certifications']
const WORD_MS = 2000

/** Opens the search. An animated word shows examples of what can be found there. */
export function DashboardSearchBar() {
  const navigation = useNavigation()

  return (
    <PressableFade
      accessibilityLabel="Search"
      onPress={() =>
        navToScreen(navigation, APP_SCREENS.SEARCH_SCREEN, NAV_ACTION.NAVIGATE, {page_source: 'discover'})
      }
      style={styles.bar}
    >
      <SearchIcon size={18} color={THEME_COLORS.PURPLE_MAIN} />
      <View style={styles.texts}>
        <CustomText color={THEME_COLORS.GRAY_SCALE_500}>Search for </CustomText>
        <ChangingWord />
      </View>
    </PressableFade>
  )
}

/** Moves the old word out upwards, and the next one in from below. Rests while another page is in front. */
function ChangingWord() {
  const isInFront = useIsFocused()
  const [index, setIndex] = useState(0)
  /** -1 is hidden below, 0 visible, and 1 hidden above. */
  const [position] = useState(() => new Animated.Value(0))

  useEffect(() => {
    if (!isInFront) return
    const move = (toValue: number, duration: number) =>
      Animated.timing(position, {toValue, duration, useNativeDriver: nativeDriver})
    const timer = setInterval(() => {
      move(1, 200).start(({finished}) => {
        if (!finished) return
        setIndex(before => (before + 1) % WORDS.length)
        position.setValue(-1)
        move(0, 300).start()
      })
    }, WORD_MS)
    return () => clearInterval(timer)
  }, [isInFront, position])

  const opacity = position.interpolate({inputRange: [-1, 0, 1], outputRange: [0, 1, 0]})
  const translateY = position.interpolate({inputRange: [-1, 0, 1], outputRange: [10, 0, -10]})
  return (
    <Animated.View style={{opacity, transform: [{translateY}]}}>
      <CustomText color={THEME_COLORS.GRAY_SCALE_500}>{WORDS[index]}</CustomText>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 44,
    marginHorizontal: actuatedNormalizeHorizontal(16),
    marginBottom: 8,
    paddingHorizontal: 14,
    borderRadius: 12,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  texts: {flexDirection: 'row'},
})
