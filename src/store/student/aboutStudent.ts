import {findUser} from '#/core/currentUser'
import {withTimeout} from '#/core/timing'
import {mapUserDetailAndShortlistParams} from '#/core/userParams'
import type {ListingRequest} from '#/services/ListingServices'
import {findShortlist} from '#/store/dashboardCommon'
import type {ScreenRequest} from '#/store/useRequest'

/**
 * Adds the student's studies, preferences and shortlist to a request. The listings of books and articles, and their
 * filters, are personalised by them:
 *
 *   page: aboutStudent(getElibraryListingData)
 */
export const aboutStudent =
  <Answer>(request: ScreenRequest<ListingRequest, Answer>): ScreenRequest<ListingRequest, Answer> =>
  query =>
  async dispatch => {
    const student = await findUser()
    const shortlist = await withTimeout(dispatch(findShortlist()))
    return dispatch(request({...query, ...mapUserDetailAndShortlistParams(student, shortlist)}))
  }
