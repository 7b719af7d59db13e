import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {listOf} from '#/core/records'
import type {SignUpOptions} from '#/services/AppApi'
import {useAppSelector} from '#/store/hooks'
import {type CityEntry, type CityPage, getLocationField, type KnownValues} from '#/store/signUpFields'
import {usePages} from '#/store/usePages'
import {currentLocation} from './currentLocation'

const PAGE_SIZE = 16
const SHORTEST_SEARCH = 2
const POPULAR = 'Popular Cities'

export interface City extends CityEntry {
  /** The title that it stands under. */
  group?: string
}

interface CityQuery extends KnownValues {
  q?: string
  current_location?: string
}

/** The server has a word of its own for the page. */
const getCities = ({page = 1, ...query}: CityQuery & {page?: number}) =>
  getLocationField({field: 'location', ...query, page_size: PAGE_SIZE, page_number: page})

const readable = (cities?: CityEntry[]) => listOf(cities).filter(({city_name}) => city_name)
const under = (group: string, cities?: CityEntry[]): City[] =>
  readable(cities).map(city => ({...city, group}))

/**
 * The cities that match a text, page by page. Without a text, the popular ones come first: they are asked for with the
 * form, so that they are there when the list opens.
 */
export function useSignUpCities({current_url, user_uuid, user_id}: KnownValues = {}) {
  const current_location = useAppSelector(state => currentLocation(state.userSignUpFields.ipinfoLocation))
  const cities = usePages({
    request: getCities,
    read({data}: SignUpOptions<CityPage>, page) {
      const {locations, popular_cities, total_pages = 1} = data?.values ?? {}
      if (!locations && !popular_cities) return undefined
      const popular = page === 1 ? under(POPULAR, popular_cities) : []
      const others = Object.entries(locations ?? {}).flatMap(([title, found]) => under(title, found))
      return {rows: [...popular, ...others], marks: {total_pages}}
    },
  })

  // They stay, whatever is searched for.
  const [nearby, setNearby] = useState<City[]>()
  const found = cities.first?.data?.values?.default_location
  if (found && !nearby) setNearby(readable(found))

  const rows = cities.query?.q ? cities.rows.filter(({group}) => group !== POPULAR) : cities.rows

  const asked = useRef<string>(undefined)
  const [lost, setLost] = useState<string>()

  async function find(text: string) {
    const q = text.length >= SHORTEST_SEARCH ? text : undefined
    const query = {q, current_location, current_url, user_uuid, user_id}
    const now = JSON.stringify(query)
    if (now === asked.current) return
    asked.current = now
    setLost(undefined)
    // What shows stays until there is something better.
    const isFound = await (rows.length ? cities.refresh(query) : cities.load(query))
    if (isFound !== false) return
    asked.current = undefined
    setLost(text)
  }
  const open = useEffectEvent(() => find(''))
  useEffect(() => void open(), [])

  const lostSearch = lost !== undefined && rows.length > 0 && (() => find(lost))
  return {cities: {...cities, rows, lostSearch}, nearby, find}
}
