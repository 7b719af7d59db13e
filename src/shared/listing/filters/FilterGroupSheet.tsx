import {useState} from 'react'
import type {FilterGroup} from '#/services/ListingServices'
import {Sheet} from '#/ui/Sheet'
import {FilterBottomSheet} from './FilterBottomSheet'
import {FilterDetails} from './FilterDetails'
import {OPTION_HEIGHT} from './FilterOption'
import {type FilterSelection, getBottomSheetFilterLabel, type PageType} from './filterVocabulary'

/** Title, search field and buttons of a long list. */
const AROUND_THE_LIST = 230

interface FilterGroupSheetProps {
  /** Open while there is one. */
  group?: FilterGroup
  pageType?: PageType
  onClose: () => void
  onSubmit: (selection: FilterSelection, type: string) => void
}

/** The options of one group, over whatever shows the group. */
export function FilterGroupSheet({group, pageType, onClose, onSubmit}: FilterGroupSheetProps) {
  // The sheet keeps its form while it leaves.
  const [last, setLast] = useState(group)
  if (group && group !== last) setLast(group)
  if (!last) return null

  const quickTitle = getBottomSheetFilterLabel(last.type)
  return (
    <Sheet
      visible={group !== undefined}
      onClose={onClose}
      title={quickTitle || last.label}
      // As high as its list, so that a search that leaves few rows doesn't make it jump.
      height={quickTitle ? undefined : AROUND_THE_LIST + last.data.length * OPTION_HEIGHT}
      backdropOpacity={0.3}
    >
      {quickTitle ? (
        <FilterBottomSheet group={last} onSubmit={onSubmit} />
      ) : (
        <FilterDetails group={last} pageType={pageType} onSubmit={onSubmit} />
      )}
    </Sheet>
  )
}
