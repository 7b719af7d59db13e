import {createContext, use, useDeferredValue, useSyncExternalStore} from 'react'
import type {BlockName, ContentOf} from './load/blockRequests'
import type {Block, DiscoverPage, DiscoverState} from './load/discoverPage'

/** The page that the blocks stand on. */
export const DiscoverContext = createContext<DiscoverPage | undefined>(undefined)

export function useDiscoverPage() {
  const page = use(DiscoverContext)
  if (!page) throw new Error('A block stands outside the page.')
  return page
}

/** One part of the page's state. Only its own changes draw anything anew. */
export function useDiscover<Part>(read: (state: DiscoverState) => Part) {
  const {subscribe, getState} = useDiscoverPage()
  return useSyncExternalStore(subscribe, () => read(getState()))
}

/** Many answers come almost at once. Between two blocks that they fill, the page can be painted and hears its student. */
export const useBlock = <Name extends BlockName>(name: Name) =>
  useDeferredValue(useDiscover(({blocks}) => blocks[name] as Block<ContentOf<Name>>))
