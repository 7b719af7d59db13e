/*
 * Runs the review editor: it finds the section that the route names, shows its form and moves
 * between sections. The draft comes from `useReviewDraft` and is shared by the sections, while
 * error, counter and folding state are kept here. "Next" validates the current section, then saves
 * in the background and opens the following one. After the last section it waits for the save
 * before going on to the verification page. "Back" walks the same list in reverse.
 */
import {useNavigation} from '@react-navigation/native'
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {useNoSwipeBack} from '#/navigation/useNoSwipeBack'
import {BottomButtons} from '#/ui/BottomButtons'
import {FormFrame} from '#/ui/form/FormFrame'
import {useSubmission} from '#/ui/form/useSubmission'
import {Loaded} from '#/ui/Loaded'
import {CustomText} from '#/ui/Text'
import {COLORS, THEME_COLORS} from '#/ui/theme'
import {ReviewStep, useIsSubmitting} from '../ReviewStep'
import {MIN_LENGTH, type Problem, problemIn} from './screenData'
import {type ReviewSection, SECTIONS} from './sections'
import {useReviewDraft} from './useReviewDraft'
import {WriteReviewBody} from './WriteReviewBody'
import {WriteReviewSkeleton} from './WriteReviewSkeleton'

/** The review editor. It shows one section at a time, which the route's `screen` names by its key. */
export function WriteReview({route}: ScreenProps<'WriteReview'>) {
  const {review_id, screen: sectionKey} = route.params
  // `findIndex` gives -1 for a missing or unknown key, which `Math.max` turns into 0, the first
  // section.
  const position = Math.max(
    0,
    SECTIONS.findIndex(({key}) => key === sectionKey),
  )
  const section = SECTIONS[position] ?? SECTIONS[0]
  return (
    <ReviewStep reviewId={review_id} page={section.page_name}>
      {id => <ReviewEditor reviewId={id} section={section} position={position} />}
    </ReviewStep>
  )
}

interface ReviewEditorProps {
  reviewId: number | string
  section: ReviewSection
  position: number
}

/**
 * Holds the state that must outlast a change of section, and hands the body just values and
 * callbacks.
 */
function ReviewEditor({reviewId, section, position}: ReviewEditorProps) {
  const navigation = useNavigation()
  const {request, screenData, change, save, hasSaveFailed, discard} = useReviewDraft(reviewId)
  const {run, isHere, isBusy} = useSubmission()
  const isSubmitting = useIsSubmitting(reviewId)
  // Set by `next` or by a failed final save; the body clears it when the student rates or types.
  const [problem, setProblem] = useState<Problem>()
  /** The section whose text was changed since it was opened. Only then are the remaining characters shown. */
  const [edited, setEdited] = useState<string>()
  /** The sections whose instructions are unfolded. Kept here, since the body is mounted again for each section. */
  const [unfolded, setUnfolded] = useState<Partial<Record<string, boolean>>>({})
  // A section that was never toggled has no entry, and `!!` turns that into false: folded.
  const isUnfolded = !!unfolded[section.key]

  // Forgets the edit mark first, so the counter of remaining characters stays hidden in the opened
  // section until its text is changed.
  const openSection = ({key}: ReviewSection) => {
    setEdited(undefined)
    navToScreen(navigation, APP_SCREENS.WRITE_REVIEW, NAV_ACTION.NAVIGATE, {
      screen: key,
      review_id: reviewId,
    })
  }
  const back = () => {
    // The form is locked while the last save is pending, and so is "Back".
    if (isBusy) return
    // In the first section this reads index -1, which is undefined, so "Back" leaves the editor
    // instead.
    const previous = SECTIONS[position - 1]
    if (previous) openSection(previous)
    else navigation.goBack()
  }
  // The header's arrow calls the same function, so both ways back go section by section and obey
  // the same lock.
  useBackButton(back)
  useNoSwipeBack()

  const next = () => {
    // Before the draft has loaded there is nothing to check. The footer with the button is hidden
    // then as well.
    if (!screenData) return
    const found = problemIn(section, screenData)
    // Stored even when nothing was found, since that removes the message of an earlier attempt.
    setProblem(found)
    if (found) return
    const following = SECTIONS[position + 1]
    // The last section has no successor. `run` wraps the final save, and its `isBusy` then locks
    // the form.
    if (!following) return run(finish)
    // Not awaited, so a slow connection does not hold up the writing. A failure appears as "Not
    // saved yet" in the footer, and the student can go on meanwhile.
    void save()
    openSection(following)
  }
  /** Waits for the save, since the next steps submit the draft that the server has. */
  const finish = async () => {
    // `save` reports failure as a falsy result. The student then stays in the last section with
    // the message and can press "Next" again.
    if (!(await save())) return setProblem({message: 'Something went wrong'})
    if (isHere())
      navToScreen(navigation, APP_SCREENS.VERIFIED_REVIEW, NAV_ACTION.NAVIGATE, {review_id: reviewId})
  }

  // `section.text` names the field that holds this section's text. The length counts as 0 while
  // the draft loads.
  const length = screenData?.[section.text].length ?? 0
  // Counts just while a required text is started but too short. If `MIN_LENGTH` is 200, 150
  // characters show "50" remaining; an empty text or one of 200 shows no counter.
  const isCounting = section.needsDescription && edited === section.key && length > 0 && length < MIN_LENGTH

  return (
    <FormFrame
      page={section.key}
      isBusy={isBusy || isSubmitting}
      contentStyle={styles.content}
      header={
        <HeaderNavigation
          color={COLORS.BLACK_COLOR}
          title={request.data?.collegeName}
          searchIcon
          page_source={section.page_name}
          onBackPress={back}
        />
      }
      footer={
        screenData && (
          <View style={styles.footer}>
            <View style={styles.line}>
              <CustomText role="status">{hasSaveFailed && 'Not saved yet'}</CustomText>
              {isCounting && <CustomText>{`Characters remaining: ${MIN_LENGTH - length}`}</CustomText>}
            </View>
            {problem && (
              <CustomText role="alert" style={styles.problem}>
                {problem.message}
              </CustomText>
            )}
            <BottomButtons submitButtonText="Next" onSubmit={next} inFrame containerStyle={styles.button} />
          </View>
        )
      }
    >
      <Loaded request={request} loader={<WriteReviewSkeleton />}>
        {() =>
          screenData && (
            <WriteReviewBody
              section={section}
              position={position}
              screenData={screenData}
              onChange={change}
              onEdit={() => setEdited(section.key)}
              problem={problem}
              clearProblem={() => setProblem(undefined)}
              onDiscard={discard}
              isUnfolded={isUnfolded}
              onToggle={() => setUnfolded({...unfolded, [section.key]: !isUnfolded})}
            />
          )
        }
      </Loaded>
    </FormFrame>
  )
}

const styles = StyleSheet.create({
  content: {paddingTop: 4, paddingHorizontal: 20},
  // As wide as the section above it.
  footer: {marginHorizontal: -4},
  line: {flexDirection: 'row', justifyContent: 'space-between', minHeight: 18},
  problem: {fontSize: 14, lineHeight: 20, textAlign: 'center', color: COLORS.COLOR_RED_13},
  button: {marginTop: 6, backgroundColor: THEME_COLORS.WHITE_COLOR},
})
