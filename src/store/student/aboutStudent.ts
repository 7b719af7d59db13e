import {findUser} from '#/core/currentUser'
import {mapUserDetailAndShortlistParams} from '#/core/userParams'
import type {ListingRequest} from '#/services/ListingServices'
import type {ScreenRequest} from '#/store/useRequest'

/**
 * The same request, told also what the student learns, prefers and has saved. The listings of books and articles, and
 * their filters, go by that:
 *
 *   page: aboutStudent(getElibraryListingData)
 */
export const aboutStudent =
  <Answer>(request: ScreenRequest<ListingRequest, Answer>): ScreenRequest<ListingRequest, Answer> =>
  query =>
  async (dispatch, getState) => {
    const student = await findUser()
    const {shortListEntitiesData: shortlist} = getState().dashboardCommonReducer
    return dispatch(request({...query, ...mapUserDetailAndShortlistParams(student, shortlist)}))
  }
