import {ActivityIndicator, StyleSheet} from 'react-native'
import {RefreshIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import type {GoogleSync} from './useGoogleSync'

/** Starts the sync with Google Calendar. Hidden once the calendar is synced. */
export function SyncControl({isSynced, isSyncing, start}: GoogleSync) {
  if (isSyncing)
    return <ActivityIndicator size="small" color={THEME_COLORS.PURPLE_MAIN} accessibilityLabel="Syncing" />
  if (isSynced !== false) return null
  return (
    <PressableFade onPress={start} hitSlop={8} style={styles.button}>
      <RefreshIcon size={16} color={THEME_COLORS.WHITE_COLOR} />
      <CustomText color={THEME_COLORS.WHITE_COLOR} fontFamily={FONTS.POPPINS_MEDIUM}>
        Sync now
      </CustomText>
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 7,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PURPLE_MAIN,
  },
})
