import './fetchNewVersion'

import type {AxiosError, AxiosResponse} from 'axios'
import {IS_APP_LIVE, PLATFORM} from '#/core/flags'
import {addressOf, http} from '#/core/http'
import {UserAuthService} from '#/core/loginStore'
import {
  createChannel,
  createChannelGroup,
  promptForPush,
  registerForPush,
  setDebugLevel,
} from '#/platform/engagement'
import {startTiming} from '#/platform/requestTiming'
import type {RequestTiming} from '#/platform/types'

declare module 'axios' {
  interface InternalAxiosRequestConfig {
    metadata?: {httpMetric?: RequestTiming}
  }
}

const isAndroid = PLATFORM === 'android'

const reportTiming = ({config, status, headers}: AxiosResponse) =>
  config.metadata?.httpMetric?.stop(status, headers['content-type']?.toString())

/** Nothing here is awaited, so that a report that hangs can't delay a request or its answer. */
function timeRequests() {
  http.interceptors.request.use(config => {
    config.metadata = {httpMetric: startTiming(addressOf(config), config.method ?? 'get')}
    return config
  })
  http.interceptors.response.use(
    response => {
      reportTiming(response)
      return response
    },
    (error: AxiosError) => {
      if (error.response) reportTiming(error.response)
      return Promise.reject(error)
    },
  )
}

/** Android shows notifications only in a channel, which the user can mute in the phone's settings. */
export function clevertapConfig() {
  if (!isAndroid) return
  createChannel({
    id: 'channel1',
    name: 'News and reminders',
    description: 'Exam dates, admission news and answers to your questions',
    importance: 5,
    showBadge: true,
  })
  createChannelGroup('brevantGroupId', 'brevantgroupName')
}

/** Runs before the first screen renders. Resolves once the signed-in student is known, and awaits nothing else. */
export function startUp() {
  timeRequests()
  if (!IS_APP_LIVE) setDebugLevel(2)
  clevertapConfig()
  registerForPush()
  promptForPush(false)
  return UserAuthService.loadStudent()
}
