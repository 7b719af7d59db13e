import {lazyScreen} from './lazyScreen'

// Where the splash screen leads. It loads the one that comes next while its animation plays.
export const OnboardingScreen = lazyScreen(() => import('./OnboardingScreen'), 'OnboardingScreen')
export const MobileInputScreen = lazyScreen(
  () => import('#/features/auth/signin/MobileInputScreen'),
  'MobileInputScreen',
)
export const HomeStack = lazyScreen(() => import('./HomeStack'), 'HomeStack')
