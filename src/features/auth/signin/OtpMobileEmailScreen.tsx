import {useEffect, useEffectEvent, useState} from 'react'
import {ActivityIndicator, Keyboard, StyleSheet, View} from 'react-native'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {PLATFORM} from '#/core/flags'
import {useCountdown} from '#/core/useCountdown'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {listenForSmsCode} from '#/platform/smsCode'
import type {LoginForm} from '#/services/AppApi'
import {useAppDispatch} from '#/store/hooks'
import {callValidateOtp, callVerifyOtp, clearOtpData, clearUserOtpVerifyData} from '#/store/otp'
import {FieldError} from '#/ui/form/FieldError'
import {PressableFade} from '#/ui/PressableFade'
import {actuatedNormalizeVertical} from '#/ui/scaling'
import {CustomText, Heading1, Heading3} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {AuthPage} from '../AuthPage'
import {maskEmail, maskMobile} from '../fields/patterns'
import {LoginErrorBS} from '../LoginErrorBS'
import {BrevantSupport} from './BrevantSupport'
import {type Refusal, reasonOf, refusalOf} from './failures'
import {OtpInputField} from './OtpInputField'
import {OtpInputIOS} from './OtpInputIOS'
import {isWholeCode} from './otpCells'
import {signIn} from './signIn'
import {useSignIn} from './useSignIn'

const RESEND_AFTER = 30
/** Whether the refusal names a number of seconds to wait before the next code. */
const mustWait = (refusal?: Refusal) => Number(refusal?.available_in) > 0
const OtpInput = PLATFORM === 'ios' ? OtpInputIOS : OtpInputField

/** Sends a code to a mobile number or an e-mail address, and verifies it as soon as all digits are entered. */
export function OtpMobileEmailScreen({route, navigation}: ScreenProps<'OtpMobileEmailScreen'>) {
  const {otpOn, pageSource, mobile_number, country_code, email, current_location} = route.params
  const isMobile = otpOn === 'mobile'

  const dispatch = useAppDispatch()

  const [code, setCode] = useState('')
  const [isWrong, setWrong] = useState(false)
  const [isVerifying, setVerifying] = useState(false)
  const [sending, setSending] = useState<'is sending' | 'has sent' | 'could not send'>('is sending')
  const [refusal, setRefusal] = useState<Refusal>()
  const [seconds, setSeconds] = useCountdown(RESEND_AFTER)
  const {failure, setFailure, ...signingIn} = useSignIn({
    navigation,
    // After an e-mail's code, also closes the pages for the address and the number below this one.
    pages: isMobile ? 1 : 3,
    questions: {
      wrongCode: () => setWrong(true),
      askEmail: () =>
        navToScreen(navigation, APP_SCREENS.EMAIL_VERIFY_SCREEN, NAV_ACTION.REPLACE, {
          mobile_number,
          country_code,
          current_location,
        }),
    },
    onSignedIn: () =>
      pushEvent(ClevertapEvents.sign_in, {phone_number: mobile_number, ...(email && {email})}),
  })

  const sendCode = async () => {
    setFailure(undefined)
    setRefusal(undefined)
    setSending('is sending')
    setSeconds(RESEND_AFTER)
    const sent = await dispatch(
      callValidateOtp(
        isMobile
          ? {otp_action: 'send', otp_on: 'mobile', mobile_number, isd_code: country_code}
          : {otp_action: 'send', otp_on: 'email', email},
      ),
    )
    if (sent.done) return setSending('has sent')
    if (sent.dropped) return
    setSending('could not send')
    const refused = refusalOf(sent)
    if (!refused) return setFailure({message: reasonOf(sent), retry: sendCode})
    Keyboard.dismiss()
    setRefusal(refused)
    if (mustWait(refused)) setSeconds(Math.ceil(Number(refused.available_in)))
  }

  const enter = (entered: string) => {
    if (entered === code) return
    setCode(entered)
    setWrong(false)
    setFailure(undefined)
    if (isWholeCode(entered)) verify(entered)
  }

  function verify(otp: string) {
    const form: LoginForm = {
      cta_clicked: 'login',
      mobile_number,
      otp: Number(otp),
      otp_on: otpOn,
      email,
      current_location,
    }
    if (pageSource === 'EmailVerifyOtp') verifyForProfile(form)
    else signingIn.run(signIn(isMobile ? 'mobileCode' : 'emailCode', form, route.params))
  }

  const verifyForProfile = async (form: LoginForm) => {
    setFailure(undefined)
    setVerifying(true)
    const answer = await dispatch(callVerifyOtp(form))
    if (!answer.done && answer.dropped) return
    setVerifying(false)
    if (answer.done && answer.data.data?.otp_response === true) {
      if (navigation.isFocused()) navigation.goBack()
    } else if (answer.done || (answer.answer && answer.answer.status < 500)) setWrong(true)
    else setFailure({message: reasonOf(answer), retry: () => verifyForProfile(form)})
  }

  const open = useEffectEvent(sendCode)
  const readMessage = useEffectEvent((text: string) => {
    const [found] = text.match(/[0-9]{4}/) ?? []
    if (found) enter(found)
  })
  useEffect(() => {
    open()
    const stopListening = listenForSmsCode(text => readMessage(text))
    return () => {
      stopListening()
      dispatch(clearOtpData())
      dispatch(clearUserOtpVerifyData())
    }
  }, [dispatch])

  const isBusy = signingIn.isBusy || isVerifying
  const isWaiting = mustWait(refusal)
  const goBack = () => navigation.goBack()
  useBackButton(goBack)

  return (
    <AuthPage onBack={goBack}>
      <Heading1 text={isMobile ? 'Verify Mobile Number' : 'Verify Email'} style={styles.heading} />
      <Heading3
        text={`Quillora ${sending} a 4 digit OTP on your ${
          isMobile ? `mobile number ${maskMobile(mobile_number ?? '')}` : `email ${maskEmail(email ?? '')}`
        }`}
        style={styles.sentence}
      />
      <View style={styles.code}>
        <OtpInput value={code} onOtpChange={enter} disabled={isBusy} />
      </View>
      <FieldError message={isWrong ? 'Entered OTP is incorrect or expired' : undefined} />

      {isBusy ? (
        <ActivityIndicator
          color={THEME_COLORS.PRIMARY}
          style={styles.resend}
          accessibilityLabel="Verifying"
        />
      ) : (
        <>
          {failure && <TryAgain message={failure.message} onPress={failure.retry} style={styles.resend} />}
          <Resend seconds={seconds} onPress={sendCode} />
        </>
      )}

      <BrevantSupport
        refusal={isWaiting && seconds === 0 ? undefined : refusal}
        countdown={isWaiting ? `Please try again to resend OTP after\n00:${seconds} seconds` : undefined}
        navigation={navigation}
        onClose={() => setRefusal(undefined)}
      />
      <LoginErrorBS
        error={signingIn.error}
        onClick={() =>
          navToScreen(navigation, APP_SCREENS.MOBILE_INPUT_SCREEN, NAV_ACTION.RESET, {mobile_number})
        }
      />
    </AuthPage>
  )
}

const Resend = ({seconds, onPress}: {seconds: number; onPress: () => void}) => (
  <View style={[styles.resend, styles.resendRow]}>
    <CustomText style={styles.question}>Didn’t receive the OTP?</CustomText>
    {seconds > 0 ? (
      <CustomText style={[styles.question, styles.medium]}>{` Retry in 00:${seconds}`}</CustomText>
    ) : (
      <PressableFade onPress={onPress} hitSlop={12} style={styles.retry}>
        <CustomText style={[styles.question, styles.medium, styles.retryLabel]}>Retry</CustomText>
      </PressableFade>
    )}
  </View>
)

const styles = StyleSheet.create({
  heading: {marginTop: 22},
  sentence: {marginTop: 12},
  code: {marginTop: actuatedNormalizeVertical(35)},
  resend: {marginTop: 32},
  resendRow: {flexDirection: 'row', justifyContent: 'center'},
  question: {fontSize: 14, lineHeight: 20, color: THEME_COLORS.DARK_5},
  medium: {fontFamily: FONTS.POPPINS_MEDIUM},
  retry: {marginLeft: 4},
  retryLabel: {color: THEME_COLORS.BLUE_2},
})
