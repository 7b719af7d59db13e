import {useFocusEffect, useNavigation} from '@react-navigation/native'
import {type Ref, useCallback, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {countUnread, onInboxChange} from '#/platform/inbox'
import {useAskQuestion} from '#/shared/questions/useAskQuestion'
import {AskQuestionSVG} from '#/ui/AskQuestionSVG'
import {BellIconWithBadge, SearchIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

interface HeaderActionsProps {
  /** Tells the search and the question form where the student came from. */
  page_source: string
  hasSearch?: boolean
  /** The colour of the icons. */
  tint?: string
  /** For the tour, which points at "Ask". */
  askRef?: Ref<View>
  /** Called at each press on "Ask", even if the student has reached the weekly limit. */
  onAsk?: () => void
}

/** The buttons at the end of a header: search, notifications and "Ask". */
export function HeaderActions({
  page_source,
  hasSearch = true,
  tint = COLORS.BLACK_COLOR,
  askRef,
  onAsk,
}: HeaderActionsProps) {
  const navigation = useNavigation()
  const ask = useAskQuestion({page_source, page_source_type: page_source})
  const [hasUnread, setUnread] = useState(false)

  useFocusEffect(
    useCallback(() => {
      let isFocused = true
      const count = async () => {
        const unread = await countUnread()
        if (isFocused) setUnread(unread > 0)
      }
      void count()
      const stop = onInboxChange(count)
      return () => {
        isFocused = false
        stop()
        setUnread(false)
      }
    }, []),
  )

  return (
    <View style={styles.actions}>
      {hasSearch && (
        <PressableFade
          onPress={() =>
            navToScreen(navigation, APP_SCREENS.SEARCH_SCREEN, NAV_ACTION.NAVIGATE, {page_source})
          }
          accessibilityLabel="Search"
          hitSlop={12}
        >
          <SearchIcon size={20} color={tint} />
        </PressableFade>
      )}
      <PressableFade
        onPress={() => navToScreen(navigation, APP_SCREENS.APP_INBOX, NAV_ACTION.NAVIGATE)}
        accessibilityLabel={hasUnread ? 'Notifications, some unread' : 'Notifications'}
        hitSlop={12}
        style={styles.bell}
      >
        <BellIconWithBadge tint={tint} unread={hasUnread} />
      </PressableFade>
      <PressableFade
        ref={askRef}
        onPress={() => {
          onAsk?.()
          ask()
        }}
        accessibilityLabel="Ask a question"
        hitSlop={8}
        style={styles.ask}
      >
        <AskQuestionSVG />
        <CustomText fontSize={10} fontFamily={FONTS.POPPINS_MEDIUM}>
          Ask
        </CustomText>
      </PressableFade>
    </View>
  )
}

const INSET = actuatedNormalizeHorizontal(16)

const styles = StyleSheet.create({
  actions: {minWidth: 136, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end'},
  bell: {marginHorizontal: INSET},
  ask: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 30,
    paddingHorizontal: 8,
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
})
