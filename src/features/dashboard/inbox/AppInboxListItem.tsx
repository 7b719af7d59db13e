/*
 * Draws one notification from the first entry of its content, and reports presses without acting
 * on them. Content, title, picture and links may each be missing, and the row then leaves that
 * part out. The row and the optional button below it use the same `onOpen`, each with its own link
 * for the current platform.
 */
import {StyleSheet, View} from 'react-native'
import {PLATFORM} from '#/core/flags'
import {listOf} from '#/core/records'
import {timeAgo} from '#/core/text'
import type {InboxMessage} from '#/platform/types'
import {ChevronRightIcon} from '#/ui/icons'
import {LogoMark} from '#/ui/Logo'
import {Picture} from '#/ui/Picture'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

/**
 * How long a press must last, in milliseconds, before it counts as a hold and not as a tap.
 */
const HOLD_MS = 800

interface AppInboxListItemProps {
  item: InboxMessage
  /** Called with the message's link, if it has one. */
  onOpen: (link: string | undefined) => void
  onHold: () => void
}

export function AppInboxListItem({item, onOpen, onHold}: AppInboxListItemProps) {
  const {isRead, date, msg} = item
  // The empty object lets a message without content render as a bare row instead of throwing.
  const {title, message, icon, media, action} = listOf(msg?.content)[0] ?? {}
  // Undefined if there is no link for this platform. The row then has no arrow, but a press still
  // calls `onOpen`, so the message can be marked as read.
  const link = action?.url?.[PLATFORM]?.text
  const button = listOf(action?.links)[0]
  // The button needs both a text and this link, so one meant for the other platform isn't shown.
  const buttonLink = button?.url?.[PLATFORM]?.text

  // `date` is in seconds and `timeAgo` gets milliseconds: 1700000000 becomes 1700000000000. The
  // button stands outside the row's pressable, so holding it doesn't call `onHold`.
  return (
    <View style={styles.message}>
      <PressableFade
        activeOpacity={0.8}
        onPress={() => onOpen(link)}
        onLongPress={onHold}
        delayLongPress={HOLD_MS}
        style={styles.line}
      >
        <View style={styles.start}>
          <View style={styles.place}>
            {!isRead && <View accessible accessibilityLabel="Unread" style={styles.dot} />}
          </View>
          <Picture uri={icon?.url} style={styles.icon} fallback={<LogoMark height={48} />} />
        </View>
        <View style={styles.texts}>
          <CustomText fontFamily={FONTS.POPPINS_SEMI_BOLD} lineHeight={20}>
            {title?.text}
          </CustomText>
          <Picture uri={media?.url} isWhole isAtStart style={styles.media} />
          <CustomText lineHeight={22} color={THEME_COLORS.DARK_4}>
            {message?.text}
          </CustomText>
          {!!date && (
            <CustomText fontFamily={FONTS.POPPINS_SEMI_BOLD} lineHeight={22} color={THEME_COLORS.DARK_4}>
              {timeAgo(Number(date) * 1000)}
            </CustomText>
          )}
        </View>
        <View style={styles.end}>{!!link && <ChevronRightIcon size={20} color={THEME_COLORS.DARK_4} />}</View>
      </PressableFade>
      {!!button?.text && !!buttonLink && (
        <PressableFade
          activeOpacity={0.7}
          onPress={() => onOpen(buttonLink)}
          hitSlop={8}
          style={styles.button}
        >
          <CustomText color="rgba(12, 96, 230, 1)" fontFamily={FONTS.POPPINS_MEDIUM}>
            {button.text}
          </CustomText>
        </PressableFade>
      )}
    </View>
  )
}

const PADDING = 10
/** The left edge of the texts, the picture and the link. */
const START = 72

/**
 * `place` keeps its height of 8 without the dot, so the icon doesn't move once a message is read.
 * The button's left margin is 10 + 72 = 82, the row's padding plus the first column, which puts it
 * under the texts.
 */
const styles = StyleSheet.create({
  message: {backgroundColor: COLORS.WHITE_COLOR},
  line: {flexDirection: 'row', padding: PADDING},
  start: {width: START, alignItems: 'center'},
  place: {alignSelf: 'flex-start', height: 8},
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: COLORS.COLOR_RED_40},
  icon: {width: 48, height: 48, borderRadius: 24},
  texts: {flex: 1},
  media: {width: '100%', height: 150, marginTop: 10, marginBottom: 10},
  end: {width: 36, alignItems: 'flex-end', justifyContent: 'center'},
  button: {marginLeft: PADDING + START, marginRight: PADDING, paddingBottom: 10},
})
