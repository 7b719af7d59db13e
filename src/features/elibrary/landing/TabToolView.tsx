import type {Ref} from 'react'
import {StyleSheet, View} from 'react-native'
import {TabCard} from '#/ui/ActivityTabs'
import {THEME_COLORS} from '#/ui/theme'

interface TabToolViewProps {
  onMyReads: () => void
  /** Where a downloaded book goes. */
  myReadsRef?: Ref<View>
}

/** The two halves of the e-library. The student's own books have a page of their own. */
export const TabToolView = ({onMyReads, myReadsRef}: TabToolViewProps) => (
  <View role="tablist" style={styles.strip}>
    <TabCard label="All Books" isChosen onPress={() => {}} />
    <View ref={myReadsRef} collapsable={false}>
      <TabCard label="My Reads" isChosen={false} onPress={onMyReads} />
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
})
