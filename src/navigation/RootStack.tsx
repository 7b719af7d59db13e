import {createStack} from './createStack'
import {lazyScreen} from './lazyScreen'
import {APP_SCREENS, type ScreenIn} from './routes'
import {SplashScreen} from './SplashScreen'
import {HomeStack, MobileInputScreen, OnboardingScreen} from './startScreens'

const UserProfileNavigator = createStack<ScreenIn<'UserProfile'>>(APP_SCREENS.USER_DETAILS, {
  [APP_SCREENS.USER_DETAILS]: lazyScreen(
    () => import('#/features/auth/signup/UserBasicDetails'),
    'UserBasicDetails',
  ),
  [APP_SCREENS.USER_EDUCATION_DETAILS]: lazyScreen(
    () => import('#/features/auth/signup/UserEducationDetails'),
    'UserEducationDetails',
  ),
  [APP_SCREENS.USER_GOALS]: lazyScreen(() => import('#/features/auth/signup/UserGoals'), 'UserGoals'),
})

const UserProfileUpdateNavigator = createStack<ScreenIn<'UpdateProfileStack'>>(
  APP_SCREENS.UPDATE_PROFILE_FIRST,
  {
    [APP_SCREENS.UPDATE_PROFILE_FIRST]: lazyScreen(
      () => import('#/features/auth/signup/UpdateProfileScreenFirst'),
      'UpdateProfileScreenFirst',
    ),
    [APP_SCREENS.UPDATE_PROFILE_SECOND]: lazyScreen(
      () => import('#/features/auth/signup/UpdateProfileScreenSecond'),
      'UpdateProfileScreenSecond',
    ),
  },
)

/** The splash, the sign-in, and the signed-in app as one route. Only the splash screen's code loads at the start. */
export const RootStack = createStack<ScreenIn<'RootStack'>>(
  APP_SCREENS.APP_SPLASH_SCREEN,
  {
    [APP_SCREENS.APP_SPLASH_SCREEN]: SplashScreen,
    [APP_SCREENS.ONBOARDING_SCREEN]: OnboardingScreen,
    [APP_SCREENS.MOBILE_INPUT_SCREEN]: MobileInputScreen,
    [APP_SCREENS.OTP_MOBILE_EMAIL_SCREEN]: lazyScreen(
      () => import('#/features/auth/signin/OtpMobileEmailScreen'),
      'OtpMobileEmailScreen',
    ),
    [APP_SCREENS.EMAIL_VERIFY_SCREEN]: lazyScreen(
      () => import('#/features/auth/signin/EmailVerifyScreen'),
      'EmailVerifyScreen',
    ),
    [APP_SCREENS.USER_PROFILE]: UserProfileNavigator,
    [APP_SCREENS.UPDATE_PROFILE_STACK]: UserProfileUpdateNavigator,
    [APP_SCREENS.EXT_WEB_VIEW_SCREEN]: lazyScreen(
      () => import('#/features/content/web/webScreens'),
      'ExtWebViewScreen',
    ),
    [APP_SCREENS.HOME_STACK]: HomeStack,
  },
  {[APP_SCREENS.MOBILE_INPUT_SCREEN]: {animation: 'slide_from_right'}},
)
