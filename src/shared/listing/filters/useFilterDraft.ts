import {useEffect, useEffectEvent, useRef, useState} from 'react'
import type {FilterGroup, FilterId} from '#/services/ListingServices'
import {markSelected} from '../listingQuery'
import type {Filters} from '../useFilters'
import {selectionOf, withSelected} from './filterVocabulary'

/** Keeps the order of the groups, also of those without options, so that none moves under the finger. */
const keepOrder = (answered: FilterGroup[], before: FilterGroup[]) => [
  ...before.map(group => answered.find(({type}) => type === group.type) ?? {...group, data: []}),
  ...answered.filter(({type}) => !before.some(group => group.type === type)),
]

/**
 * A draft of the listing's filters. The listing, its chips and its next page stay as they are until the draft is
 * submitted.
 */
export function useFilterDraft(filters: Filters, isOpen: boolean) {
  const [draft, setDraft] = useState<FilterGroup[]>()
  const [status, setStatus] = useState<Filters['status']>('ready')
  const newest = useRef(0)
  const groups = draft ?? filters.groups ?? []

  const retryFailed = useEffectEvent(() => {
    if (filters.status === 'failed') void filters.retry()
  })
  useEffect(() => {
    if (isOpen) retryFailed()
  }, [isOpen])

  /** Shows a change at once, and then the options and counts that the server answers. */
  async function change(changed: FilterGroup[]) {
    const thisRequest = ++newest.current
    setDraft(changed)
    setStatus('loading')
    const answered = await filters.fetchGroups(selectionOf(changed))
    if (newest.current !== thisRequest) return
    setStatus(answered ? 'ready' : 'failed')
    if (answered) setDraft(keepOrder(answered, changed))
  }

  const discard = () => {
    newest.current++
    setDraft(undefined)
  }

  return {
    groups: draft ?? filters.groups,
    status: draft ? status : filters.status,
    choose: (type: string, ids: FilterId[]) => void change(withSelected(groups, type, ids)),
    clear: () => void change(markSelected(groups, filters.fixed ?? {})),
    retry: () => void (draft ? change(draft) : filters.retry()),
    /** Drops the draft. */
    discard,
    /** Drops the draft, and sends the listing's selection again, so that it is the last one that the server knows. */
    cancel: () => {
      if (draft) void filters.fetchGroups(selectionOf(filters.groups ?? []))
      discard()
    },
  }
}
