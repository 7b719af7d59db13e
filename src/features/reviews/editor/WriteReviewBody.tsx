/*
 * Lays out one section of the review form: options, progress dots, title, hints, rating and text.
 * The section says which fields of `screenData` it edits, so the same layout serves all of them.
 * Input is tidied or converted here and passed up as a partial change, and the new data returns as
 * props. Changes to the rating or text also clear the parent's error.
 */
import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'
import {CollegeSVGIcon} from '#/ui/domainDrawings'
import {HDotIndicator} from '#/ui/HDotIndicator'
import {Heading2} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {AcademicsSVG, CampusLifeSVG, PlacementSVG, ValueForMoneySVG} from '../drawings'
import {ClosingQuestions} from './ClosingQuestions'
import {ExperienceInput} from './ExperienceInput'
import {ReviewInstructions} from './ReviewInstructions'
import {ReviewOptions} from './ReviewOptions'
import {StarRating} from './StarRating'
import {MIN_LENGTH, type Problem, type ReviewScreenData, ratingOf, starsOf} from './screenData'
import {type ReviewSection, SECTIONS} from './sections'

/**
 * Typed by the section keys, so a new key without a logo fails to compile. The college icon is
 * wrapped to give it a size; the others bring their own.
 */
const LOGOS: Record<ReviewSection['key'], () => ReactNode> = {
  collegeInfra: () => <CollegeSVGIcon width={32} height={32} />,
  placement: PlacementSVG,
  'course&academic': AcademicsSVG,
  valueForMoney: ValueForMoneySVG,
  campusLife: CampusLifeSVG,
}

interface WriteReviewBodyProps {
  section: ReviewSection
  position: number
  screenData: ReviewScreenData
  onChange: (change: Partial<ReviewScreenData>) => void
  /** Called when the text changes. */
  onEdit: () => void
  /**
   * Its `about` tells what the error concerns; just "text" can colour the text field.
   */
  problem?: Problem
  clearProblem: () => void
  onDiscard: () => void
  /** Whether all instructions show. */
  isUnfolded: boolean
  onToggle: () => void
}

export function WriteReviewBody({
  section,
  position,
  screenData,
  onChange,
  onEdit,
  problem,
  clearProblem,
  onDiscard,
  isUnfolded,
  onToggle,
}: WriteReviewBodyProps) {
  // `text` and `rating` are names of fields, not values: they index `screenData` for reading and
  // become computed keys when a change is reported.
  const {key, title, text, rating, needsDescription, instructions} = section
  const Logo = LOGOS[key]
  // Combined with the error below, this makes the red border vanish as soon as the text is long
  // enough. A section without a required description is never too short.
  const isTooShort = needsDescription && screenData[text].length < MIN_LENGTH

  const describe = (typed: string) => {
    // Erasing the whole text keeps the error, since an empty field does not solve it.
    if (typed) clearProblem()
    onEdit()
    // Leading blanks are dropped before storing, so "  Good" becomes "Good" and blanks alone count
    // nothing towards the minimum. Blanks at the end stay, or the student could not type a space
    // between words.
    onChange({[text]: typed.trimStart()})
  }
  // The draft stores ratings in another form than the bar uses: `ratingOf` converts on the way in
  // and `starsOf` on the way back.
  const rate = (stars: number) => {
    clearProblem()
    onChange({[rating]: ratingOf(stars)})
  }

  return (
    <View style={styles.body}>
      <ReviewOptions onDiscard={onDiscard} />
      <HDotIndicator count={SECTIONS.length} index={position} />
      <View style={styles.heading}>
        <Heading2 text={title} style={styles.title} />
        <View style={styles.badge}>
          <Logo />
        </View>
      </View>
      <ReviewInstructions
        sectionTitle={title}
        instructions={instructions}
        isUnfolded={isUnfolded}
        onToggle={onToggle}
      />
      <StarRating needsDescription={needsDescription} stars={starsOf(screenData[rating])} onRate={rate} />
      <ExperienceInput
        label={`Your review: ${title}`}
        value={screenData[text]}
        onChangeText={describe}
        isInvalid={isTooShort && problem?.about === 'text'}
      />
      {key === 'campusLife' && <ClosingQuestions screenData={screenData} onChange={onChange} />}
    </View>
  )
}

/**
 * Used for both sides and, halved to 24, for the radius, so the badge stays a circle at any size.
 */
const BADGE = 48

const styles = StyleSheet.create({
  body: {gap: 16},
  heading: {flexDirection: 'row', alignItems: 'center', gap: 12},
  title: {flex: 1},
  badge: {
    width: BADGE,
    height: BADGE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: BADGE / 2,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
})
