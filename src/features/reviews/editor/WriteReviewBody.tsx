import {type ReactNode, useState} from 'react'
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
import {LEAST, type ReviewScreenData, ratingOf, starsOf} from './screenData'
import {type ReviewSection, SECTIONS} from './sections'

const LOGOS: Record<ReviewSection['key'], () => ReactNode> = {
  collegeInfra: () => <CollegeSVGIcon width={32} height={32} />,
  placement: PlacementSVG,
  'course&academic': AcademicsSVG,
  valueForMoney: ValueForMoneySVG,
  campusLife: CampusLifeSVG,
}

/** The messages about the description are the longer ones. */
const LONGEST_ABOUT_RATING = 'Rating is mandatory.'.length

interface WriteReviewBodyProps {
  section: ReviewSection
  position: number
  screenData: ReviewScreenData
  onChange: (change: Partial<ReviewScreenData>) => void
  /** The description was changed. */
  onEdit: () => void
  errorMessage: string
  setErrorMessage: (message: string) => void
  onDiscard: () => void
}

export function WriteReviewBody({
  section,
  position,
  screenData,
  onChange,
  onEdit,
  errorMessage,
  setErrorMessage,
  onDiscard,
}: WriteReviewBodyProps) {
  const {key, title, text, rating, isDescribed, instructions} = section
  const Logo = LOGOS[key]
  /** The sections whose advice shows in full. */
  const [unfolded, setUnfolded] = useState<string[]>([])
  const isUnfolded = unfolded.includes(key)
  const isTooShort = isDescribed && screenData[text].length < LEAST

  const describe = (typed: string) => {
    if (typed) setErrorMessage('')
    onEdit()
    onChange({[text]: typed.trimStart()})
  }
  const rate = (stars: number) => {
    setErrorMessage('')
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
        onToggle={() =>
          setUnfolded(isUnfolded ? unfolded.filter(other => other !== key) : [...unfolded, key])
        }
      />
      <StarRating isDescribed={isDescribed} stars={starsOf(screenData[rating])} onRate={rate} />
      <ExperienceInput
        label={`Your review: ${title}`}
        value={screenData[text]}
        onChangeText={describe}
        isWrong={isTooShort && errorMessage.length > LONGEST_ABOUT_RATING}
      />
      {key === 'campusLife' && <ClosingQuestions screenData={screenData} onChange={onChange} />}
    </View>
  )
}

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
