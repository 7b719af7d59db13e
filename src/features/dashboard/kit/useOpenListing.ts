import {useNavigation} from '@react-navigation/native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'

/** The stack of each listing. */
const STACKS = {
  CollegeListing: APP_SCREENS.COLLEGES_STACK,
  StudyAbroadListing: APP_SCREENS.COLLEGES_STACK,
  ExamListing: APP_SCREENS.EXAM_STACK,
  ArticleListing: APP_SCREENS.ARTICLES_STACK,
  NewsListing: APP_SCREENS.NEWS_STACK,
  BookListingScreen: APP_SCREENS.E_LIBRARY_STACK,
} as const

/** Returns a function that opens a listing, with the query of a block. */
export function useOpenListing() {
  const navigation = useNavigation()
  return (screen: keyof typeof STACKS, params: object = {}) =>
    navToScreen(navigation, STACKS[screen], NAV_ACTION.NAVIGATE, {screen, params})
}
