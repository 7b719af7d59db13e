import {findUser} from '#/core/currentUser'
import {listOf} from '#/core/records'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type Navigation} from '#/navigation/routes'
import {AppApi} from '#/services/AppApi'
import type {AppDispatch} from '#/store/appStore'
import {loginAnswer} from '#/store/loginAnswer'
import {request} from '#/store/requests'
import type {CityEntry} from '#/store/signUpFields'

/**
 * Doesn't use the store's slot for this request. The pages of the sign-in clear it when they unmount, which would make
 * this answer stale.
 */
const askWhatLacks = request({call: AppApi.postUpdateProfileRepo, takes: loginAnswer})

/** The fields of the form for basic details. The other form has all other fields. */
const BASIC_DETAILS = ['name', 'location', 'domain']

/**
 * Checks whether the profile is complete. If not, the result has a function that opens the form for the missing fields.
 * Resolves to nothing if the check failed.
 */
export async function checkProfile(dispatch: AppDispatch) {
  const user = await findUser()
  if (!user) return undefined
  const {id: user_id, name, location, user_domain, domain_details} = user
  const verdict = await dispatch(
    askWhatLacks({
      user_id,
      certification: false,
      current_url: domain_details?.old_domain_name,
      cta_clicked: 'discover',
      page: 'discover screen',
    }),
  )
  if (!verdict.done || !verdict.data.data) return undefined
  const {form_label, user_education_level, required_field: missing} = verdict.data.data
  const required_field = listOf(missing)
  if (required_field.length === 0) return {isComplete: true as const}

  const isBasic = required_field.some(field => BASIC_DETAILS.includes(field))
  const params = {
    form_label,
    from: 'update_profile' as const,
    required_field,
    prefilledData: {
      user_domain_id: isBasic ? user_domain : domain_details?.domain_id,
      current_url: domain_details?.old_domain_name,
      user_id,
      user_name: name,
      education_level: user_education_level,
      // The profile's location has fewer fields, but all that the form needs.
      ...(isBasic && {location: location as CityEntry | undefined}),
    },
    user_logged_in: true,
  }
  return {
    isComplete: false as const,
    openForm: (navigation: Navigation) =>
      isBasic
        ? navToScreen(navigation, APP_SCREENS.USER_PROFILE, NAV_ACTION.REPLACE, {
            screen: APP_SCREENS.USER_DETAILS,
            params,
          })
        : navToScreen(navigation, APP_SCREENS.UPDATE_PROFILE_STACK, NAV_ACTION.REPLACE, {
            screen: APP_SCREENS.UPDATE_PROFILE_FIRST,
            params,
          }),
  }
}
