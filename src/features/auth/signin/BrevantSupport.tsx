import {StyleSheet, View} from 'react-native'
import {DeepLinkHandler} from '#/navigation/DeepLinkHandler'
import type {Navigation} from '#/navigation/routes'
import {RoundCrossIconGray} from '#/ui/icons'
import {Logo} from '#/ui/Logo'
import {PressableFade} from '#/ui/PressableFade'
import {Sheet} from '#/ui/Sheet'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {ContactSupportBGsvg} from './artwork'
import type {Refusal} from './failures'

interface Props {
  /** The sheet shows while this is set. */
  refusal?: Refusal
  /** The remaining waiting time, shown instead of the reason. It changes every second. */
  countdown?: string
  navigation: Navigation
  onClose: () => void
}

/** A sheet with the reason why the server refuses a sign-in, and a link to support. */
export function BrevantSupport({refusal, countdown, navigation, onClose}: Props) {
  const url = refusal?.contact_support_url
  const close = () => {
    DeepLinkHandler.cancelOpening()
    onClose()
  }
  return (
    <Sheet
      visible={!!refusal}
      onClose={close}
      label="Support"
      closeOnBackdrop={false}
      backdropOpacity={0.2}
      style={styles.sheet}
    >
      <View style={styles.card}>
        <View style={styles.drawing}>
          <ContactSupportBGsvg />
        </View>
        <PressableFade onPress={close} style={styles.close} accessibilityLabel="Close" hitSlop={12}>
          <RoundCrossIconGray />
        </PressableFade>
        <Logo />
        {/* As an alert, screen readers would announce the countdown every second. */}
        <CustomText role={countdown ? undefined : 'alert'} style={styles.message}>
          {countdown ?? refusal?.message ?? 'Sorry, you can’t sign in right now.'}
        </CustomText>
        <PressableFade
          onPress={() => (url ? DeepLinkHandler.HandleInitialUrl(url, navigation) : close())}
          style={styles.action}
        >
          <CustomText style={styles.actionLabel}>{url ? 'Contact support' : 'OK'}</CustomText>
        </PressableFade>
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  sheet: {borderTopLeftRadius: 12, borderTopRightRadius: 12},
  card: {alignItems: 'center', paddingTop: 32, paddingBottom: 32, paddingHorizontal: 24},
  drawing: {position: 'absolute', left: 0, top: 0},
  close: {position: 'absolute', right: 16, top: 0},
  message: {
    marginTop: 32,
    fontSize: 16,
    lineHeight: 24,
    color: THEME_COLORS.DARK_5,
    textAlign: 'center',
  },
  action: {
    marginTop: 32,
    paddingVertical: 12,
    paddingHorizontal: 24,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: THEME_COLORS.PURPLE_2,
  },
  actionLabel: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.PURPLE_6},
})
