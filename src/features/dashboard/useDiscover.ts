import {createContext, use, useSyncExternalStore} from 'react'
import type {BlockName, ContentOf} from './load/blockRequests'
import type {Block, DiscoverPage, DiscoverState} from './load/discoverPage'

export const DiscoverContext = createContext<DiscoverPage | undefined>(undefined)

export function useDiscoverPage() {
  const page = use(DiscoverContext)
  if (!page) throw new Error('The block is not inside a DiscoverContext.')
  return page
}

/** Selects a part of the page's state. The component only renders again when that part changes. */
export function useDiscover<Part>(read: (state: DiscoverState) => Part) {
  const {subscribe, getState} = useDiscoverPage()
  return useSyncExternalStore(subscribe, () => read(getState()))
}

export const useBlock = <Name extends BlockName>(name: Name) =>
  useDiscover(({blocks}) => blocks[name] as Block<ContentOf<Name>>)
