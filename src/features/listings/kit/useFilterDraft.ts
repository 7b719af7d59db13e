import {useEffect, useEffectEvent, useRef, useState} from 'react'
import type {HttpAnswer} from '#/core/http'
import type {FilterGroup, FilterId, FilterMap, ListingRequest} from '#/services/ListingServices'
import type {RootState} from '#/store/appStore'
import {useAppDispatch, useAppSelector} from '#/store/hooks'
import {filterGroups, type PageType, selectionOf, withChosen, withFeeFlag} from './filterVocabulary'

type FilterAnswer = {data?: FilterMap | FilterGroup[]}

/** Where the filters of a listing come from. */
export interface FilterSource {
  /** The answer that the listing itself goes by; none after a failed request. */
  answer: (state: RootState) => FilterAnswer | null | undefined
  isLoading: (state: RootState) => boolean | null
  /** Asks what could be chosen beside a selection. */
  ask: (
    selection: ListingRequest,
  ) => (dispatch: unknown, getState: () => RootState) => Promise<HttpAnswer<FilterAnswer>>
}

/**
 * Filters that are being tried out. They start as the listing's own and are kept apart from them, so that the
 * listing, its chips and its next page stay as they are until somebody submits.
 */
export function useFilterDraft(
  source: FilterSource,
  {visible, pageType, request}: {visible: boolean; pageType: PageType; request?: ListingRequest | null},
) {
  const dispatch = useAppDispatch()
  const answer = useAppSelector(source.answer)
  const isListingLoading = useAppSelector(source.isLoading) === true

  const listed = isListingLoading ? undefined : answer?.data && filterGroups(answer.data, pageType)
  // Asked for by the sheet itself, when the listing has no answer.
  const [asked, setAsked] = useState<FilterGroup[]>()
  const [draft, setDraft] = useState<FilterGroup[]>()
  const [status, setStatus] = useState<'settled' | 'asking' | 'failed'>('settled')
  const newest = useRef(0)
  const opening = listed ?? asked
  const groups = draft ?? opening

  /** The groups for a selection; nothing when they couldn't be had, or when somebody has asked for others since. */
  const ask = async (selection: ListingRequest) => {
    const number = ++newest.current
    setStatus('asking')
    const data = await dispatch(source.ask(withFeeFlag(selection))).then(
      answer => answer.data?.data,
      () => undefined,
    )
    if (number !== newest.current) return
    setStatus(data ? 'settled' : 'failed')
    return data && filterGroups(data, pageType)
  }

  const open = async () => setAsked(await ask(request ?? {}))
  const isMissing = visible && !isListingLoading && !listed
  const openMissing = useEffectEvent(open)
  useEffect(() => {
    if (isMissing) void openMissing()
  }, [isMissing])

  /** Shows a change at once, and then what the server makes of it. */
  const change = async (changed: FilterGroup[]) => {
    setDraft(changed)
    const answered = await ask(selectionOf(changed))
    if (answered) setDraft(answered)
  }

  const forget = () => {
    newest.current++
    setStatus('settled')
    setAsked(undefined)
    setDraft(undefined)
  }

  return {
    groups,
    status,
    choose: (key: string, ids: FilterId[]) => void change(withChosen(groups ?? [], key, ids)),
    clear: () => void change((groups ?? []).reduce((all, {type}) => withChosen(all, type, []), groups ?? [])),
    retry: () => void (groups ? change(groups) : open()),
    /** Ends the showing. */
    forget,
    /** Ends the showing, and has the server go by the listing's selection again. */
    restore: () => {
      if (draft) dispatch(source.ask(withFeeFlag(selectionOf(opening ?? [])))).catch(() => {})
      forget()
    },
  }
}
