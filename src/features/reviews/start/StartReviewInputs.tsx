import {useNavigation} from '@react-navigation/native'
import {useEffect, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import type {ParamsOf} from '#/navigation/routes'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {BaseCommonService} from '#/services/BaseCommonService'
import {ActionButton} from '#/ui/ActionButton'
import {Fields} from '#/ui/form/Field'
import {Picker} from '#/ui/form/Picker'
import {searchAnywhere} from '#/ui/form/searchOptions'
import type {useSubmission} from '#/ui/form/useSubmission'
import {SearchIcon} from '#/ui/icons'
import {SCREEN_WIDTH} from '#/ui/scaling'
import {Heading3} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {useCreateDraft} from './useCreateDraft'
import {useReviewChoice} from './useReviewChoice'

interface StartReviewInputsProps {
  /** The college and the course that a deep link names. */
  start: ParamsOf<'StartReview'>
  submission: ReturnType<typeof useSubmission>
}

const NO_OPTIONS = 'No options'

export function StartReviewInputs({start, submission}: StartReviewInputsProps) {
  const navigation = useNavigation()
  const choice = useReviewChoice(start)
  const {college, course, year} = choice
  const createDraft = useCreateDraft({college: college?.name, course: course?.course_name})
  const ipAddress = useRef<string | null>(null)

  useEffect(() => {
    void BaseCommonService.getIPAddress().then(ip => {
      ipAddress.current = ip ?? null
    })
  }, [])

  const handleStartReview = () =>
    submission.run(async () => {
      if (!college || !course || !year) return
      const created = await createDraft({
        college_id: college.id,
        college_course: course.id,
        graduation_year: year,
        ...(ipAddress.current && {user_ip: ipAddress.current}),
      })
      // After the student has left the page, a failure shows no notice, since nothing was written yet.
      if (!submission.isHere()) return
      const review_id = created.done && created.data
      if (!review_id) return submission.fail(created)
      navToScreen(navigation, APP_SCREENS.WRITE_REVIEW, NAV_ACTION.NAVIGATE, {review_id})
    })

  return (
    <View style={styles.block}>
      <Heading3 text="Choose your college, course & batch" textStyle={styles.title} />
      <Fields>
        <Picker
          label="Select your college"
          placeholder="Search college"
          searchPlaceholder="Search college"
          nothingFound={NO_OPTIONS}
          startIcon={<SearchIcon />}
          icon={null}
          options={choice.colleges}
          text={({name = ''}) => name}
          search={choice.searchColleges}
          value={college}
          onChange={choice.chooseCollege}
          onClear={() => choice.chooseCollege()}
        />
        <Picker
          label="Select your course"
          placeholder="Search course"
          searchPlaceholder="Search course"
          nothingFound={NO_OPTIONS}
          options={choice.courses}
          text={({course_name = ''}) => course_name}
          group={({label}) => label}
          search
          find={searchAnywhere}
          value={course}
          onChange={choice.chooseCourse}
          onClear={() => choice.chooseCourse()}
        />
        <Picker
          label="Select graduation year"
          placeholder="Search year"
          searchPlaceholder="Search year"
          nothingFound={NO_OPTIONS}
          options={choice.years}
          text={year => `${year}`}
          search
          find={searchAnywhere}
          value={year}
          onChange={choice.chooseYear}
          onClear={() => choice.chooseYear()}
        />
      </Fields>
      {submission.problem && choice.isComplete && (
        <TryAgain message={submission.problem} onPress={handleStartReview} />
      )}
      <View style={styles.buttons}>
        <ActionButton
          label="View Drafts"
          isActive
          onClick={() => navToScreen(navigation, APP_SCREENS.DRAFT_REVIEWS, NAV_ACTION.NAVIGATE)}
          style={[styles.button, styles.drafts]}
          textStyle={[styles.label, styles.draftsLabel]}
        />
        <ActionButton
          label="Next"
          isActive={choice.isComplete}
          onClick={handleStartReview}
          style={styles.button}
          textStyle={styles.label}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: {gap: 20},
  title: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
  buttons: {flexDirection: 'row', gap: 16, marginTop: 8},
  button: {flex: 1, minHeight: 44, borderWidth: 1, borderColor: COLORS.TRANSPARENT},
  label: {fontSize: SCREEN_WIDTH > 360 ? 14 : 12},
  drafts: {
    borderColor: THEME_COLORS.SECONDARY_BUTTON_BORDER,
    backgroundColor: THEME_COLORS.SECONDARY_BUTTON_BACKGROUND,
  },
  draftsLabel: {color: THEME_COLORS.SECONDARY_BUTTON_TEXT},
})
