import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {BASE_URL_USER_DASHBOARD} from '#/core/serviceUrls'

export interface FeedbackForm {
  feedback_form_id: 1
  uid?: number
  ip_address?: string | null
  app_version: string
  device_name: string | null
  os_name: string
  os_version: string
  feedback_text: string
  feedback_response_type: 1
  source: 'Discover'
}

const dashboard = backend(BASE_URL_USER_DASHBOARD)

export const ProfileTabServices = {
  postFeedbackRepo: (form: FeedbackForm) =>
    dashboard.post<{result?: boolean; data?: unknown}>(APP_URLS.POST_FEEDBACK, form),
}
