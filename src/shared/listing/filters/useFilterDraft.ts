import {useEffect, useEffectEvent, useRef, useState} from 'react'
import type {FilterGroup, FilterId} from '#/services/ListingServices'
import {marked} from '../listingQuery'
import type {Filters} from '../useFilters'
import {selectionOf, withChosen} from './filterVocabulary'

/** Groups of which nothing is left keep their place: those below would else move up under the finger. */
const inPlace = (answered: FilterGroup[], before: FilterGroup[]) => [
  ...before.map(group => answered.find(({type}) => type === group.type) ?? {...group, data: []}),
  ...answered.filter(({type}) => !before.some(group => group.type === type)),
]

/**
 * Filters that are being tried out. They start as the listing's own and are kept apart from them, so that the
 * listing, its chips and its next page stay as they are until somebody submits.
 */
export function useFilterDraft(filters: Filters, isOpen: boolean) {
  const [draft, setDraft] = useState<FilterGroup[]>()
  const [status, setStatus] = useState<Filters['status']>('ready')
  const newest = useRef(0)
  const groups = draft ?? filters.groups ?? []

  const openAgain = useEffectEvent(() => {
    if (filters.status === 'failed') void filters.retry()
  })
  useEffect(() => {
    if (isOpen) openAgain()
  }, [isOpen])

  /** Shows a change at once, and then what the server makes of it. */
  async function change(changed: FilterGroup[]) {
    const mine = ++newest.current
    setDraft(changed)
    setStatus('loading')
    const answered = await filters.ask(selectionOf(changed))
    if (newest.current !== mine) return
    setStatus(answered ? 'ready' : 'failed')
    if (answered) setDraft(inPlace(answered, changed))
  }

  const forget = () => {
    newest.current++
    setDraft(undefined)
  }

  return {
    groups: draft ?? filters.groups,
    status: draft ? status : filters.status,
    choose: (type: string, ids: FilterId[]) => void change(withChosen(groups, type, ids)),
    clear: () => void change(marked(groups, filters.own ?? {})),
    retry: () => void (draft ? change(draft) : filters.retry()),
    /** Ends the showing. */
    forget,
    /** Ends the showing, and has the server go by the listing's selection again. */
    restore: () => {
      if (draft) void filters.ask(selectionOf(filters.groups ?? []))
      forget()
    },
  }
}
