/*
 * Draws a row of tab buttons from the navigator's state and lays it over the lower edge of its
 * parent. A tap goes out as an event first and changes the tab only if no listener has prevented
 * it. One height constant sizes the buttons and the space for notices, and is exported for whoever
 * lays out the pages beneath, so these stay in step when it changes.
 */
import type {BottomTabBarProps} from '@react-navigation/bottom-tabs'
import {StyleSheet, View} from 'react-native'
import {PLATFORM} from '#/core/flags'
import {useNoticesAbove} from '#/ui/notices'
import {PressableFade} from '#/ui/PressableFade'
import {Text} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import {TabIcon} from './TabIcon'

const isIos = PLATFORM === 'ios'
/** The height that the bar covers of each tab. On Android, pages add the inset for the system's own bar themselves. */
export const TAB_BAR_HEIGHT = isIos ? 76 : 64
/**
 * Taken off the button height again below, so that padding and button add up to the bar's height:
 * 4 + 72 = 76 on iOS, 4 + 60 = 64 elsewhere.
 */
const PADDING_TOP = 4

/** The tab bar of the signed-in app. It covers the lower end of the tabs. */
export function BottomNavigationView({
  state,
  descriptors,
  navigation,
  insets,
}: Pick<BottomTabBarProps, 'state' | 'descriptors' | 'navigation' | 'insets'>) {
  // On iOS the 76 already include the inset, so an inset of 34 leaves 42 to report. Elsewhere the
  // inset is added below the bar's 64 as padding, and the full 64 are reported.
  useNoticesAbove(isIos ? TAB_BAR_HEIGHT - insets.bottom : TAB_BAR_HEIGHT)
  return (
    <View style={[styles.bar, !isIos && {paddingBottom: insets.bottom}]}>
      {state.routes.map(({key, name}, index) => {
        const options = descriptors[key]?.options ?? {}
        const {tabBarLabel, title, tabBarAccessibilityLabel, tabBarButtonTestID} = options
        // The navigator also accepts a function as a label. That can't serve as text or pick an
        // icon, so the title or the route's name takes its place.
        const label = typeof tabBarLabel === 'string' ? tabBarLabel : (title ?? name)
        const focused = index === state.index

        const press = () => {
          // Emitted for the focused tab as well, since listeners may react to a second tap, such
          // as a nested stack that returns to its first page.
          const event = navigation.emit({type: 'tabPress', target: key, canPreventDefault: true})
          if (!focused && !event.defaultPrevented) navigation.navigate(name)
        }

        return (
          <PressableFade
            key={key}
            style={styles.button}
            activeOpacity={0.7}
            accessibilityState={{selected: focused || undefined}}
            accessibilityLabel={tabBarAccessibilityLabel}
            testID={tabBarButtonTestID}
            onPress={press}
            onLongPress={() => navigation.emit({type: 'tabLongPress', target: key})}
          >
            <View style={styles.icon}>
              <TabIcon label={label} focused={focused} />
            </View>
            <Text style={[styles.label, focused && styles.focused]}>{label}</Text>
          </PressableFade>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    paddingTop: PADDING_TOP,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    boxShadow: isIos ? '0 6px 10px rgba(204, 204, 204, 0.9)' : '0 -2px 10px rgba(47, 45, 78, 0.08)',
    elevation: 14,
  },
  button: {flex: 1, height: TAB_BAR_HEIGHT - PADDING_TOP, alignItems: 'center', paddingTop: 10},
  icon: {marginBottom: 4, height: 20},
  label: {fontSize: 12, lineHeight: 18, fontFamily: FONTS.POPPINS_MEDIUM, color: COLORS.COLOR_LIGHT_GREY_19},
  focused: {color: THEME_COLORS.BOTTOM_STICKY_ORANGE},
})
