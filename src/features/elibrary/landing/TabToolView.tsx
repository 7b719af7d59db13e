import type {Ref} from 'react'
import {Animated, StyleSheet, View} from 'react-native'
import {Tab} from '#/ui/Tabs'
import {THEME_COLORS} from '#/ui/theme'

interface TabToolViewProps {
  onMyReads: () => void
  /** The target of the download animation. */
  myReadsRef: Ref<View>
  /** The opacity of the glow around "My Reads" during that animation. */
  opacity: Animated.Value
}

/** The tabs of the e-library. "My Reads" opens a page of its own. */
export const TabToolView = ({onMyReads, myReadsRef, opacity}: TabToolViewProps) => (
  <View role="tablist" style={styles.strip}>
    <Tab label="All Books" isChosen />
    <View ref={myReadsRef} collapsable={false}>
      <Animated.View pointerEvents="none" style={[styles.glow, {opacity}]} />
      {/* This look has no background, so that the glow behind the tab shows. */}
      <Tab label="My Reads" onPress={onMyReads} look="warm" />
    </View>
  </View>
)

const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  glow: {
    ...StyleSheet.absoluteFill,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2,
    backgroundColor: `${THEME_COLORS.PURPLE_1}66`,
  },
})
