import type {AppDispatch} from '#/store/appStore'
import {getCountryCodeFieldData, getipinfoLocation} from '#/store/signUpFields'
import {getGeoLocationExt} from '#/store/userAuthCommon'

/**
 * Loads the student's location into the store, for the later steps of sign-in and sign-up. The backend looks up an IP
 * address. Without one, it takes the address of the request.
 */
export const findLocation = () => async (dispatch: AppDispatch) => {
  const address = await dispatch(getGeoLocationExt())
  const ip = address.done ? address.data.IPv4 : undefined
  const location = await dispatch(getipinfoLocation(ip ? {ip} : {}))
  if (ip && location.done) return
  dispatch(getCountryCodeFieldData({field: 'country_code'}))
  if (!location.done) await dispatch(getipinfoLocation({}))
}
