import type {Ref} from 'react'
import {Animated, StyleSheet, View} from 'react-native'
import {Tab} from '#/ui/Tabs'
import {THEME_COLORS} from '#/ui/theme'

interface TabToolViewProps {
  onMyReads: () => void
  /** Where a downloaded book goes. */
  myReadsRef: Ref<View>
  /** Of the light around "My Reads" while one is on its way. */
  opacity: Animated.Value
}

/** The two halves of the e-library. The student's own books have a page of their own. */
export const TabToolView = ({onMyReads, myReadsRef, opacity}: TabToolViewProps) => (
  <View role="tablist" style={styles.strip}>
    <Tab label="All Books" isChosen />
    <View ref={myReadsRef} collapsable={false}>
      <Animated.View pointerEvents="none" style={[styles.light, {opacity}]} />
      {/* See-through, so that the light shines from behind. */}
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
  light: {
    ...StyleSheet.absoluteFill,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2,
    backgroundColor: 'rgba(242, 242, 248, 0.4)',
  },
})
