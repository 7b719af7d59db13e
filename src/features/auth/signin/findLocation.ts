import type {AppDispatch} from '#/store/appStore'
import {getCountryCodeFieldData, getipinfoLocation} from '#/store/signUpFields'
import {getGeoLocationExt} from '#/store/userAuthCommon'

/**
 * Finds out where the user is, for the later steps of sign-in and sign-up, which find the answer in the store. The
 * backend tells the place of an address; without one it looks at where the request came from. Nobody waits for it.
 */
export const findLocation = () => async (dispatch: AppDispatch) => {
  const address = await dispatch(getGeoLocationExt())
  const location = await dispatch(getipinfoLocation(address.done ? {ip: address.data.IPv4} : {}))
  if (address.done && location.done) return
  dispatch(getCountryCodeFieldData({field: 'country_code'}))
  if (!location.done) await dispatch(getipinfoLocation({}))
}
