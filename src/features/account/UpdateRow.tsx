/*
 * Checks for a newer app version each time the screen holding it gains focus, and renders nothing
 * until one turns up. From then on it shows a pressable row that hands over to `openStore`.
 */
import {useFocusEffect} from '@react-navigation/native'
import {useCallback, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {fetchLatestVersion} from '#/core/helpers'
import {ChevronRightIcon, UpdateIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {openStore} from './openStore'

/** Shows once there is a newer version of the app. */
export function UpdateRow() {
  // Goes from false to true and never back, so once found, the row stays for as long as this
  // component is mounted.
  const [isOld, setOld] = useState(false)

  // `useFocusEffect` needs a stable callback. Without `useCallback`, the state change below would
  // make a new function, and the check would run again while still in focus.
  useFocusEffect(
    useCallback(() => {
      fetchLatestVersion().then(latest => {
        if (latest) setOld(true)
      })
    }, []),
  )

  if (!isOld) return null
  return (
    <PressableFade onPress={openStore} style={styles.row}>
      <UpdateIcon size={24} color={THEME_COLORS.PRIMARY} />
      <View style={styles.texts}>
        <CustomText style={styles.title}>App update available!</CustomText>
        <CustomText>Update now</CustomText>
      </View>
      <ChevronRightIcon size={18} color={THEME_COLORS.DARK_4} />
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  texts: {flex: 1},
  title: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
})
