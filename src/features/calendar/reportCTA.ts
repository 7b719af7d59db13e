import {handleCollegeCTA} from '#/services/cta/handleCollegeCTA'

/** Reports an action in the calendar to the statistics. */
export const reportCTA = (action: string, user?: {id: number}) =>
  handleCollegeCTA({
    action,
    action_location: 'My_Calendar',
    user: user?.id,
    entity_type: null,
    url: 'My Calendar',
  })
