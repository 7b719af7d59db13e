import {ClevertapEvents, pushEvent} from '#/core/analytics'
import {findUser} from '#/core/currentUser'
import {isRecord} from '#/core/records'
import {MyActivityRepo} from '#/services/MyActivityRepo'
import {request} from './requests'

/** The server counts each request as a visit, also the home page's. */
async function visit(_: Record<string, never>) {
  const user = await findUser()
  if (user)
    pushEvent(ClevertapEvents.page_viewed, {page_name: 'my_activity', domain: user.domain_details?.name})
  return MyActivityRepo.getMyActivityData({user_id: user?.id, indian_stream: 1})
}

export const getMyActivityData = request({
  call: visit,
  ok: ({status, data}) => status === 200 && isRecord(data?.data),
  takes: ({data}) => data.data ?? {},
})
