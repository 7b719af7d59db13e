import {
  getPrimaryStreams,
  mapUserDetailAndShortlistParams,
  type PrimaryStreams,
  shortlistConstants,
  userDataConstants,
} from '#/core/userParams'
import {getFees, getLocation, getMode} from '#/features/listings/preferences'
import type {ShortlistRecord} from '#/services/DiscoverCommonService'
import type {ProfileOverview} from '#/services/EditProfileService'

/** What a load of the page begins with. Whatever couldn't be read is missing. */
export interface Records {
  userData?: ProfileOverview
  shortlisted?: ShortlistRecord | null
  streams?: PrimaryStreams
}

/** What the queries of the blocks say about the student. */
export function factsOf({userData, shortlisted, streams}: Records) {
  const student = userDataConstants(userData)
  const own = getPrimaryStreams(streams)
  const area = (kind: 'indian' | 'abroad', abroad?: number, indian?: number | null) => ({
    ...getLocation(kind, shortlisted, abroad, indian),
    fee: getFees(kind, shortlisted, abroad, indian),
    mode: getMode(kind, shortlisted, abroad, indian),
  })
  const streamsOf = (area: 'school' | 'online_degree') =>
    userData?.user_interests?.[area]?.flatMap(({stream_id}) => stream_id ?? []).join()

  return {
    user_id: userData?.id,
    ...student,
    ...own,
    ...shortlistConstants(shortlisted),
    // Servers send numbers as text, too.
    level: Number(student.currentLevel) || 0,
    domain: [userData?.education_stream].flat()[0],
    indian: area('indian', own.abroadPrimaryStreamRelv, own.indianPrimaryStreamRelv),
    abroad: area('abroad', own.abroadPrimaryStream, own.indianPrimaryStream),
    hasIndianInterests: !!userData?.user_interests?.indian_colleges?.length,
    schoolStreams: streamsOf('school'),
    onlineStreams: streamsOf('online_degree'),
    listing: mapUserDetailAndShortlistParams(userData, shortlisted),
  }
}
export type Facts = ReturnType<typeof factsOf>
