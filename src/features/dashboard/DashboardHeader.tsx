import {useFocusEffect, useNavigation} from '@react-navigation/native'
import {type Ref, useCallback, useState} from 'react'
import {type LayoutChangeEvent, StyleSheet, View} from 'react-native'
import {pushEvent} from '#/core/analytics'
import {useAskQuestion} from '#/features/qna/useAskQuestion'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {countUnread} from '#/platform/inbox'
import {AskQuestionSVG} from '#/ui/AskQuestionSVG'
import {BellIconWithBadge, SearchIcon} from '#/ui/icons'
import {Logo} from '#/ui/Logo'
import {PressableFade} from '#/ui/PressableFade'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

interface DashboardHeaderProps {
  /** The tab that it stands over, as the search and the questions know it. */
  page_source: 'discover' | 'products' | 'profile_drawer' | 'calendar'
  /** For a tour that points at the way to ask. */
  askRef?: Ref<View>
  onAskLayout?: (event: LayoutChangeEvent) => void
}

/** The bar over the tabs of the signed-in app: the logo, and the ways to search, to messages and to a question. */
export function DashboardHeader({page_source, askRef, onAskLayout}: DashboardHeaderProps) {
  const navigation = useNavigation()
  const ask = useAskQuestion({page_source, page_source_type: page_source})
  const [hasUnread, setUnread] = useState(false)

  useFocusEffect(
    useCallback(() => {
      let isInFront = true
      countUnread().then(count => {
        if (isInFront && count) setUnread(true)
      })
      return () => {
        isInFront = false
        setUnread(false)
      }
    }, []),
  )

  return (
    <View style={styles.bar}>
      <Logo height={28} />
      <View style={styles.actions}>
        {/* Discover has a search bar of its own. */}
        {page_source !== 'discover' && (
          <PressableFade
            onPress={() =>
              navToScreen(navigation, APP_SCREENS.SEARCH_SCREEN, NAV_ACTION.NAVIGATE, {page_source})
            }
            accessibilityLabel="Search"
            hitSlop={12}
          >
            <SearchIcon size={20} />
          </PressableFade>
        )}
        <PressableFade
          onPress={() => navToScreen(navigation, APP_SCREENS.APP_INBOX, NAV_ACTION.NAVIGATE)}
          accessibilityLabel={hasUnread ? 'Notifications, some unread' : 'Notifications'}
          hitSlop={12}
          style={styles.bell}
        >
          <BellIconWithBadge tint={COLORS.BLACK_COLOR} unread={hasUnread} />
        </PressableFade>
        <PressableFade
          ref={askRef}
          onLayout={onAskLayout}
          onPress={() => {
            pushEvent(EXAM_LISTING_EVENT, {testEventProperty: 'testing'})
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
    </View>
  )
}

/** The reports count presses on "Ask" under this name. */
const EXAM_LISTING_EVENT = 'Exam_Listing_Ios'

const INSET = actuatedNormalizeHorizontal(16)

const styles = StyleSheet.create({
  bar: {
    height: 45,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: INSET,
  },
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
