/*
 * Fills the general entity card with a college: first picture, name, place and a bookmark.
 * Pressing the card opens the college's link, and callers can add a line above or below.
 */
import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {useOpenLink} from '#/navigation/useOpenLink'
import type {DashboardCollege} from '#/services/DiscoverCommonService'
import {SCREEN} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {DiscoverBookmark} from './DiscoverBookmark'
import {cardLine, EntityCard} from './EntityCard'

/**
 * Exported so that other layouts can rely on the fixed height. Additional lines have to fit into
 * it.
 */
export const COLLEGE_CARD_HEIGHT = 104

interface CollegeCardProps {
  kind: 'indian_college' | 'abroad_college'
  college: DashboardCollege
  /** An additional line above the name, or below the location. */
  above?: ReactNode
  below?: ReactNode
}

export function CollegeCard({kind, college, above, below}: CollegeCardProps) {
  const open = useOpenLink()
  const {displayName, city, state, college_image, url} = college
  const name = displayName ?? ''
  // `college_image` may be one address or a list: 'a' and ['a', 'b'] both give 'a', and null gives
  // undefined. A missing city or state is left out together with its comma.
  return (
    <EntityCard
      kind="college"
      name={name}
      picture={[college_image ?? []].flat()[0]}
      onPress={() => open(url)}
      bookmark={<DiscoverBookmark kind={kind} thing={college} name={name} />}
      above={above}
      style={styles.card}
    >
      <CustomText {...cardLine}>{[city, state].filter(Boolean).join(', ')}</CustomText>
      {below}
    </EntityCard>
  )
}

/**
 * On a screen 400 wide, a card takes about 351, so the next one can peek in.
 */
const styles = StyleSheet.create({card: {width: SCREEN.WIDTH / 1.14, height: COLLEGE_CARD_HEIGHT}})
