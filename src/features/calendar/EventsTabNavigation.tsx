import {useStudent} from '#/core/useStudent'
import {perParams} from '#/navigation/perParams'
import {APP_SCREENS, type ScreenProps} from '#/navigation/routes'
import {AppBase} from '#/ui/AppBase'
import {HamburgerMenuHeader} from '#/ui/HamburgerMenuHeader'
import {SwipeTabs} from '#/ui/SwipeTabs'
import {THEME_COLORS} from '#/ui/theme'
import {EventsTab} from './EventsTab'
import {mayAddColleges} from './pickers/mayAddColleges'
import {useOpenPicker} from './pickers/useOpenPicker'

const {ALL_EVENTS_SCREEN, EXAM_EVENTS_SCREEN, COLLEGE_EVENTS_SCREEN, WEBINAR_EVENTS_SCREEN} = APP_SCREENS
const TABS = [ALL_EVENTS_SCREEN, EXAM_EVENTS_SCREEN, COLLEGE_EVENTS_SCREEN, WEBINAR_EVENTS_SCREEN]

/** All upcoming events, with a tab for each kind. */
function Events({route}: ScreenProps<'EventsTabs'>) {
  const user = useStudent()
  const openPicker = useOpenPicker()
  const add = (page: 'Exams' | 'Colleges') => () =>
    openPicker(page === 'Exams' ? APP_SCREENS.EXAMS_TABS : APP_SCREENS.COLLEGE_TABS, {
      page,
      CTASource: 'Event list CTA',
    })

  const {initialFocusedScreen = ALL_EVENTS_SCREEN} = route.params
  return (
    <AppBase showTopStatusBar bgColor={THEME_COLORS.PURPLE_2_5}>
      <HamburgerMenuHeader title="All Upcoming Events" />
      <SwipeTabs labels={TABS} initial={Math.max(0, TABS.indexOf(initialFocusedScreen))}>
        {(index, isShown) =>
          [
            <EventsTab key="all" filters="all" isShown={isShown} empty="No events found." />,
            <EventsTab
              key="exam"
              filters="exam"
              isShown={isShown}
              empty="No events found - add exams to stay on track!"
              onAdd={add('Exams')}
            />,
            <EventsTab
              key="college"
              filters="college"
              isShown={isShown}
              truncate={3}
              {...(mayAddColleges(user)
                ? {empty: 'No events found - add colleges to stay on track!', onAdd: add('Colleges')}
                : {empty: 'No events found'})}
            />,
            <EventsTab key="webinar" filters="webinar" isShown={isShown} empty="No webinars found" />,
          ][index]
        }
      </SwipeTabs>
    </AppBase>
  )
}
export const EventsTabNavigation = perParams(Events)
