/*
 * Collects a proof for one review, as photos or as profile links, and sends it before opening the
 * preview of that review. The links and the flags `isSent` and `hasPhotos` are kept by `useProof`,
 * while the photos and their upload state come from `useReviewMedia`. "Next" checks both, sends
 * them in one request, records the success and then navigates. Any later change to a link marks
 * the proof as unsent, so that the next press sends it again.
 */
import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {textOf} from '#/core/records'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {CollegeReview} from '#/services/CollegeReview'
import {useRequest} from '#/store/useRequest'
import {getSubmitReview} from '#/store/writeReview'
import {BottomButtons} from '#/ui/BottomButtons'
import {Confetti} from '#/ui/Confetti'
import {FormFrame} from '#/ui/form/FormFrame'
import {useSubmission} from '#/ui/form/useSubmission'
import {CustomText, Heading1, Heading4} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {VerifiedBadgeSVG} from './drawings'
import {UploadFiles} from './media/UploadFiles'
import {useReviewMedia} from './media/useReviewMedia'
import {ProgressBar} from './ProgressBar'
import {proofForm, ReviewStep, useIsSubmitting, useProof} from './ReviewStep'
import {FAILED_UPLOAD, sendReviewForm} from './sendReviewForm'
import {isFacebookPage, isLinkedInPage, Or, URLInput} from './URLInput'

const PAGE = 'write_review_verification'

/** Takes a proof that the student belongs to the college. */
export const VerifiedReview = ({route}: ScreenProps<'VerifiedReview'>) => (
  <ReviewStep reviewId={route.params.review_id} page={PAGE}>
    {id => <Verification reviewId={id} />}
  </ReviewStep>
)

/**
 * Takes the id that `ReviewStep` hands to its child function, not the one in the route, and uses
 * it for the request, the proof and the media alike.
 */
function Verification({reviewId}: {reviewId: number | string}) {
  const navigation = useNavigation()
  // Undefined until the request has data. The title and the sentence about the college then go
  // without a name, and the form can be used meanwhile.
  const record = useRequest(getSubmitReview, {reviewId}).data?.review_data
  const college = textOf(record?.college_course__college__name) ?? ''
  const submission = useSubmission(undefined, {form: proofForm(reviewId)})
  const {run, isHere, isBusy: isSending, problem, setProblem} = submission
  // Changing the photos removes the last error, as editing a link does in `write`.
  const media = useReviewMedia(reviewId, {type: 'auth_image', onChange: () => setProblem()})
  const [proof, setProof] = useProof(reviewId)
  const {facebook, linkedIn} = proof

  const isSubmitting = useIsSubmitting(reviewId)
  // Two degrees of busy: sending or submitting makes the whole frame busy, while a running upload
  // just shows the progress bar and disables "Next".
  const isClosed = isSending || isSubmitting
  const isBusy = isClosed || media.isBusy
  // An empty link counts as right, since either one may be left out. A filled one must match its
  // pattern, or "Next" stays disabled.
  const areLinksRight = (!facebook || isFacebookPage(facebook)) && (!linkedIn || isLinkedInPage(linkedIn))

  const openPreview = () =>
    navToScreen(navigation, APP_SCREENS.DETAIL_REVIEW, NAV_ACTION.NAVIGATE, {review_id: reviewId})

  // The checks run from the cheapest to the request, and each one that fails leaves its message
  // and ends the run.
  const next = () =>
    run(async () => {
      if (media.hasFailedUpload) return setProblem(FAILED_UPLOAD)
      // Remembers photos of an earlier send, whose list was cleared since. If a student sent
      // photos, then typed a link and erased it, `isSent` is false but `hasPhotos` is true: the
      // form is sent again with an empty list instead of asking for a proof.
      const hasPhotos = proof.hasPhotos || media.mediaList.length > 0
      if (!media.mediaList.length && !facebook && !linkedIn) {
        // The student may return from the preview: photos that were sent before are enough.
        if (proof.isSent) return openPreview()
        if (!hasPhotos) return setProblem('Please fill either of above fields to earn a verified check')
      }
      const isSent = await sendReviewForm(CollegeReview.postSubmitReviewRepo, reviewId, {
        linkedin_link: linkedIn,
        review_id: reviewId,
        facebook_link: facebook,
        media_type: 'auth_image',
        media_list: media.mediaList,
      })
      if (!isSent) return setProblem('Something went wrong. Please send your proof again.')
      // Comes after the check for failure, so a failed send keeps the photos for another attempt.
      media.clear()
      // Works on the current state, because the `proof` in this closure dates from before the
      // wait. `hasPhotos` was computed before the list was cleared and so still counts the photos
      // just sent.
      setProof(now => ({...now, isSent: true, hasPhotos}))
      // The success is recorded in either case; just the navigation depends on `isHere()`.
      if (isHere()) openPreview()
    })

  // Resetting `isSent` matters when a link is erased again: with `isSent` left true and no photos
  // listed, `next` would open the preview without sending the change.
  const write = (change: Partial<typeof proof>) => {
    setProblem()
    setProof({...proof, ...change, isSent: false})
  }
  // An error from sending takes precedence over a warning about the media.
  const message = problem || media.warning

  return (
    <FormFrame
      header={<HeaderNavigation color={COLORS.BLACK_COLOR} title={college} searchIcon page_source={PAGE} />}
      isBusy={isClosed}
      loader={null}
      contentStyle={styles.content}
      footer={
        <View style={styles.foot}>
          {isBusy && <ProgressBar />}
          {message && (
            <CustomText role="alert" style={styles.message}>
              {message}
            </CustomText>
          )}
          <BottomButtons
            submitButtonText="Next"
            onSubmit={next}
            isDisabled={isBusy || !areLinksRight}
            inFrame
          />
        </View>
      }
    >
      <View style={styles.badge}>
        <Confetti />
        {/* Without this view, a browser draws the badge below the confetti. */}
        <View>
          <VerifiedBadgeSVG />
        </View>
      </View>
      <Heading1 text="Earn a verified check on your review" textStyle={styles.centred} />
      <Heading4
        text="A verified check adds credibility and visibility to your review. You can do it in either of the 3 ways:"
        textStyle={styles.centred}
      />
      <CustomText style={styles.proof}>
        {`Submit a proof (scanned copy of id-\ncard) to prove your association with \n${college}`}
      </CustomText>
      <UploadFiles media={media} />
      <Or />
      <URLInput
        facebookURL={facebook}
        linkedInURL={linkedIn}
        handleFacebookUrlChange={facebook => write({facebook})}
        handleLinkedinUrlChange={linkedIn => write({linkedIn})}
      />
    </FormFrame>
  )
}

const styles = StyleSheet.create({
  content: {gap: 16, paddingTop: 8},
  badge: {
    height: 150,
    marginHorizontal: -24,
    alignItems: 'center',
    justifyContent: 'center',
    // Keeps the confetti off the title.
    overflow: 'hidden',
  },
  centred: {textAlign: 'center'},
  proof: {fontSize: 14, lineHeight: 22, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
  foot: {gap: 10},
  message: {color: COLORS.COLOR_RED_13},
})
