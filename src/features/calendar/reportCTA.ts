import {handleCollegeCTA} from '#/services/cta/handleCollegeCTA'

/** Counts what students do in their calendar. */
export const reportCTA = (action: string, user?: {id: number}) =>
  handleCollegeCTA({
    action,
    action_location: 'My_Calendar',
    user: user?.id,
    entity_type: null,
    url: 'My Calendar',
  })
