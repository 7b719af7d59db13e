import {Fragment, type ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import type {FilterItem} from '#/services/ListingServices'
import {Text} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {rankOf} from './cardText'
import {Ratings} from './Ratings'
import type {CollegePageType, CollegeTuple} from './records'
import {textStyles} from './textStyles'

interface CollegeInfoProps {
  college: CollegeTuple
  pageType?: CollegePageType
  /** The chosen sort order, which decides which ranking is shown. */
  sorting?: FilterItem
}

/** What can be said about a college in one line. */
export function CollegeInfo({college, pageType, sorting}: CollegeInfoProps) {
  const {rating, ownership, establishment_year} = college
  const [rank, detail] = rankOf(college, sorting?.id) ?? []
  const facts: Record<string, ReactNode> = {
    rating: rating && <Ratings rating={rating} />,
    rank: rank && (
      <Text style={[textStyles.fact, styles.whole]} numberOfLines={1}>
        {rank}
        <Text style={textStyles.detail}>{detail}</Text>
      </Text>
    ),
    ownership: ownership && (
      <Text style={[textStyles.fact, textStyles.shrinking]} numberOfLines={1}>
        {ownership}
      </Text>
    ),
    year: pageType === 'studyAbroadListing' && establishment_year && (
      <Text style={textStyles.fact}>Est. {establishment_year}</Text>
    ),
  }

  const known = Object.entries(facts).filter(([, fact]) => fact)
  if (!known.length) return null

  return (
    <View style={styles.line}>
      {known.map(([name, fact], index) => (
        <Fragment key={name}>
          {index > 0 && <View style={styles.rule} />}
          {fact}
        </Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', overflow: 'hidden'},
  whole: {flexShrink: 0},
  rule: {width: 1, height: 15, marginHorizontal: 6, backgroundColor: THEME_COLORS.DARK_2},
})
