import {useState} from 'react'
import type {MyActivityRecord} from '#/services/MyActivityRepo'
import {useIsRemoved} from '#/shared/bookmarks/useSaved'
import {type SavedItem, TABS, tabsOf} from './savedItems'

/** Groups the saved items by tab. If the chosen tab has none or loses its last one, the first with an item opens. */
export function useSavedTabs(record: MyActivityRecord | undefined, opensWith: string = TABS[0]) {
  const [chosen, setSelectedTab] = useState(opensWith)
  const isRemoved = useIsRemoved()
  const isStillSaved = (item: SavedItem) => item.kind === 'ebook' || !isRemoved(item.kind, item.thing)

  const saved = tabsOf(record)
  for (const tab of TABS) saved[tab] = saved[tab].filter(isStillSaved)
  const filled = TABS.filter(tab => saved[tab].length > 0)
  const selectedTab = filled.find(tab => tab === chosen) ?? filled[0]
  // Otherwise the page would change under the student's eyes when an earlier tab gets an item.
  if (selectedTab && selectedTab !== chosen) setSelectedTab(selectedTab)
  return {
    saved,
    tabs: filled.map(label => ({id: label, label})),
    selectedTab,
    setSelectedTab,
  }
}
