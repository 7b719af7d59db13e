import {lazyScreen} from './lazyScreen'

// The screens that the splash screen opens. It preloads the next one during its animation.
export const OnboardingScreen = lazyScreen(() => import('./OnboardingScreen'), 'OnboardingScreen')
export const MobileInputScreen = lazyScreen(
  () => import('#/features/auth/signin/MobileInputScreen'),
  'MobileInputScreen',
)
export const HomeStack = lazyScreen(() => import('./HomeStack'), 'HomeStack')
