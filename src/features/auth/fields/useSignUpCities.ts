import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {listOf} from '#/core/records'
import type {SignUpOptions} from '#/services/AppApi'
import {useAppSelector} from '#/store/hooks'
import {type CityEntry, type CityPage, getLocationField, type KnownValues} from '#/store/signUpFields'
import {usePages} from '#/store/usePages'
import {currentLocation} from './currentLocation'

const PAGE_SIZE = 16
const MIN_SEARCH_LENGTH = 2
const POPULAR = 'Popular Cities'

export interface City extends CityEntry {
  /** The title of its group. */
  group?: string
}

interface CityQuery extends KnownValues {
  q?: string
  current_location?: string
}

/** This endpoint calls the page `page_number`. */
const getCities = ({page = 1, ...query}: CityQuery & {page?: number}) =>
  getLocationField({field: 'location', ...query, page_size: PAGE_SIZE, page_number: page})

const withName = (cities?: CityEntry[]) => listOf(cities).filter(({city_name}) => city_name)
const inGroup = (group: string, cities?: CityEntry[]): City[] =>
  withName(cities).map(city => ({...city, group}))

/**
 * A paged list of the cities that match a text. Without a text, the popular ones come first. They load when the form
 * opens, so that they are ready when the student opens the picker.
 */
export function useSignUpCities({current_url, user_uuid, user_id}: KnownValues = {}) {
  const current_location = useAppSelector(state => currentLocation(state.userSignUpFields.ipinfoLocation))
  const cities = usePages({
    request: getCities,
    read({data}: SignUpOptions<CityPage>, page) {
      if (!data?.values) return undefined
      const {locations, popular_cities, total_pages = 1} = data.values
      const popular = page === 1 ? inGroup(POPULAR, popular_cities) : []
      const others = Object.entries(locations ?? {}).flatMap(([title, found]) => inGroup(title, found))
      return {rows: [...popular, ...others], marks: {total_pages}}
    },
  })

  // Stay during a search. The first answer has none if the student's location wasn't known yet.
  const [nearby, setNearby] = useState<City[]>([])
  const found = withName(cities.first?.data?.values?.default_location)
  if (found.length && !nearby.length) setNearby(found)

  const rows = cities.query?.q ? cities.rows.filter(({group}) => group !== POPULAR) : cities.rows

  const lastQuery = useRef<string>(undefined)
  const [failedText, setFailedText] = useState<string>()

  async function search(text: string, isOpening = false) {
    const q = text.length >= MIN_SEARCH_LENGTH ? text : undefined
    const query = {q, current_location, current_url, user_uuid, user_id}
    const serialised = JSON.stringify(query)
    if (serialised === lastQuery.current) return
    lastQuery.current = serialised
    setFailedText(undefined)
    // The old rows stay until the new ones have loaded, but not those of a search before the sheet was closed.
    const keepsRows = rows.length > 0 && !(isOpening && cities.query?.q)
    const isFound = await (keepsRows ? cities.refresh(query) : cities.load(query))
    if (isFound !== false) return
    lastQuery.current = undefined
    if (keepsRows) setFailedText(text)
  }
  const open = useEffectEvent(() => search(''))
  useEffect(() => void open(), [])

  const lostSearch = failedText !== undefined && rows.length > 0 && (() => search(failedText))
  return {cities: {...cities, rows, lostSearch, result: cities.query?.q}, nearby, search}
}
