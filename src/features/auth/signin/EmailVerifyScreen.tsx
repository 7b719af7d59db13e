import {useEffect, useEffectEvent, useState} from 'react'
import {ActivityIndicator, StyleSheet} from 'react-native'
import {useDebounced} from '#/core/useDebounced'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {getEmailDomainsFields} from '#/store/signUpFields'
import {clearBlockUserData} from '#/store/userAuthCommon'
import {TextField} from '#/ui/form/TextField'
import {Heading1} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {THEME_COLORS} from '#/ui/theme'
import {AuthPage} from '../AuthPage'
import {EMAIL_VALIDATE_REGEXT, validateEmailText} from '../fields/patterns'
import {LoginErrorBS} from '../LoginErrorBS'
import {SignUpCta} from '../SignUpCta'
import {BrevantSupport} from './BrevantSupport'
import {checkAccess, useSharedCheck} from './checkAccess'
import {EmailConfirmBS} from './EmailConfirmBS'
import {EmailDomains} from './EmailDomains'
import type {Refusal} from './failures'
import {signIn} from './signIn'
import {useSignIn} from './useSignIn'

/** Takes the e-mail address, if the server has none for a verified number. */
export function EmailVerifyScreen({route, navigation}: ScreenProps<'EmailVerifyScreen'>) {
  const {mobile_number, country_code, current_location} = route.params

  const dispatch = useAppDispatch()
  const isChecking = useAppSelector(state => !!state.userAuthCommonReducer.blockUserLoading)

  const [email, setEmail] = useState('')
  const settledEmail = useDebounced(email, 400)
  const [fieldError, setFieldError] = useState<string>()
  const [checkFailure, setCheckFailure] = useState<string>()
  const [isAllowed, setAllowed] = useState(false)
  const [refusal, setRefusal] = useState<Refusal>()
  const [isConfirming, setConfirming] = useState(false)
  const {run, isBusy, error, failure, setFailure} = useSignIn({
    navigation,
    pages: 1,
    questions: {
      confirmEmail: () => setConfirming(true),
      proveEmail: () =>
        navToScreen(navigation, APP_SCREENS.OTP_MOBILE_EMAIL_SCREEN, NAV_ACTION.NAVIGATE, {
          otpOn: 'email',
          email,
          mobile_number,
          country_code,
        }),
    },
  })

  useEffect(() => {
    dispatch(getEmailDomainsFields({field: 'email_domain'}))
    return () => {
      dispatch(clearBlockUserData())
    }
  }, [dispatch])

  const change = (address: string) => {
    setEmail(address)
    // Its retry sends the old address.
    setFailure(undefined)
  }

  const check = useSharedCheck(async address => {
    const isTyped = address.length > 3
    const isAddress = EMAIL_VALIDATE_REGEXT.test(address)
    setCheckFailure(undefined)
    setFieldError(isTyped && !isAddress ? 'Invalid email' : undefined)
    if (!isTyped || !isAddress) {
      setAllowed(false)
      dispatch(clearBlockUserData())
      return false
    }
    const access = await dispatch(checkAccess({email: address, check_otp: 1}))
    if (!access) return false
    setAllowed(access.isAllowed)
    setFieldError(access.error)
    setRefusal(access.refusal)
    setCheckFailure(access.failure)
    return access.isAllowed
  })
  const checkSettled = useEffectEvent(check)
  useEffect(() => {
    checkSettled(settledEmail)
  }, [settledEmail])

  const canSubmit = isAllowed && !isBusy
  const submit = (isConfirmed = false) =>
    run(
      signIn(
        'emailAddress',
        {
          mobile_otp_verify: true,
          cta_clicked: 'login',
          mobile_number: Number(mobile_number),
          email,
          current_location,
          ...(isConfirmed && {email_confirm: true}),
        },
        {...route.params, email},
      ),
    )
  const submitTyped = async () => {
    if ((await check(email)) && !isBusy && navigation.isFocused()) submit()
  }

  return (
    <AuthPage
      onBack={() => navigation.goBack()}
      footer={<SignUpCta label="Continue" isActive={canSubmit} onClick={() => submit()} />}
    >
      <Heading1 text="Enter email" style={styles.heading} />
      <TextField
        style={styles.field}
        label="Enter your email id"
        placeholder="Enter your email"
        keyboardType="email-address"
        autoComplete="email"
        autoCapitalize="none"
        autoCorrect={false}
        value={email}
        onChangeText={text => {
          const address = text && validateEmailText(text)
          if (address !== undefined) change(address)
        }}
        onSubmitEditing={submitTyped}
        error={fieldError}
        editable={!isBusy}
      />
      {(isBusy || isChecking) && (
        <ActivityIndicator accessibilityLabel="Checking" color={THEME_COLORS.PRIMARY} />
      )}
      {checkFailure && <TryAgain message={checkFailure} onPress={() => check(email)} />}
      {failure && <TryAgain message={failure.message} onPress={failure.retry} />}
      {!isAllowed && !isBusy && <EmailDomains emailEntered={email} onEmailSelect={change} />}

      <EmailConfirmBS
        open={isConfirming}
        email={email}
        onOptionSelect={isYes => {
          setConfirming(false)
          if (isYes) submit(true)
        }}
      />
      <BrevantSupport refusal={refusal} navigation={navigation} onClose={() => setRefusal(undefined)} />
      <LoginErrorBS
        error={error}
        onClick={() =>
          navToScreen(navigation, APP_SCREENS.MOBILE_INPUT_SCREEN, NAV_ACTION.RESET, {mobile_number})
        }
      />
    </AuthPage>
  )
}

const styles = StyleSheet.create({
  heading: {marginTop: 22},
  field: {marginTop: 22, marginBottom: 0},
})
