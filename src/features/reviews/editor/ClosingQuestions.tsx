/*
 * Renders the last questions of the review form: a free text, a choice between Yes and No, and a
 * referral code. It keeps no state of its own. Each control reads its value from `screenData` and
 * reports a change through `onChange`, so the parent has to store the change before it becomes
 * visible. Nothing is checked here, and an unanswered question blocks nothing in this component.
 */
import {StyleSheet, View} from 'react-native'
import {TextField} from '#/ui/form/TextField'
import {ThumbsDownIcon, ThumbsUpIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading3} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {ExperienceInput} from './ExperienceInput'
import type {ReviewScreenData} from './screenData'

interface ClosingQuestionsProps {
  screenData: ReviewScreenData
  /**
   * Receives just the field that changed, such as `{recommend_this_college: 0}`. The receiver must
   * merge it into the rest and not replace the whole data.
   */
  onChange: (change: Partial<ReviewScreenData>) => void
}

/**
 * The values are what the draft stores. "No" is 0, which is falsy, so code that asks whether the
 * question was answered must not test for truth alone.
 */
const ANSWERS = [
  {label: 'Yes', value: 1, Thumb: ThumbsUpIcon},
  {label: 'No', value: 0, Thumb: ThumbsDownIcon},
] as const

/** The optional questions at the end of a review. */
export const ClosingQuestions = ({screenData, onChange}: ClosingQuestionsProps) => (
  <View style={styles.block}>
    <Heading3 text="Anything else that you’d like to add?" textStyle={styles.title} />
    <ExperienceInput
      label="Anything else that you’d like to add?"
      lines={4}
      value={screenData.anything_else}
      onChangeText={anything_else => onChange({anything_else})}
    />
    <Heading3 text="Do you recommend this college?" textStyle={styles.title} />
    <View
      accessibilityRole="radiogroup"
      accessibilityLabel="Do you recommend this college?"
      style={styles.answers}
    >
      {ANSWERS.map(({label, value, Thumb}) => {
        // The strict comparison keeps "not answered" apart from "No": an undefined value equals
        // neither 1 nor 0, so neither button is checked. After a first choice, a press can switch
        // the answer but not remove it, since pressing the chosen button sends the same value
        // again.
        const isChosen = screenData.recommend_this_college === value
        // One colour for both the thumb and its label, so the two change together.
        const color = isChosen ? THEME_COLORS.SECONDARY_BUTTON_TEXT : THEME_COLORS.DARK_5
        return (
          <PressableFade
            key={label}
            accessibilityRole="radio"
            accessibilityLabel={label}
            accessibilityState={{checked: isChosen}}
            onPress={() => onChange({recommend_this_college: value})}
            style={[styles.answer, isChosen && styles.chosen]}
          >
            <Thumb color={color} filled={isChosen} />
            <CustomText style={[styles.label, {color}]}>{label}</CustomText>
          </PressableFade>
        )
      })}
    </View>
    <Heading3 text="Referral code" textStyle={styles.title} />
    <TextField
      label=""
      accessibilityLabel="Referral code"
      placeholder="Enter referral code"
      autoCapitalize="none"
      autoCorrect={false}
      value={screenData.referral_code}
      onChangeText={referral_code => onChange({referral_code})}
      style={styles.code}
    />
  </View>
)

const styles = StyleSheet.create({
  block: {gap: 10},
  title: {marginTop: 8, fontFamily: FONTS.POPPINS_SEMI_BOLD},
  answers: {flexDirection: 'row', gap: 16},
  answer: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    minHeight: 44,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: THEME_COLORS.DARK_2,
  },
  chosen: {
    borderColor: THEME_COLORS.SECONDARY_BUTTON_BORDER,
    backgroundColor: THEME_COLORS.SECONDARY_BUTTON_BACKGROUND,
  },
  label: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM},
  code: {marginTop: -8},
})
