import type {ReactNode} from 'react'
import {KeyboardAvoidingView, ScrollView, StyleSheet, View} from 'react-native'
import {isAndroid} from '#/core/flags'
import {AppBase} from '#/ui/AppBase'
import {BackNavBar} from '#/ui/BackNavBar'
import {FullScreenLoading} from '#/ui/FullScreenLoading'
import {useInsets} from '#/ui/insets'
import {THEME_COLORS} from '#/ui/theme'

interface Props {
  onBack?: () => void
  /** Stays at the foot of the page, above the keyboard. */
  footer?: ReactNode
  /** Nothing on the page can be touched for now. */
  isBusy?: boolean
  children: ReactNode
}

/** A page of signing in or up: a white panel on purple. A press beside its fields closes the keyboard. */
export function AuthPage({onBack, footer, isBusy, children}: Props) {
  const insets = useInsets()

  return (
    <AppBase showTopStatusBar statusBgColor={THEME_COLORS.PURPLE_6} barStyle="light-content">
      <KeyboardAvoidingView behavior={isAndroid ? 'height' : 'padding'} style={styles.page}>
        <View style={styles.panel}>
          <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
            {onBack && <BackNavBar onBackPressed={onBack} />}
            {children}
          </ScrollView>
          {/* Android's frame keeps clear of the system's bar by itself. */}
          {footer && (
            <View style={[styles.footer, !isAndroid && {paddingBottom: 16 + insets.bottom}]}>{footer}</View>
          )}
          {isBusy && <FullScreenLoading />}
        </View>
      </KeyboardAvoidingView>
    </AppBase>
  )
}

const styles = StyleSheet.create({
  page: {flex: 1, paddingTop: 16, backgroundColor: THEME_COLORS.PURPLE_6},
  panel: {
    flex: 1,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  content: {flexGrow: 1, padding: 24},
  footer: {paddingHorizontal: 24, paddingTop: 8, paddingBottom: 16},
})
