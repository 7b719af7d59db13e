import type {ReactNode} from 'react'
import {StyleSheet} from 'react-native'
import {BackNavBar} from '#/ui/BackNavBar'
import {FormFrame} from '#/ui/form/FormFrame'
import {THEME_COLORS} from '#/ui/theme'

interface Props {
  onBack?: () => void
  footer?: ReactNode
  isBusy?: boolean
  children: ReactNode
}

/** The layout of the pages for sign-in and sign-up: a white panel on purple. */
export const AuthPage = ({onBack, children, ...frame}: Props) => (
  <FormFrame {...frame} statusBgColor={THEME_COLORS.PURPLE_6} barStyle="light-content" style={styles.panel}>
    {onBack && <BackNavBar onBackPressed={onBack} />}
    {children}
  </FormFrame>
)

const styles = StyleSheet.create({
  panel: {marginTop: 16, borderTopLeftRadius: 16, borderTopRightRadius: 16},
})
