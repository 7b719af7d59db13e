import type {Ref} from 'react'
import {StyleSheet, View} from 'react-native'
import {pushEvent} from '#/core/analytics'
import {Logo} from '#/ui/Logo'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {HeaderActions} from './HeaderActions'

interface DashboardHeaderProps {
  /** Tells the search and the question form which tab the student came from. */
  page_source: 'discover' | 'products' | 'profile_drawer' | 'calendar'
  /** For the tour, which points at "Ask". */
  askRef?: Ref<View>
}

/** The header of the home screen's tabs: the logo, search, notifications and "Ask". */
export const DashboardHeader = ({page_source, ...ask}: DashboardHeaderProps) => (
  <View style={styles.bar}>
    <Logo height={28} />
    <HeaderActions
      {...ask}
      page_source={page_source}
      // Discover has a search bar of its own.
      hasSearch={page_source !== 'discover'}
      onAsk={() => pushEvent(EXAM_LISTING_EVENT, {testEventProperty: 'testing'})}
    />
  </View>
)

/** The reports count presses on "Ask" under this name. */
const EXAM_LISTING_EVENT = 'Exam_Listing_Ios'

const styles = StyleSheet.create({
  bar: {
    height: 45,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: actuatedNormalizeHorizontal(16),
  },
})
