import {type ReactNode, useRef, useState} from 'react'
import {PanResponder, ScrollView, StyleSheet, View} from 'react-native'
import {PressableFade} from './PressableFade'
import {swiped} from './swiped'
import {CustomText} from './Text'
import {FONTS, THEME_COLORS} from './theme'

interface SwipeTabsProps {
  labels: readonly string[]
  /** The tab that shows first. */
  initial?: number
  /** A tab's page, drawn when the tab is first opened. It stays while others show, and is told so. */
  children: (index: number, isShown: boolean) => ReactNode
}

/** Pages side by side, under a bar with their names. A swipe leads to the next one, too. */
export function SwipeTabs({labels, initial = 0, children}: SwipeTabsProps) {
  const [shown, setShown] = useState(initial)
  const [opened, setOpened] = useState([initial])
  // On a small phone the bar is wider than the screen.
  const bar = useRef<ScrollView>(null)
  const places = useRef<number[]>([])
  const reveal = (index: number) => bar.current?.scrollTo({x: (places.current[index] ?? 0) - PEEK})

  const show = (index: number) => {
    if (index < 0 || index >= labels.length) return
    setShown(index)
    reveal(index)
    setOpened(before => (before.includes(index) ? before : [...before, index]))
  }
  const swipe = PanResponder.create({
    // Whatever scrolls in a page goes first.
    onMoveShouldSetPanResponder: (_, {dx, dy}) => Math.abs(dx) > 16 && Math.abs(dx) > 2 * Math.abs(dy),
    onPanResponderRelease: (_, {dx}) => {
      if (Math.abs(dx) > FAR_ENOUGH) show(shown - Math.sign(dx))
    },
  })

  return (
    <>
      <ScrollView
        ref={bar}
        horizontal
        showsHorizontalScrollIndicator={false}
        role="tablist"
        style={styles.bar}
        contentContainerStyle={styles.labels}
      >
        {labels.map((label, index) => (
          <PressableFade
            // biome-ignore lint/suspicious/noArrayIndexKey: two may have the same name
            key={index}
            onPress={() => show(index)}
            onLayout={({nativeEvent}) => {
              places.current[index] = nativeEvent.layout.x
              if (index === shown) reveal(index)
            }}
            accessibilityRole="tab"
            aria-selected={index === shown}
            style={[styles.tab, index === shown && styles.shownTab]}
          >
            <CustomText
              fontSize={14}
              lineHeight={20}
              color={index === shown ? THEME_COLORS.PURPLE_MAIN : THEME_COLORS.DARK_4}
              fontFamily={index === shown ? FONTS.POPPINS_MEDIUM : FONTS.POPPINS_LIGHT}
            >
              {label}
            </CustomText>
          </PressableFade>
        ))}
      </ScrollView>
      <View style={styles.swipedPages} {...swipe.panHandlers}>
        {opened.map(index => (
          <View key={index} style={index === shown ? styles.pages : styles.hidden}>
            {children(index, index === shown)}
          </View>
        ))}
      </View>
    </>
  )
}

const FAR_ENOUGH = 48
/** So much of the tab before it stays in sight. */
const PEEK = 48

const styles = StyleSheet.create({
  bar: {flexGrow: 0, flexShrink: 0, backgroundColor: THEME_COLORS.WHITE_COLOR},
  labels: {flexGrow: 1},
  tab: {
    flexGrow: 1,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderBottomWidth: 3,
    borderColor: THEME_COLORS.WHITE_COLOR,
  },
  shownTab: {borderColor: THEME_COLORS.PURPLE_MAIN},
  pages: {flex: 1},
  swipedPages: {...swiped, flex: 1},
  hidden: {display: 'none'},
})
