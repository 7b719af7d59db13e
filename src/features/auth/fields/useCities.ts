import {useEffect, useEffectEvent, useRef, useState} from 'react'
import {useDebounced} from '#/core/helpers'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {type CityEntry, type CityPage, getLocationField, type KnownValues} from '#/store/signUpFields'
import {whatWentWrong} from '../signin/failures'
import type {Group} from './ChoiceList'
import {currentLocation} from './currentLocation'

const PAGE_SIZE = 16

type Groups = Group<CityEntry>[]

/** The cities that match a text, page by page. Without a text, the popular ones come first. */
export function useCities({current_url, user_uuid, user_id}: KnownValues = {}) {
  const dispatch = useAppDispatch()
  const current_location = useAppSelector(state => currentLocation(state.userSignUpFields.ipinfoLocation))

  const [text, setText] = useState('')
  const settled = useDebounced(text, 400)
  const isSearch = settled.length >= 2

  const [nearby, setNearby] = useState<CityEntry[]>()
  const [found, setFound] = useState<{text: string; groups: Groups; page: number; pages: number}>()
  const [loadingPage, setLoadingPage] = useState<number>()
  const [lost, setLost] = useState<{page: number; message: string}>()
  // Not a state: a list may report its end twice before anything is drawn anew.
  const awaited = useRef<object>(null)

  async function load(page: number) {
    const query = {
      field: 'location',
      q: isSearch ? settled : undefined,
      current_location,
      page_size: PAGE_SIZE,
      page_number: page,
      current_url,
      user_uuid,
      user_id,
    }
    awaited.current = query
    setLoadingPage(page)
    setLost(undefined)
    const answer = await dispatch(getLocationField(query))
    if (awaited.current !== query) return

    awaited.current = null
    setLoadingPage(undefined)
    if (!answer.done) return setLost({page, message: whatWentWrong(answer)})
    const cities = answer.data.data?.values ?? {}
    setNearby(known => known ?? cities.default_location)
    setFound(before => ({
      text: settled,
      page,
      pages: cities.total_pages ?? before?.pages ?? 1,
      groups: page > 1 && before ? continued(before.groups, groupsOf(cities)) : firstGroups(cities, isSearch),
    }))
  }

  const search = useEffectEvent(() => {
    load(1)
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: `search` sends the text
  useEffect(() => search(), [settled])

  return {
    text,
    setText,
    nearby,
    groups: found?.groups,
    /** What the groups were found by. */
    foundText: found?.text,
    loadingPage,
    lost,
    retry: () => load(lost?.page ?? 1),
    loadMore() {
      if (found && found.page < found.pages && !awaited.current && !lost) load(found.page + 1)
    },
  }
}

const groupsOf = ({locations = {}}: CityPage): Groups =>
  Object.entries(locations).map(([title, options]) => ({title, options}))

const firstGroups = (cities: CityPage, isSearch: boolean) =>
  isSearch || !cities.popular_cities?.length
    ? groupsOf(cities)
    : [{title: 'Popular Cities', options: cities.popular_cities}, ...groupsOf(cities)]

/** A page may begin in the middle of a group. */
function continued(groups: Groups, [next, ...others]: Groups): Groups {
  const last = groups.at(-1)
  if (!next) return groups
  return last && last.title === next.title
    ? [...groups.slice(0, -1), {...last, options: [...last.options, ...next.options]}, ...others]
    : [...groups, next, ...others]
}
