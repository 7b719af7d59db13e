import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {wait} from '#/core/timing'
import {useStudent} from '#/core/useStudent'
import {perParams} from '#/navigation/perParams'
import type {ScreenProps} from '#/navigation/routes'
import {useDraft} from '#/store/drafts'
import {getElibraryBookDetailData, postEbookReviewData} from '#/store/elibrary'
import {useRequest} from '#/store/useRequest'
import {BookCover} from '#/ui/BookCover'
import {BottomButtons} from '#/ui/BottomButtons'
import {ChoiceRow} from '#/ui/form/ChoiceRow'
import {FormFrame} from '#/ui/form/FormFrame'
import {TextArea} from '#/ui/form/TextArea'
import {useSubmission} from '#/ui/form/useSubmission'
import {ThumbsDownIcon, ThumbsUpIcon} from '#/ui/icons'
import {showNotice} from '#/ui/notices'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading4} from '#/ui/Text'
import {TopBar} from '#/ui/TopBar'
import {TryAgain} from '#/ui/TryAgain'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

/** The opinions to choose from, by the vote, with the server's name for each. */
const OPTIONS = {
  1: [
    {message: 'I found this book informative', flag_name: 'Informative'},
    {message: 'I found this book relevant', flag_name: 'Relevant'},
    {message: 'I found the content of the book updated', flag_name: 'Updated Content'},
  ],
  0: [
    {message: 'I did not find this book informative', flag_name: 'Not informative'},
    {message: 'I did not find this book relevant', flag_name: 'Irrelevant'},
    {message: 'I did not find the content of the book updated', flag_name: 'Not updated Content'},
  ],
}
const MAX_LENGTH = 500
/** Keeps the page open until the student has read the thanks. */
const THANKS_MS = 2000

interface Review {
  chosen: string[]
  /** Null until something was typed. */
  text: string | null
}

/** The review of a book that the student has downloaded. */
function BookReview({route, navigation}: ScreenProps<'WriteReviewScreen'>) {
  const {ebook_id, flag} = route.params
  const user = useStudent()
  const book = useRequest(getElibraryBookDetailData, ebook_id != null && {ebook_id}).data?.data
  const form = `review of book ${ebook_id}`
  const [vote, setVote] = useState<0 | 1>(Number(flag) ? 1 : 0)
  const [draft, setDraft] = useDraft<Review>(form, {chosen: [], text: null})
  /** What was sent. It still shows for a moment, but is no longer a draft. */
  const [sent, setSent] = useState<Review>()
  const {chosen: opinions, text} = sent ?? draft
  // The draft may have opinions of the other vote.
  const chosen = opinions.filter(name => OPTIONS[vote].some(({flag_name}) => flag_name === name))
  const {run, isHere, isBusy, problem, setProblem, fail} = useSubmission(undefined, {
    form,
    unanswered: 'We can’t tell whether your review has arrived. Nothing you typed is lost.',
  })

  const toggleVote = () => {
    setVote(vote ? 0 : 1)
    setDraft({text, chosen: []})
  }
  const toggle = (name: string) =>
    setDraft({
      text,
      chosen: chosen.includes(name) ? chosen.filter(other => other !== name) : [...chosen, name],
    })

  const submit = () =>
    run(async () => {
      if (ebook_id == null || sent) return
      const body = {ebook_id, user_id: user?.id ?? null, vote, suggestion: text, tell_us: chosen}
      let isAnswered = true
      const onNoAnswer = () => {
        isAnswered = false
      }
      if (!(await postEbookReviewData({body, onNoAnswer})))
        return isAnswered ? setProblem('Your review could not be sent. Nothing you typed is lost.') : fail()
      setSent({chosen, text})
      setDraft()
      showNotice('Your response has been recorded')
      await wait(THANKS_MS)
      if (isHere()) navigation.goBack()
      // If another page has covered the form meanwhile, it's empty when the student comes back.
      else setSent(undefined)
    })

  const isTooLong = (text?.length ?? 0) > MAX_LENGTH
  const isValid = chosen.length > 0 && !isTooLong
  return (
    <FormFrame
      header={<TopBar title="Write a review" />}
      isBusy={isBusy}
      loader={null}
      contentStyle={styles.form}
      footer={
        <>
          {problem && isValid && <TryAgain message={problem} onPress={submit} style={styles.lost} />}
          <BottomButtons
            submitButtonText="Submit"
            onSubmit={submit}
            isDisabled={!isValid || isBusy || !!sent}
            inFrame
          />
        </>
      }
    >
      <View style={styles.book}>
        <BookCover uri={book?.image_url} width={126} height={176} />
        <CustomText numberOfLines={3} ellipsizeMode="tail" style={styles.title}>
          {book?.title}
        </CustomText>
        <PressableFade onPress={toggleVote} hitSlop={8} style={styles.vote}>
          {vote ? (
            <ThumbsUpIcon size={24} color={THEME_COLORS.GREEN_3} filled />
          ) : (
            <ThumbsDownIcon size={24} color={COLORS.COLOR_RED} filled />
          )}
          <CustomText fontSize={14} lineHeight={20}>
            {vote ? 'This book is helpful for me' : 'This book is not helpful for me'}
          </CustomText>
        </PressableFade>
      </View>
      <View style={styles.rule} />
      <View>
        <Heading4 text="Tell us more" />
        {OPTIONS[vote].map(({message, flag_name}) => (
          <ChoiceRow
            key={flag_name}
            text={message}
            isOneOfMany
            tickColor={THEME_COLORS.PRIMARY}
            isChosen={chosen.includes(flag_name)}
            onPress={() => toggle(flag_name)}
          />
        ))}
      </View>
      <View style={styles.rule} />
      <TextArea
        label="Write your review"
        placeholder="Share details of your own experience at this college"
        limit={MAX_LENGTH}
        hasRedFrame={isTooLong}
        value={text ?? ''}
        onChangeText={text => setDraft({chosen, text})}
        contextMenuHidden
      />
    </FormFrame>
  )
}
export const WriteReviewScreen = perParams(BookReview)

const styles = StyleSheet.create({
  form: {gap: 20},
  book: {alignItems: 'center', gap: 12},
  title: {
    // Reserves the height, so that the form doesn't move under the finger when the title loads.
    minHeight: 22,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.DARK_MAIN,
  },
  vote: {alignItems: 'center', gap: 6},
  rule: {height: 1, backgroundColor: THEME_COLORS.PURPLE_2_70},
  lost: {marginBottom: 12},
})
