import type {UserDetailsRecord} from '#/core/loginStore'
import {userDataConstants} from '#/core/userParams'

/** Students at school can't track colleges yet. */
const LAST_SCHOOL_LEVEL = 8

export function mayAddColleges(user?: UserDetailsRecord) {
  const {fetchShowIndianStatus, fetchShowAbroadStatus, currentLevel} = userDataConstants(user)
  return (fetchShowIndianStatus || fetchShowAbroadStatus) && Number(currentLevel) > LAST_SCHOOL_LEVEL
}
