import {useNavigation} from '@react-navigation/native'
import {useEffect, useEffectEvent} from 'react'
import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {failed} from '#/core/backend'
import {useStudent} from '#/core/useStudent'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import type {TrackPickerParams} from '#/navigation/screens'
import {DiscoverCommonService} from '#/services/DiscoverCommonService'
import {getEvents} from '#/store/calendar'
import {postShortlistSuccess, readShortlist, type ShortlistOutcome} from '#/store/dashboardCommon'
import {usePassingDraft} from '#/store/drafts'
import {useAppDispatch} from '#/store/hooks'
import {useSubmission} from '#/ui/form/useSubmission'
import {showProblem} from '#/ui/notices'
import {eventsIn} from '../events'
import {reportCTA} from '../reportCTA'
import {type Category, type Kind, TRACKABLE_KINDS, type Trackable} from './kinds'

/** Counts how many of the added exams or colleges have events. */
export function summaryOf(
  data: {entity_id: string},
  events: {entity_id: number | string}[],
  screen: ShortlistOutcome['screen'],
): ShortlistOutcome {
  const ids = `${data.entity_id}`.split(',')
  const withoutEvents = ids.filter(id => !events.some(({entity_id}) => `${entity_id}` === id))
  return {
    data,
    screen,
    hasEvents: events.length > 0,
    allHaveEvents: withoutEvents.length === 0,
    totalSelectedEvents: ids.length,
    totalAvailableEvents: events.length,
    totalNotAvailable: withoutEvents.length,
  }
}

/**
 * The selection in one list, and its submission, after which the calendar opens and shows a summary. A failure keeps
 * the selection, even if the student has left the list meanwhile. Otherwise it ends with the list.
 */
export function useChoice(
  kind: Kind,
  category: Category | undefined,
  CTASource?: TrackPickerParams['CTASource'],
) {
  const dispatch = useAppDispatch()
  const navigation = useNavigation()
  const user = useStudent()
  const form = `${kind} to add, ${category?.label ?? category?.title}`
  const [chosen, setChosen] = usePassingDraft<Trackable[]>(form, [])
  const {run, isHere, isBusy} = useSubmission(undefined, {form})

  const leave = useEffectEvent(() => {
    if (!isBusy) setChosen()
  })
  useEffect(() => () => leave(), [])

  async function apiCallForShortlistingItems() {
    const {screen, action, filters, ids: idsName} = TRACKABLE_KINDS[kind]
    const ids = chosen.map(({id}) => id).join()
    pushEvent(ClevertapEvents.calendar_exam_college_added, {
      added_type: kind,
      name_added: chosen.map(({name}) => name).join(', '),
      source_section: CTASource,
    })
    reportCTA(action, user)

    const answer = await DiscoverCommonService.postShortlistedRepo({
      user_id: `${user?.id}`,
      entity_type: kind,
      entity_id: ids,
      status: '1',
    })
    if (failed(answer) || answer.status !== 200)
      return showProblem(`The ${idsName} could not be added. Please try again.`)
    setChosen()
    const check = await dispatch(getEvents({filters, [idsName]: ids}))

    if (isHere())
      navToScreen(navigation, APP_SCREENS.USER_DASHBOARD_STACK, NAV_ACTION.REPLACE, {
        screen: APP_SCREENS.CALENDAR_SCREEN,
      })
    void dispatch(readShortlist({user_id: user?.id}))
    if (check.done)
      dispatch(
        postShortlistSuccess(
          summaryOf({entity_id: answer.data?.data?.entity_id || ids}, eventsIn(check.data), screen),
        ),
      )
    else showProblem(`The ${idsName} were added, but it could not be checked whether they have events.`)
  }

  return {
    chosen,
    setChosen,
    isSubmitting: isBusy,
    submit: () => run(apiCallForShortlistingItems),
  }
}
