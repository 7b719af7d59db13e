import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import type {FilterId} from '#/services/ListingServices'
import {cardTexts} from '#/ui/cardTexts'
import {Text} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {rankOf} from './cardText'
import {Ratings} from './Ratings'
import type {CollegePageType, CollegeTuple} from './records'

interface CollegeInfoProps {
  college: CollegeTuple
  pageType?: CollegePageType
  /** The chosen sort order, which decides which ranking is shown. */
  sortedBy?: FilterId
}

/** The short facts about a college, as far as they are known. */
export function CollegeInfo({college, pageType, sortedBy}: CollegeInfoProps) {
  const {rating, ownership, establishment_year} = college
  const [rank, detail] = rankOf(college, sortedBy) ?? []
  const facts: Record<string, ReactNode> = {
    rating: rating && <Ratings rating={rating} />,
    rank: rank && (
      <Text style={cardTexts.fact} numberOfLines={1}>
        {rank}
        <Text style={cardTexts.detail}>{detail}</Text>
      </Text>
    ),
    ownership: ownership && (
      <Text style={[cardTexts.fact, cardTexts.shrinking]} numberOfLines={1}>
        {ownership}
      </Text>
    ),
    year: pageType === 'studyAbroadListing' && establishment_year && (
      <Text style={cardTexts.fact}>Est. {establishment_year}</Text>
    ),
  }

  const known = Object.entries(facts).filter(([, fact]) => fact)
  if (!known.length) return null

  return (
    <View style={styles.facts}>
      {known.map(([name, fact]) => (
        <View key={name} style={styles.fact}>
          {fact}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  // Each fact has a border at its start. The first one of a line lies outside the box, which clips it.
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 5,
    marginEnd: -7,
    paddingVertical: 1.5,
    overflow: 'hidden',
  },
  fact: {
    flexDirection: 'row',
    alignItems: 'center',
    maxWidth: '100%',
    height: 15,
    gap: 3,
    marginStart: -7,
    marginEnd: 13,
    paddingStart: 6,
    borderStartWidth: 1,
    borderColor: THEME_COLORS.DARK_2,
  },
})
