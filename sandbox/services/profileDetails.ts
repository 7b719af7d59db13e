import type {
  LocationOption,
  LocationQuery,
  ProfileOverview,
  UserDetailUpdate,
} from '../../src/services/EditProfileService'
import type {CityEntry} from '../../src/store/signUpFields'
import {signedInUser} from '../accounts'
import {cities, popularCities} from '../data/cities'
import {blockFeedback} from '../feedback'
import {saveUpload} from '../media'
import {ownerOf} from '../profileSections'
import {answer, HttpError, service} from '../service'
import {primaryStreams, userRecord} from '../userRecord'

const optionOf = ({location_id, city_name, ...city}: CityEntry): LocationOption => ({
  ...city,
  id: location_id,
  name: city_name,
})
const found = (text: string) =>
  cities
    .filter(({loc_string}) => ` ${loc_string}`.toLowerCase().includes(` ${text.trim().toLowerCase()}`))
    .slice(0, 30)
    .map(city => ({label: city.city_name, options: [optionOf(city)]}))

/** The student's personal details. */
export const profileDetails = service('dashboard', app => {
  app.get<{Querystring: {block_feedback?: string}}>(
    '/api/1/dashboard/user/detail/overview',
    async request => {
      const user = ownerOf(request)
      const asksForBlocks = request.query.block_feedback === '1'
      const record = {...userRecord(user), ...(asksForBlocks && {block_feedback: blockFeedback(user.id)})}
      return answer<{response_json: ProfileOverview}>({response_json: record})
    },
  )
  app.get('/api/1/dashboard/user/streams', async request =>
    answer({response_json: {primary_ids: primaryStreams(ownerOf(request))}}),
  )

  app.get<{Querystring: Partial<LocationQuery>}>('/api/1/dashboard/user/detail/fields', async request => {
    const {q} = request.query
    const {location} = signedInUser(request)
    const own = cities.filter(({location_id}) => location_id === location?.location_id).map(optionOf)
    return answer({
      field: 'location',
      response_json: {
        default_location: own,
        popular_cities: popularCities.slice(0, 8).map(optionOf),
        ...(q && {locations: found(q)}),
      },
    })
  })

  app.post<{Body: UserDetailUpdate}>('/api/1/dashboard/user/detail/update', async request => {
    const user = ownerOf(request)
    const {
      first_name = '',
      last_name = '',
      linkedin_url,
      location_id,
      city: _,
      user_id: __,
      ...own
    } = request.body
    const location = cities.find(city => city.location_id === Number(location_id))
    if (!first_name || !location) throw new HttpError(400, 'Something is missing.')
    Object.assign(user, own, {
      first_name,
      last_name,
      name: `${first_name} ${last_name}`.trim(),
      location,
      media: {linkedin_url},
    })
    return answer({})
  })

  app.post<{Body: FormData}>('/api/1/dashboard/discover/upload-profile-picture', async request => {
    const user = signedInUser(request)
    const file = request.body.get('file')
    if (Number(request.body.get('user_id')) !== user.id)
      throw new HttpError(403, 'This is somebody else’s profile.')
    if (!(file instanceof File) || !file.type.startsWith('image/'))
      throw new HttpError(400, 'There is no picture.')
    user.profile_picture = await saveUpload(file)
    return answer({})
  })
})
