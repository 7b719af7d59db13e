import {findUser} from '#/core/currentUser'
import {factsOf, type Records, readRecords} from '#/features/dashboard/load/facts'
import {REQUESTS} from '#/features/dashboard/load/requests'
import type {AppDispatch} from '#/store/appStore'
import {storeProfile} from '#/store/editProfile'

/**
 * Reads anew what the calendar's answers depend on: the student's profile and shortlist, and the categories of exams that
 * fit both. Tells whether those are there.
 */
export async function loadFiltersDataOnFocus(dispatch: AppDispatch) {
  const user = await findUser()
  if (!user) return false
  const found: Records = {}
  await Promise.all(readRecords(user.id, found, dispatch))
  await storeProfile(found.userData)
  // They would be somebody else's categories.
  if (!found.userData || !found.shortlisted) return false
  const {ask, query} = REQUESTS.filters
  const known = {facts: factsOf(found), filters: {}, fees: [], collegesTab: 0}
  const answer = await ask(query(known, {tab: 0}, false), dispatch)
  return !!answer.data
}
