import {useState} from 'react'
import {listOf} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import type {LocationOption, LocationOptions} from '#/services/EditProfileService'
import {fetchProfileFields} from '#/store/editProfile'
import {useRequest} from '#/store/useRequest'
import {LocationIcon} from '#/ui/icons'
import {THEME_COLORS} from '#/ui/theme'

/** Fewer letters would find half the country. */
const LETTERS_OF_A_SEARCH = 3

type City = LocationOption & {group?: string}

/** What pickers of cities show: the student's own, popular ones and, in their place, what a search finds. */
export function useCities(current_location?: string) {
  const user_id = useStudent()?.id
  const [text, setText] = useState('')
  const isSearch = text.length >= LETTERS_OF_A_SEARCH
  const query = user_id ? ({field: 'location', user_id} as const) : undefined
  const usual = useRequest(fetchProfileFields, query)
  const search = useRequest(fetchProfileFields, isSearch && query && {...query, q: text, current_location})

  const known = usual.data?.data?.response_json
  const shown = isSearch ? search : usual
  const rows: City[] = isSearch
    ? found(search.data?.data?.response_json)
    : listOf(known?.popular_cities).map(city => ({...city, group: 'Popular Cities'}))

  return {
    options: {status: shown.status, rows, retry: shown.reload},
    search(now: string) {
      if (usual.status === 'failed') usual.reload()
      setText(now)
    },
    suggested: {
      title: 'My current location',
      icon: <LocationIcon size={24} color={THEME_COLORS.PURPLE_6} />,
      options: listOf(known?.default_location) as City[],
    },
    nothingFound: 'No Result Found',
    text: ({loc_string, name}: City) => loc_string || name,
    group: ({group}: City) => group,
  }
}

/** The first city of each group is what was searched for. */
const found = (answer?: LocationOptions | null): City[] =>
  Object.values(answer?.locations ?? {}).flatMap(group => {
    const [city] = listOf(group?.options)
    return city ? [{...city, group: group.label}] : []
  })
