import {BaseConfig} from '#/platform/BaseConfig'
import {APP_SCREENS, type RouteName} from './routes'

/** The titles of the main pages. All others have only the name of the app. */
const PAGES: Partial<Record<RouteName, string>> = {
  [APP_SCREENS.MOBILE_INPUT_SCREEN]: 'Sign in',
  [APP_SCREENS.USER_DISCOVERY_SCREEN]: 'Discover',
  [APP_SCREENS.E_LIBRARY_HOME]: 'eLibrary',
  [APP_SCREENS.PRODUCTS]: 'Products',
  [APP_SCREENS.CALENDAR_SCREEN]: 'Calendar',
  [APP_SCREENS.USER_PROFILE]: 'Profile',
  [APP_SCREENS.SETTING_SCREEN]: 'Settings',
  [APP_SCREENS.SEARCH_SCREEN]: 'Search',
  [APP_SCREENS.APP_INBOX]: 'Notifications',
  [APP_SCREENS.MY_ACTIVITY_SCREEN]: 'My Activity',
  [APP_SCREENS.USER_WEB_STORIES_LISTING]: 'Stories',
  [APP_SCREENS.COLLEGE_LISTING]: 'Colleges in India',
  [APP_SCREENS.STUDY_ABROAD_LISTING]: 'Study abroad',
  [APP_SCREENS.EXAM_LISTING]: 'Exams',
  [APP_SCREENS.ARTICLE_LISTING]: 'Articles',
  [APP_SCREENS.NEWS_HOME]: 'News',
  [APP_SCREENS.START_REVIEW]: 'Review your college',
  [APP_SCREENS.MY_QNA_LISTING]: 'Questions and answers',
  [APP_SCREENS.MY_QNA_ASK]: 'Ask a question',
}

/** Returns the title of the browser's tab for a route. */
export function pageTitle(name: string) {
  const page = PAGES[name as RouteName]
  return page ? `${page} – ${BaseConfig.APP_NAME}` : BaseConfig.APP_NAME
}
