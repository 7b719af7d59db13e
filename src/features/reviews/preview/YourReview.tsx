import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {textOf} from '#/core/records'
import type {ReviewPreview} from '#/services/CollegeReview'
import {CustomText, Heading3} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {ShowMore} from '../ShowMore'

const SECTIONS = [
  {title: 'College infrastructure ', text: 'college_infra'},
  {title: 'Placement opportunities', text: 'placements'},
  {title: 'Course & academics', text: 'academics'},
  {title: 'Value for money', text: 'value_for_money'},
  {title: 'Campus life', text: 'campus_life'},
  {title: 'Anything else', text: 'anything_else'},
] as const

/** The student's texts, of which only the first shows until the list is unfolded. */
export function YourReview({reviewData}: {reviewData: ReviewPreview['review_data']}) {
  const [isUnfolded, setUnfolded] = useState(false)
  const written = SECTIONS.flatMap(({title, text}) => {
    const content = textOf(reviewData?.[text])
    return content ? [{title, content}] : []
  })
  if (!written.length) return null

  return (
    <View style={styles.block}>
      <Heading3 text="Your review" role="heading" textStyle={styles.heading} />
      {written.slice(0, isUnfolded ? undefined : 1).map(({title, content}) => (
        <View key={title}>
          <CustomText style={styles.title}>{title}</CustomText>
          <CustomText style={styles.text}>{content}</CustomText>
        </View>
      ))}
      {written.length > 1 && (
        <ShowMore onlyDown isUnfolded={isUnfolded} onPress={() => setUnfolded(!isUnfolded)} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: {gap: 12},
  heading: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
  title: {fontSize: 14, lineHeight: 22, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
  text: {fontSize: 14, lineHeight: 22},
})
