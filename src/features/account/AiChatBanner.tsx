/*
 * Shows a banner that asks the server for the chat's page and opens it in the in-app web view. A
 * press runs `open`, which keeps `isOpening` set during the request. That flag disables the banner
 * and swaps the arrow for a spinner. The answer is used only if the screen still has the focus,
 * and then leads either to the page or to a notice.
 */
import {useNavigation} from '@react-navigation/native'
import {LinearGradient} from 'expo-linear-gradient'
import {useState} from 'react'
import {ActivityIndicator, StyleSheet, View} from 'react-native'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {AppApi} from '#/services/AppApi'
import {ChevronRightIcon, SpeechBubbleIcon} from '#/ui/icons'
import {endProblem, showProblem} from '#/ui/notices'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

/**
 * Shared by `showProblem` and `endProblem`, so that both get the same text.
 */
const NOT_OPENED = 'The chat could not be opened. Please try again.'

/** Opens the AI chat, after signing the student in to it. */
export function AiChatBanner() {
  const navigation = useNavigation()
  const [isOpening, setOpening] = useState(false)

  async function open() {
    pushEvent(ClevertapEvents.chatbot_ai_interaction)
    // Disables the banner, so that further presses can't start a second request while this one
    // runs.
    setOpening(true)
    const page = await AppApi.brevantAI()
    // Comes before the early returns below, so that the banner can be pressed again after each
    // outcome.
    setOpening(false)
    // The student may have moved on during the request. Neither the chat nor the notice should
    // then appear over another screen.
    if (!navigation.isFocused()) return
    if (!page) return showProblem(NOT_OPENED)
    endProblem(NOT_OPENED)
    navToScreen(navigation, APP_SCREENS.COMMON_WEBVIEW_STACK, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.COMMON_WEBVIEW,
      params: page,
    })
  }

  return (
    <PressableFade onPress={open} disabled={isOpening} accessibilityState={{busy: isOpening}}>
      <LinearGradient colors={PURPLE} start={LEFT} end={RIGHT} style={styles.banner}>
        <SpeechBubbleIcon size={28} color={THEME_COLORS.WHITE_COLOR} />
        <View style={styles.texts}>
          <CustomText style={styles.title}>Ask the AI counsellor</CustomText>
          <CustomText style={styles.note}>About colleges, exams and careers</CustomText>
        </View>
        {isOpening ? (
          <ActivityIndicator size={18} color={THEME_COLORS.WHITE_COLOR} accessibilityLabel="Opening" />
        ) : (
          <ChevronRightIcon size={18} color={THEME_COLORS.WHITE_COLOR} />
        )}
      </LinearGradient>
    </PressableFade>
  )
}

/**
 * The constants and styles below the component are read when it renders, by which time the whole
 * module has been evaluated.
 */
const PURPLE = [THEME_COLORS.PURPLE_6, THEME_COLORS.PURPLE_7] as const
/**
 * Gradient points are fractions of the banner's size. As both have y = 0, the colours run straight
 * from left to right.
 */
const LEFT = {x: 0, y: 0}
const RIGHT = {x: 1, y: 0}

const styles = StyleSheet.create({
  banner: {flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 12},
  texts: {flex: 1},
  title: {
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.WHITE_COLOR,
  },
  note: {color: THEME_COLORS.WHITE_COLOR},
})
