import {ActivityIndicator, StyleSheet, View} from 'react-native'
import {foldBlanks} from '#/core/text'
import {useTimedFlag} from '#/core/useTimedFlag'
import type {QnaAnswer} from '#/services/MyQna'
import {useDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {postBrevantComment} from '#/store/myQna'
import {useSubmission} from '#/ui/form/useSubmission'
import {SendIcon} from '#/ui/icons'
import {showNotice} from '#/ui/notices'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {TextInput} from '#/ui/TextInput'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {Avatar} from './Avatar'

const POSTED = 'Your comment was posted successfully'
const POSTED_MS = 5000

/** A field for a comment on an answer. All fields for the same answer share one draft. */
export function CommentInput({data: {answer_id}, userId}: {data: QnaAnswer; userId?: number}) {
  const dispatch = useAppDispatch()
  const form = `comment on ${answer_id}`
  const [text, setText] = useDraft(form, '')
  const {run, isHere, isBusy, problem, setProblem, fail} = useSubmission('Your comment wasn’t posted.', {
    form,
    unanswered: 'We can’t tell whether your comment was posted. It may be there already.',
  })
  const [isPosted, setPosted] = useTimedFlag(POSTED_MS)
  const canSend = text.trim() !== '' && !isBusy

  const send = () =>
    run(async () => {
      setPosted(false)
      const user = userId ?? null
      const answer = await dispatch(
        postBrevantComment({comment_text: foldBlanks(text), user, answer: answer_id, modified_by: user}),
      )
      if (!answer.done) return answer.answer ? setProblem('Something went wrong. Try again') : fail(answer)
      setText()
      if (isHere()) setPosted(true)
      else showNotice(POSTED)
    })

  return (
    <View>
      {isPosted && <Notice text={POSTED} color={THEME_COLORS.PURPLE_MAIN} />}
      {problem && <Notice text={problem} color={COLORS.COLOR_RED_13} />}
      <View style={styles.row}>
        <Avatar size={32} />
        <View style={styles.field}>
          <TextInput
            value={text}
            onChangeText={typed => setText(typed.trim() && typed)}
            editable={!isBusy}
            onSubmitEditing={canSend ? send : undefined}
            returnKeyType="send"
            placeholder="Add a comment..."
            placeholderTextColor={THEME_COLORS.DARK_4}
            accessibilityLabel="Add a comment..."
            style={styles.input}
          />
          <PressableFade
            onPress={send}
            disabled={!canSend}
            accessibilityLabel="Send the comment"
            accessibilityState={{busy: isBusy}}
            style={styles.send}
          >
            {isBusy ? (
              <ActivityIndicator size="small" color={THEME_COLORS.PURPLE_MAIN} />
            ) : (
              <SendIcon color={canSend ? THEME_COLORS.PURPLE_MAIN : THEME_COLORS.PURPLE_3} />
            )}
          </PressableFade>
        </View>
      </View>
    </View>
  )
}

const Notice = ({text, color}: {text: string; color: string}) => (
  <CustomText role="alert" color={color} style={styles.notice}>
    {text}
  </CustomText>
)

const styles = StyleSheet.create({
  notice: {marginBottom: 8, textAlign: 'center'},
  row: {flexDirection: 'row', alignItems: 'center', gap: 10},
  field: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 22,
    borderColor: THEME_COLORS.PURPLE_2,
  },
  input: {
    flex: 1,
    minHeight: 42,
    paddingLeft: 16,
    paddingVertical: 8,
    fontSize: 14,
    fontFamily: FONTS.POPPINS_REGULAR,
    color: THEME_COLORS.DARK_MAIN,
  },
  send: {width: 44, height: 42, alignItems: 'center', justifyContent: 'center'},
})
