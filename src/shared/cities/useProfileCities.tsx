import {useState} from 'react'
import {listOf} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import type {LocationOption, LocationOptions, LocationQuery} from '#/services/EditProfileService'
import {fetchProfileFields} from '#/store/editProfile'
import {useRequest} from '#/store/useRequest'
import {LocationIcon} from '#/ui/icons'
import {THEME_COLORS} from '#/ui/theme'

/** Shorter texts match too many cities. */
const MIN_SEARCH_LENGTH = 3

/** The parameters that depend on the form. */
export type CityQuery = Pick<LocationQuery, 'education_level' | 'interest_type'>

interface Options {
  current_location?: string
  query?: CityQuery
}

/** Returns the props of a city picker: the student's own city, and popular ones or the results of a search. */
export function useProfileCities({current_location, query: ownQuery}: Options) {
  const user_id = useStudent()?.id
  // With the location at that time: a picked city changes it, and must not send the search again.
  const [typed, setTyped] = useState({q: '', current_location})
  const isSearch = typed.q.length >= MIN_SEARCH_LENGTH
  const query = user_id ? ({...ownQuery, field: 'location', user_id} as const) : undefined
  const popular = useRequest(fetchProfileFields, query)
  const search = useRequest(fetchProfileFields, isSearch && query && {...query, ...typed})

  const answer = popular.data?.data?.response_json
  const current = isSearch ? search : popular
  const rows = isSearch ? searchResults(search.data?.data?.response_json) : listOf(answer?.popular_cities)

  return {
    options: {
      status: current.status,
      rows,
      retry: current.reload,
      result: isSearch ? typed.q : undefined,
    },
    search(now: string) {
      if (popular.status === 'failed') popular.reload()
      setTyped({q: now, current_location})
    },
    suggested: {
      title: 'My current location',
      icon: <LocationIcon size={24} color={THEME_COLORS.PURPLE_6} />,
      options: listOf(answer?.default_location),
    },
    searchPlaceholder: 'Search city',
    nothingFound: 'No Result Found',
    text: ({loc_string, name, city_name}: LocationOption) => loc_string || name || city_name || '',
    group: ({label}: LocationOption) => (isSearch ? label : 'Popular Cities'),
  }
}

/** Each group of the answer begins with the city that matches the search. */
const searchResults = (answer?: LocationOptions | null): LocationOption[] =>
  Object.values(answer?.locations ?? {}).flatMap(group => {
    const [city] = listOf(group?.options)
    return city ? [{...city, label: group.label}] : []
  })
