import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {BASE_URL_USER_DASHBOARD} from '#/core/serviceUrls'
import type {ShortlistRecord} from './DiscoverCommonService'
import type {Reply} from './EditProfileService'

const dashboard = backend(BASE_URL_USER_DASHBOARD)

export const DashboardCommonService = {
  getShortListEntitiesRepo: (query: {user_id?: number}) =>
    dashboard.get<Reply<ShortlistRecord>>(APP_URLS.GET_SHORTLIST_ENTITIES, query),
}
