import type {AppDispatch} from '#/store/appStore'
import {getCountryCodeFieldData, getipinfoLocation} from '#/store/signUpFields'
import {getGeoLocationExt} from '#/store/userAuthCommon'

/**
 * Finds out where the user is, for the later steps of sign-in and sign-up, which find the answer in the store. The
 * backend tells the place of an address; without one it looks at where the request came from. Nobody waits for it.
 */
export const findLocation = () => async (dispatch: AppDispatch) => {
  const address = await dispatch(getGeoLocationExt())
  const ip = address.done ? address.data.IPv4 : undefined
  const location = await dispatch(getipinfoLocation(ip ? {ip} : {}))
  if (ip && location.done) return
  dispatch(getCountryCodeFieldData({field: 'country_code'}))
  if (!location.done) await dispatch(getipinfoLocation({}))
}
