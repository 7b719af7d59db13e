/*
 * Shows two notices over the app, one for an expired session and one for a lost connection. It
 * keeps no state: the caller passes both flags, and each sheet appears or goes as its flag
 * changes. The two flags can be true together, and then expiry wins, so that at most one sheet is
 * visible.
 */
import {StyleSheet, View} from 'react-native'
import {useInsets} from '#/ui/insets'
import {Sheet} from '#/ui/Sheet'
import {actuatedNormalizeVertical} from '#/ui/scaling'
import {Text} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

/**
 * Both flags are required and independent. With both true, only the expiry sheet shows; if
 * `isExpired` then turns false while `isOffline` is still true, the connection notice takes its
 * place.
 */
export interface GuardSheetsProps {
  isExpired: boolean
  isOffline: boolean
}

/** The user can't close these sheets: the first precedes the sign-in, the other closes when the connection is back. */
export function GuardSheets({isExpired, isOffline}: GuardSheetsProps) {
  // The bottom inset is added to the height of the expiry sheet, so the text keeps its 100 points
  // above the system's gesture area. An inset of 34 makes the sheet 134 high.
  const insets = useInsets()

  return (
    <>
      <Sheet
        locked
        label="Your session has expired."
        visible={isExpired}
        height={100 + insets.bottom}
        backdropOpacity={0}
        style={styles.panel}
      >
        <View style={styles.expired} accessibilityLiveRegion="assertive">
          <Text style={styles.title}>Your session has expired.</Text>
          <Text style={styles.note}>Redirecting you to the login page.</Text>
        </View>
      </Sheet>
      {/* Phones show one modal at a time. */}
      <Sheet
        locked
        label="No internet connection"
        visible={isOffline && !isExpired}
        backdropColor={THEME_COLORS.WHITE_COLOR}
        backdropOpacity={0.3}
        style={styles.clear}
      >
        <View style={styles.pill} accessibilityLiveRegion="polite">
          <Text style={styles.offline}>No internet connection</Text>
        </View>
      </Sheet>
    </>
  )
}

const styles = StyleSheet.create({
  panel: {boxShadow: '0 -4px 20px rgba(47, 45, 78, 0.15)', overflow: 'visible'},
  expired: {flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16},
  title: {
    fontSize: actuatedNormalizeVertical(24),
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.DARK_MAIN,
  },
  note: {
    fontSize: actuatedNormalizeVertical(16),
    fontFamily: FONTS.POPPINS_REGULAR,
    color: THEME_COLORS.DARK_MAIN,
  },
  clear: {backgroundColor: COLORS.TRANSPARENT},
  pill: {
    alignSelf: 'center',
    // Above the tab bar and the buttons at the foot of a form.
    marginBottom: 84,
    paddingHorizontal: 20,
    paddingVertical: 10,
    borderRadius: 24,
    backgroundColor: THEME_COLORS.PURPLE_MAIN,
  },
  offline: {
    fontSize: actuatedNormalizeVertical(14),
    fontFamily: FONTS.POPPINS_REGULAR,
    color: THEME_COLORS.WHITE_COLOR,
  },
})
