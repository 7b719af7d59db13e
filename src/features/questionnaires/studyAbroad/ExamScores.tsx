/*
 * Shows a table below the exam step in which the student marks an exam as given and types its
 * score. The rows follow the wizard's state: an exam appears once it is chosen and goes when it is
 * deselected. The tick and the typed text live in the row, while valid scores are handed to the
 * wizard as drafts, with a callback that posts them.
 */
import {useState, useSyncExternalStore} from 'react'
import {StyleSheet, View} from 'react-native'
import {isSet} from '#/core/records'
import {IdpService, type StudyAbroadExam} from '#/services/IdpService'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {TextInput} from '#/ui/TextInput'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {labelOf} from '../kit/Choice'
import {ErrorLine} from '../kit/IdpQuestionScreen'
import {MARK} from '../kit/look'
import {IDP_UTM} from '../payloads'
import {isChosen, questionIn} from '../questionnaire'
import type {Wizard} from '../wizard'

/**
 * These must match the question names that the study abroad steps use, or no row would appear.
 */
const EXAMS = ['english', 'aptitude']

/** Fields for the scores of the exams that were chosen since the screen opened. */
export function ExamScores({wizard}: {wizard: Wizard}) {
  // `getState` has to return the same object until something changes, or React would render again
  // and again.
  const {form, chosenNow} = useSyncExternalStore(wizard.subscribe, wizard.getState)
  // `chosenNow` can still list an option that was deselected later, so each one is checked against
  // the current form.
  const exams = chosenNow.filter(
    ({question, option}) => EXAMS.includes(question) && isChosen(questionIn(form, question), option),
  )
  if (!exams.length) return null

  return (
    <View style={styles.table}>
      <View style={styles.row}>
        <CustomText style={[styles.name, styles.head]}>Exam Name</CustomText>
        <CustomText style={[styles.given, styles.head]}>Exam Given</CustomText>
        <CustomText style={[styles.score, styles.head]}>Score</CustomText>
      </View>
      {exams.map(({question, option}) => (
        <ExamRow key={`${question} ${option.id}`} question={question} exam={option} wizard={wizard} />
      ))}
    </View>
  )
}

/**
 * One exam with its own tick and score. Deselecting the exam unmounts the row, so choosing it
 * again starts with an empty field.
 */
function ExamRow({question, exam, wizard}: {question: string; exam: StudyAbroadExam; wizard: Wizard}) {
  const [isGiven, setGiven] = useState(false)
  const [score, setScore] = useState('')
  const name = labelOf(exam, 'short_name', 'name', 'exam_short_name')
  // Without a range both bounds are 0, so only a score of zero would pass.
  const {min_score = 0, max_score = 0} = exam.score_range_value ?? {}
  // The pattern keeps out empty text, signs and forms such as `1e2`, which `Number` would accept.
  // `1.2.3` passes the pattern but becomes NaN and fails both comparisons. `6.` counts as 6, so
  // typing a decimal doesn't break off the draft.
  const isInRange = (text: string) =>
    /^[\d.]+$/.test(text) && Number(text) >= Number(min_score) && Number(text) <= Number(max_score)

  // Runs on each change of the text. With a range of 0 to 9, `6` and `6.5` become drafts, while
  // `65` makes the wizard forget the draft but stays visible with the range error.
  const type = (text: string) => {
    const typed = text.trim()
    // The exam's id keeps the drafts of different rows apart; `forget` and `type` must use the
    // same key.
    const draft = `score of ${exam.id}`
    setScore(typed)
    if (!isInRange(typed)) return wizard.forget(draft)
    // The callback reads the state afresh, because `form` from the render may be outdated by the
    // time it runs.
    wizard.type(draft, async uid => {
      // Don't save the score if the exam was deselected meanwhile.
      if (!isChosen(questionIn(wizard.getState().form, question), exam)) return
      await IdpService.postStudyAbroadIdpData(
        // Without the point of a decimal that is still being typed.
        {uid, entity: 'study_abroad_exam_score', exam_id: exam.id, score: typed.replace(/\.$/, '')},
        IDP_UTM,
      )
    })
  }

  return (
    <View>
      <View style={styles.row}>
        <CustomText style={styles.name}>{name}</CustomText>
        <PressableFade
          accessibilityRole="checkbox"
          accessibilityLabel={`${name}: exam given`}
          accessibilityState={{checked: isGiven}}
          hitSlop={8}
          onPress={() => setGiven(!isGiven)}
          style={[styles.given, styles.toggle]}
        >
          <View style={[styles.ring, isGiven && styles.ringOn]} />
          <CustomText style={styles.text}>Yes</CustomText>
        </PressableFade>
        <View style={styles.score}>
          {isSet(exam.score_range) &&
            (isGiven ? (
              <TextInput
                accessibilityLabel={`Score in ${name}`}
                placeholder="Score"
                keyboardType="decimal-pad"
                value={score}
                onChangeText={type}
                style={styles.input}
              />
            ) : (
              <CustomText style={[styles.text, styles.grey]}>Score</CustomText>
            ))}
        </View>
      </View>
      {isGiven && !!score && !isInRange(score) && (
        <ErrorLine text={`Range must be between ${min_score} and ${max_score}`} />
      )}
    </View>
  )
}

/**
 * The header and the rows share `name`, `given` and `score`, whose fixed widths keep the columns
 * aligned. A ticked ring has a border of 5 on each side of its 16, which leaves a hole of 6.
 */
const styles = StyleSheet.create({
  table: {marginTop: 24},
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48},
  head: {fontFamily: FONTS.POPPINS_BOLD, color: THEME_COLORS.DARK_MAIN},
  name: {flex: 1, fontSize: 14, lineHeight: 20},
  given: {width: 88, fontSize: 14, lineHeight: 20},
  score: {width: 80, fontSize: 14, lineHeight: 20},
  toggle: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 40},
  text: {fontSize: 14, lineHeight: 20},
  grey: {color: THEME_COLORS.DARK_4},
  ring: {width: 16, height: 16, borderRadius: 8, borderWidth: 1, borderColor: COLORS.COLOR_GREY_18},
  ringOn: {borderWidth: 5, borderColor: MARK},
  input: {
    height: 40,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: COLORS.COLOR_GREY_18,
    fontSize: 14,
    fontFamily: FONTS.POPPINS_REGULAR,
  },
})
