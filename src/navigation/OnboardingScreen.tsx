import {useNavigation} from '@react-navigation/native'
import {useRef, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {isAndroid} from '#/core/flags'
import {leaveApp} from '#/platform/back'
import {useIgnoredSecondTap} from '#/platform/doubleTap'
import {AppBase} from '#/ui/AppBase'
import {HDotIndicator} from '#/ui/HDotIndicator'
import {ArrowRightIcon} from '#/ui/icons'
import {useAndroidBar} from '#/ui/insets'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN} from '#/ui/scaling'
import {Text} from '#/ui/Text'
import {COLORS, FONTS} from '#/ui/theme'
import {navToScreen} from './navToScreen'
import {OnboardingSlide, SLIDES} from './OnboardingSlide'
import {APP_SCREENS, NAV_ACTION} from './routes'
import {useBackButton} from './useBackButton'

/** Three pages about the app, to swipe or step through before the first sign-in. */
export function OnboardingScreen() {
  const navigation = useNavigation()
  const bar = useAndroidBar()
  const pager = useRef<ScrollView>(null)
  const [index, setIndex] = useState(0)
  const slide = SLIDES[index] ?? SLIDES[0]
  const isLast = index === SLIDES.length - 1
  useIgnoredSecondTap(index)

  // The pager passes other pages during its animation. A second press must count from the target of the first.
  const target = useRef<number>(undefined)
  const show = (page: number) => {
    target.current = page
    setIndex(page)
    pager.current?.scrollTo({x: page * SCREEN.WIDTH})
  }
  const pageReached = (page: number) => {
    if (target.current !== undefined && target.current !== page) return
    target.current = undefined
    setIndex(page)
  }
  const signIn = () => navToScreen(navigation, APP_SCREENS.MOBILE_INPUT_SCREEN, NAV_ACTION.REPLACE)
  useBackButton(() => (index > 0 ? show(index - 1) : leaveApp()))

  return (
    <AppBase bgColor={slide.gradient[1]} barStyle={slide.barStyle}>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        bounces={false}
        overScrollMode="never"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onTouchStart={() => {
          target.current = undefined
        }}
        onScroll={({nativeEvent}) => pageReached(Math.round(nativeEvent.contentOffset.x / SCREEN.WIDTH))}
      >
        {SLIDES.map((each, page) => (
          <OnboardingSlide key={each.image} slide={each} isShown={page === index} />
        ))}
      </ScrollView>

      {!isLast && (
        <PressableFade
          style={[styles.skip, {backgroundColor: slide.skipColor}]}
          hitSlop={12}
          onPress={signIn}
        >
          <Text style={[styles.skipLabel, {color: slide.skipTextColor}]}>Skip</Text>
          <ArrowRightIcon size={10} strokeWidth={2} color={slide.skipTextColor} />
        </PressableFade>
      )}
      <View style={[styles.bottom, {bottom: 30 + bar}]} pointerEvents="box-none">
        <HDotIndicator
          count={SLIDES.length}
          index={index}
          activeDotColor={slide.dotColor}
          inactiveDotColor={slide.otherDotColor}
          borderColor={COLORS.TRANSPARENT}
          style={styles.dots}
        />
        <PressableFade
          style={[styles.next, {backgroundColor: slide.nextColor}]}
          onPress={isLast ? signIn : () => show(index + 1)}
        >
          <Text style={styles.nextLabel}>{isLast ? "Let's start" : 'Next'}</Text>
          <ArrowRightIcon size={18} strokeWidth={2} color={COLORS.WHITE_COLOR} />
        </PressableFade>
      </View>
    </AppBase>
  )
}

const styles = StyleSheet.create({
  skip: {
    position: 'absolute',
    top: isAndroid ? 40 : 50,
    right: 30,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 16,
  },
  skipLabel: {fontSize: 10, lineHeight: 15, fontFamily: FONTS.POPPINS_REGULAR},
  bottom: {
    position: 'absolute',
    left: 20,
    right: 20,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  dots: {width: 'auto', backgroundColor: COLORS.TRANSPARENT},
  next: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 20,
    borderRadius: 22,
  },
  nextLabel: {fontSize: 16, lineHeight: 24, fontFamily: FONTS.POPPINS_MEDIUM, color: COLORS.WHITE_COLOR},
})
