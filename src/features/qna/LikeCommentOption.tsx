import {useNavigation} from '@react-navigation/native'
import {type ReactNode, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {listOf} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {QnaAnswer} from '#/services/MyQna'
import {ArrowRightIcon, SpeechBubbleIcon, ThumbsUpIcon} from '#/ui/icons'
import {PressableFade, type PressableFadeProps} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {AnswerOptions, type ShownQuestion} from './AnswerOptions'
import {Comment} from './Comment'
import {CommentInput} from './CommentInput'
import {useLike} from './useLike'

interface LikeCommentOptionProps extends ShownQuestion {
  data: QnaAnswer
  /** Unfolds the first comment in place. Otherwise the button opens the page with all comments. */
  showCommentSection: boolean
  userId?: number
}

/** The actions below an answer: like, comment, share and report. */
export function LikeCommentOption({data, showCommentSection, userId, ...question}: LikeCommentOptionProps) {
  const navigation = useNavigation()
  const [isOpen, setOpen] = useState(false)
  const commentCount = Number(data.comment_count) || 0
  const [firstComment] = listOf(data.comment)

  const openComments = () =>
    navToScreen(navigation, APP_SCREENS.MY_QNA_COMMENT, NAV_ACTION.NAVIGATE, {data, userId})

  return (
    <View style={styles.actions}>
      <View style={styles.row}>
        <LikeButton answer={data} userId={userId} />
        <Action
          label={`${commentCount} Comment`}
          icon={<SpeechBubbleIcon size={16} />}
          accessibilityState={{expanded: isOpen}}
          onPress={() => (commentCount > 0 && !showCommentSection ? openComments() : setOpen(!isOpen))}
        />
        <AnswerOptions answerId={data.answer_id} {...question} />
      </View>
      {isOpen && (
        <View style={styles.section}>
          <CommentInput data={data} userId={userId} />
          {showCommentSection && commentCount > 0 && firstComment && (
            <View style={styles.section}>
              <Comment comment={firstComment} />
            </View>
          )}
          {showCommentSection && commentCount > 1 && (
            <PressableFade onPress={openComments} style={styles.all}>
              <CustomText style={styles.label}>View all comments</CustomText>
              <ArrowRightIcon size={14} />
            </PressableFade>
          )}
        </View>
      )}
    </View>
  )
}

function LikeButton({answer, userId}: {answer: QnaAnswer; userId?: number}) {
  const {isLiked, count, toggle} = useLike(answer, userId)
  return (
    <Action
      label={`${count} Like`}
      icon={
        <ThumbsUpIcon
          size={16}
          fill={isLiked ? THEME_COLORS.PURPLE_3 : 'none'}
          color={isLiked ? THEME_COLORS.PURPLE_MAIN : THEME_COLORS.DARK_MAIN}
        />
      }
      isHighlighted={isLiked}
      accessibilityState={{selected: isLiked}}
      onPress={toggle}
    />
  )
}

interface ActionProps extends PressableFadeProps {
  label: string
  icon: ReactNode
  isHighlighted?: boolean
}

const Action = ({label, icon, isHighlighted = false, ...button}: ActionProps) => (
  <PressableFade
    {...button}
    hitSlop={{top: 6, bottom: 6}}
    style={[styles.action, isHighlighted && styles.highlighted]}
  >
    {icon}
    <CustomText numberOfLines={1} style={[styles.label, isHighlighted && styles.highlightedLabel]}>
      {label}
    </CustomText>
  </PressableFade>
)

const styles = StyleSheet.create({
  actions: {gap: 12},
  row: {flexDirection: 'row', alignItems: 'center', gap: 6},
  action: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 34,
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 17,
    borderColor: THEME_COLORS.DARK_2,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  highlighted: {borderColor: THEME_COLORS.PURPLE_MAIN, backgroundColor: THEME_COLORS.PURPLE_1},
  label: {flexShrink: 1, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
  highlightedLabel: {color: THEME_COLORS.PURPLE_MAIN},
  section: {gap: 12, paddingTop: 12, borderTopWidth: 1, borderColor: THEME_COLORS.LAVENDER_MIST},
  all: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: 36,
    borderRadius: 18,
    backgroundColor: THEME_COLORS.DARK_1,
  },
})
