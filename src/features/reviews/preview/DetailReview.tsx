import {StyleSheet, View} from 'react-native'
import {isSet, textOf, wholeRecords} from '#/core/records'
import {foldBlanks} from '#/core/text'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import type {ScreenProps} from '#/navigation/routes'
import {CollegeReview} from '#/services/CollegeReview'
import {useRequest} from '#/store/useRequest'
import {getDetailReview} from '#/store/writeReview'
import {BottomButtons} from '#/ui/BottomButtons'
import {FormFrame} from '#/ui/form/FormFrame'
import {useSubmission} from '#/ui/form/useSubmission'
import {showNotice} from '#/ui/notices'
import {CustomText, Heading3} from '#/ui/Text'
import {TextInput} from '#/ui/TextInput'
import {TryAgain} from '#/ui/TryAgain'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {useReviewMedia} from '../media/useReviewMedia'
import {ProgressBar} from '../ProgressBar'
import {
  type LastSubmit,
  NOT_SUBMITTED,
  previewForm,
  ReviewStep,
  usePreviewDraft,
  useProof,
} from '../ReviewStep'
import {FAILED_UPLOAD, sendReviewForm} from '../sendReviewForm'
import {InputSection} from './InputSection'
import {RatingSkeleton, RatingSummary} from './RatingSummary'
import {YourReview} from './YourReview'

const PAGE = 'write_review_rating_summary'
const MAX_TITLE_LENGTH = 60

/** The last step: shows the whole review, takes a title and photos, and submits it. */
export const DetailReview = ({route}: ScreenProps<'DetailReview'>) => (
  <ReviewStep reviewId={route.params.review_id} page={PAGE}>
    {(id, lastSubmit) => <Preview reviewId={id} lastSubmit={lastSubmit} />}
  </ReviewStep>
)

interface PreviewProps {
  reviewId: number | string
  lastSubmit: LastSubmit
}

function Preview({reviewId, lastSubmit}: PreviewProps) {
  const preview = useRequest(getDetailReview, {reviewId})
  const review = preview.data?.review_data ?? undefined
  const images = wholeRecords(review?.review_media, 'id').filter(
    ({media_type, media_url}) => media_type === 'review_image' && media_url,
  )
  const submission = useSubmission(undefined, {form: previewForm(reviewId)})
  const {run, isHere, isBusy: isSending, problem, setProblem} = submission
  const media = useReviewMedia(reviewId, {type: 'review_image', stored: images, onChange: () => setProblem()})
  const [draft, setDraft] = usePreviewDraft(reviewId)
  const [, setProof] = useProof(reviewId)
  const title = draft.title ?? textOf(review?.title) ?? ''
  const isAnonymous = draft.isAnonymous ?? isSet(review?.post_anonymously)
  const isBusy = isSending || media.isBusy

  const changeTitle = (typed: string) => {
    if (foldBlanks(typed).length > MAX_TITLE_LENGTH)
      return setProblem('Title should not exceed 60 characters')
    setProblem()
    setDraft({...draft, title: typed.trim() && typed})
  }

  const submit = () =>
    run(async () => {
      if (!title) return setProblem('Title is required')
      if (media.hasFailedUpload) return setProblem(FAILED_UPLOAD)
      lastSubmit.remember({})
      const isSent = await sendReviewForm(CollegeReview.postDetailReviewRepo, reviewId, {
        title: foldBlanks(title),
        review_id: reviewId,
        post_anonymously: isAnonymous,
        mark_status: 'tbd',
        media_list: media.mediaList,
        media_type: 'review_image',
      })
      if (!isSent) return setProblem(NOT_SUBMITTED)
      if (!isHere()) showNotice('Your review has been submitted.')
      media.clear()
      setProof()
      // `ReviewStep` then opens the page of thanks.
      setDraft({isSent: true})
      lastSubmit.forget()
    })

  const message = problem || media.warning
  return (
    <FormFrame
      header={
        <HeaderNavigation
          color={COLORS.BLACK_COLOR}
          title={textOf(review?.college_name)}
          searchIcon
          page_source={PAGE}
        />
      }
      isBusy={isSending}
      loader={null}
      contentStyle={styles.content}
      footer={
        <View style={styles.foot}>
          {message && (
            <CustomText role="alert" style={styles.message}>
              {message}
            </CustomText>
          )}
          {isBusy && <ProgressBar />}
          <BottomButtons
            submitButtonText="Submit your review"
            onSubmit={submit}
            isDisabled={isBusy}
            inFrame
            containerStyle={isBusy && styles.busy}
          />
        </View>
      }
    >
      {preview.status === 'failed' && (
        <TryAgain message="We couldn’t load your review." onPress={preview.reload} />
      )}
      {preview.status === 'loading' ? <RatingSkeleton /> : <RatingSummary reviewData={review} />}
      <View>
        <Heading3 text="Summarise your review" textStyle={styles.title} />
        <CustomText>in 7-8 words</CustomText>
        <TextInput
          accessibilityLabel="Summarise your review"
          placeholder="Enter title here"
          value={title}
          onChangeText={changeTitle}
          style={styles.input}
        />
      </View>
      <YourReview reviewData={review} />
      <InputSection
        anonymous={isAnonymous}
        setAnonymous={isAnonymous => setDraft({...draft, isAnonymous})}
        media={media}
      />
    </FormFrame>
  )
}

const styles = StyleSheet.create({
  content: {gap: 24, paddingTop: 8},
  title: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
  input: {
    height: 48,
    marginTop: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: THEME_COLORS.DARK_4,
    opacity: 0.7,
  },
  foot: {gap: 10},
  message: {color: COLORS.COLOR_RED_13},
  busy: {opacity: 0.6},
})
