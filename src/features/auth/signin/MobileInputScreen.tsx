import {useEffect, useEffectEvent, useState} from 'react'
import {Animated, StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {leaveApp} from '#/platform/back'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {clearBlockUserData} from '#/store/userAuthCommon'
import {AppBase} from '#/ui/AppBase'
import {AboveKeyboard, BarSpace} from '#/ui/form/AboveKeyboard'
import {FormScroll} from '#/ui/form/FormScroll'
import {Logo} from '#/ui/Logo'
import {actuatedNormalizeHorizontal, actuatedNormalizeVertical, SCREEN} from '#/ui/scaling'
import {Heading1, Heading4} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {THEME_COLORS} from '#/ui/theme'
import {currentLocation} from '../fields/currentLocation'
import {MOBILE_VALIDATE_REGEX} from '../fields/patterns'
import {SignUpCta} from '../SignUpCta'
import {ImageBackground1, ImageBackground2} from './artwork'
import {BrevantSupport} from './BrevantSupport'
import {checkAccess, useSharedCheck} from './checkAccess'
import type {Refusal} from './failures'
import {findLocation} from './findLocation'
import {COUNTRY_CODE, MOBILE_LENGTH, MobileWithCountryCode} from './MobileWithCountryCode'
import {StudentArt} from './StudentArt'

/** The first page of every sign-in and sign-up. Its field is prefilled after a failed attempt. */
export function MobileInputScreen({route, navigation}: ScreenProps<'MobileInputScreen'>) {
  const dispatch = useAppDispatch()
  const isChecking = useAppSelector(state => !!state.userAuthCommonReducer.blockUserLoading)
  const location = useAppSelector(state => currentLocation(state.userSignUpFields.ipinfoLocation))

  const [mobile, setMobile] = useState(route.params.mobile_number ?? '')
  const [error, setError] = useState<string>()
  const [checkFailure, setCheckFailure] = useState<string>()
  const [isAllowed, setAllowed] = useState(false)
  const [refusal, setRefusal] = useState<Refusal>()
  const [isExpanded, setExpanded] = useState(false)
  const [growth] = useState(() => new Animated.Value(0))
  const [studentOpacity] = useState(() => new Animated.Value(1))

  const check = useSharedCheck(async number => {
    setAllowed(false)
    setCheckFailure(undefined)
    if (!MOBILE_VALIDATE_REGEX.test(number)) {
      if (number.length === MOBILE_LENGTH) setError('Invalid mobile number')
      dispatch(clearBlockUserData())
      return false
    }
    setError(undefined)
    const access = await dispatch(checkAccess({mobile_number: number}))
    if (!access) return false
    setAllowed(access.isAllowed)
    setError(access.error)
    setCheckFailure(access.failure)
    if (navigation.isFocused()) setRefusal(access.refusal)
    return access.isAllowed
  })

  const open = useEffectEvent(() => {
    dispatch(findLocation())
    if (mobile) check(mobile)
  })
  useEffect(() => open(), [])
  useBackButton(leaveApp)

  const change = (number: string) => {
    // Keys that are typed after the tenth digit don't change the number.
    if (number === mobile) return
    setMobile(number)
    if (number.length <= 3) setError(undefined)
    check(number)
  }

  const requestOtp = () => {
    navToScreen(navigation, APP_SCREENS.OTP_MOBILE_EMAIL_SCREEN, NAV_ACTION.NAVIGATE, {
      mobile_number: mobile,
      otpOn: 'mobile',
      country_code: COUNTRY_CODE,
      current_location: location,
    })
    dispatch(clearBlockUserData())
  }

  const submit = async () => {
    if ((await check(mobile)) && navigation.isFocused()) requestOtp()
  }

  const expand = () => {
    if (isExpanded) return
    setExpanded(true)
    Animated.parallel([
      Animated.timing(growth, {toValue: 1, duration: 300, useNativeDriver: false}),
      Animated.timing(studentOpacity, {toValue: 0, duration: 100, useNativeDriver: false}),
    ]).start()
  }

  return (
    <AppBase showTopStatusBar statusBgColor={THEME_COLORS.PURPLE_6} barStyle="light-content">
      <AboveKeyboard style={styles.page}>
        <View style={styles.light}>
          <ImageBackground2 />
        </View>
        <View style={styles.hill}>
          <ImageBackground1 width={SCREEN.WIDTH} />
        </View>
        <View style={styles.logo}>
          <Logo white />
        </View>

        <Animated.View
          style={{height: growth.interpolate({inputRange: [0, 1], outputRange: ['45%', '100%']})}}
        >
          <Animated.View style={[styles.student, {opacity: studentOpacity}]} pointerEvents="none">
            <StudentArt width={STUDENT.width} height={STUDENT.height} />
          </Animated.View>
          <FormScroll style={styles.panel} contentContainerStyle={styles.content}>
            <Heading1 text="Login/Signup" />
            <Heading4 text="To start your journey" />
            <MobileWithCountryCode
              label="Enter mobile number"
              value={mobile}
              onChangeText={change}
              onFocus={expand}
              onSubmit={submit}
              error={error}
              verificationStatus={isChecking}
              style={styles.field}
            />
            {checkFailure && <TryAgain message={checkFailure} onPress={() => check(mobile)} />}
            <SignUpCta label="Request OTP" isActive={isAllowed} onClick={requestOtp} style={styles.button} />
            <BarSpace />
          </FormScroll>
        </Animated.View>
      </AboveKeyboard>

      <BrevantSupport refusal={refusal} navigation={navigation} onClose={() => setRefusal(undefined)} />
    </AppBase>
  )
}

const STUDENT = {width: actuatedNormalizeHorizontal(230), height: actuatedNormalizeVertical(330)}

const styles = StyleSheet.create({
  light: {position: 'absolute', right: 0, top: 100},
  hill: {position: 'absolute', bottom: 0},
  logo: {position: 'absolute', top: 32, alignSelf: 'center'},
  page: {flex: 1, justifyContent: 'flex-end', backgroundColor: THEME_COLORS.PURPLE_MAIN},
  student: {position: 'absolute', right: 0, top: 100 - SCREEN.HEIGHT / 2},
  panel: {
    flex: 1,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  content: {flexGrow: 1, paddingTop: 24, paddingHorizontal: 24, paddingBottom: 16},
  field: {marginTop: 20},
  button: {marginTop: 'auto'},
})
