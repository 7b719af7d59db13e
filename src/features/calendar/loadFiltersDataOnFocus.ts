import {findUser} from '#/core/currentUser'
import type {AppDispatch} from '#/store/appStore'
import {readDiscoverFilters} from '#/store/dashboardCommon'
import {storeProfile} from '#/store/editProfile'
import {factsOf, type Records, readRecords} from '#/store/student/facts'
import {discoverFilters} from '#/store/student/queries'

/**
 * Reloads what the calendar's answers depend on: the student's profile and shortlist, and the exam categories that
 * result from both. Returns whether the categories were loaded.
 */
export async function loadFiltersDataOnFocus(dispatch: AppDispatch) {
  const user = await findUser()
  if (!user) return false
  const found: Records = {}
  await Promise.all(readRecords(user.id, found, dispatch))
  await storeProfile(found.userData)
  // With one of them missing, the server would answer categories that don't fit the student.
  if (!found.userData || !found.shortlisted) return false
  const filters = await dispatch(readDiscoverFilters(discoverFilters(factsOf(found))))
  return filters.done && !!filters.data
}
