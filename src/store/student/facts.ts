import {emptyOnError} from '#/core/backend'
import {
  getPrimaryStreams,
  mapUserDetailAndShortlistParams,
  type PrimaryStreams,
  shortlistConstants,
  userDataConstants,
} from '#/core/userParams'
import {type ShortlistRecord, DiscoverCommonService as service} from '#/services/DiscoverCommonService'
import {EditProfileService, type ProfileOverview} from '#/services/EditProfileService'
import type {AppDispatch} from '#/store/appStore'
import {readShortlist} from '#/store/dashboardCommon'
import {getFees, getLocation, getMode} from './preferences'

/** What was read about the student. Parts that failed to load are missing. */
export interface Records {
  userData?: ProfileOverview
  shortlisted?: ShortlistRecord | null
  streams?: PrimaryStreams
}

/** Merges each answer as soon as it arrives. Failures are left out; this never rejects. */
export const readRecords = (user_id: number, found: Records, dispatch: AppDispatch) => [
  emptyOnError(EditProfileService.getUserDetailOverviewRepo({user_id, block_feedback: 1})).then(({data}) => {
    const profile = data?.data?.response_json
    if (profile?.id) found.userData = profile
  }),
  dispatch(readShortlist({user_id})).then(read => {
    if (read.done) found.shortlisted = read.data ?? undefined
  }),
  service.getDiscoverStreamRepo({user_id}).then(body => {
    found.streams = body?.data?.response_json?.primary_ids ?? undefined
  }),
]

/** The student's data as query parameters. */
export function factsOf({userData, shortlisted, streams}: Records) {
  const student = userDataConstants(userData)
  const own = getPrimaryStreams(streams)
  const area = (kind: 'indian' | 'abroad', abroad?: number, indian?: number | null) => ({
    ...getLocation(kind, shortlisted, abroad, indian),
    fee: getFees(kind, shortlisted, abroad, indian),
    mode: getMode(kind, shortlisted, abroad, indian),
  })
  const listing = mapUserDetailAndShortlistParams(userData, shortlisted)

  return {
    user_id: userData?.id,
    ...student,
    ...own,
    ...shortlistConstants(shortlisted),
    // Numbers may come as texts.
    level: Number(student.currentLevel) || 0,
    domain: [userData?.education_stream].flat()[0],
    indian: area('indian', own.abroadPrimaryStreamRelv, own.indianPrimaryStreamRelv),
    abroad: area('abroad', own.abroadPrimaryStream, own.indianPrimaryStream),
    hasIndianInterests: !!userData?.user_interests?.indian_colleges?.length,
    schoolStreams: listing.u_school_stream?.join(),
    onlineStreams: listing.u_online_degree_stream?.join(),
    listing,
  }
}
export type Facts = ReturnType<typeof factsOf>
