/*
 * Draws a menu row with an icon, a label and an arrow, and opens a screen or runs a handler when
 * pressed. A row takes its destination as a `Target`, which `pageAt` builds for web pages. The
 * presence of `note` selects between two looks: a plain row in a list or a highlighted card.
 */
import {useNavigation} from '@react-navigation/native'
import type {ComponentType} from 'react'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import type {ParamsOf} from '#/navigation/routes'
import {APP_SCREENS, NAV_ACTION, type RouteName} from '#/navigation/routes'
import {ChevronRightIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

/**
 * The mapped type makes a pair for each route, and the index at its end turns them into a union. A
 * route's name is thus tied to its own parameters, and a pair that mixes two routes doesn't
 * compile.
 */
type Target = {[Name in RouteName]: [Name, ParamsOf<Name>?]}[RouteName]

/** Returns the target for a web page that opens in the app. */
export const pageAt = (url: string): Target => [
  APP_SCREENS.COMMON_WEBVIEW_STACK,
  {screen: APP_SCREENS.COMMON_WEBVIEW, params: {url}},
]

export interface MenuRowProps {
  /**
   * The component itself and not an element, since the row chooses size and colour: 24 on a card,
   * 18 inside the circle of a plain row.
   */
  icon: ComponentType<{size?: number; color?: string}>
  label: string
  /** A second line. Also highlights the row, on a card of its own. */
  note?: string
  /** The screen that a press opens, if there is no `onPress`. */
  to?: Target
  /**
   * Takes precedence over `to`. With neither of them, a press does nothing.
   */
  onPress?: () => void
  /**
   * Blocks presses, fades the row and reports the state to screen readers.
   */
  disabled?: boolean
}

/** A row of the menus in the profile and the settings. */
export function MenuRow({icon: Icon, label, note, to, onPress, disabled = false}: MenuRowProps) {
  const navigation = useNavigation()
  return (
    <PressableFade
      onPress={onPress ?? (() => to && navToScreen(navigation, to[0], NAV_ACTION.NAVIGATE, to[1]))}
      disabled={disabled}
      aria-disabled={disabled}
      style={[styles.row, note ? styles.card : styles.listed, disabled && styles.disabled]}
    >
      {note ? (
        <Icon size={24} color={THEME_COLORS.PRIMARY} />
      ) : (
        <View style={styles.icon}>
          <Icon size={18} color={THEME_COLORS.PURPLE_MAIN} />
        </View>
      )}
      <View style={styles.texts}>
        <CustomText style={[styles.label, note && styles.highlighted]}>{label}</CustomText>
        {note && <CustomText>{note}</CustomText>}
      </View>
      <ChevronRightIcon size={18} color={THEME_COLORS.DARK_4} />
    </PressableFade>
  )
}

/**
 * `listed` and `card` exclude each other: only listed rows have a dividing line, and only cards
 * have a background. The icon's circle needs a radius of half its size, 16 of 32.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
  },
  listed: {paddingVertical: 12, borderBottomWidth: 1, borderBottomColor: THEME_COLORS.PURPLE_10},
  card: {padding: 16, borderRadius: 12, backgroundColor: THEME_COLORS.WHITE_COLOR},
  disabled: {opacity: 0.4},
  icon: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  texts: {flex: 1},
  label: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
  highlighted: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
})
