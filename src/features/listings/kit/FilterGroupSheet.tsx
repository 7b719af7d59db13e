import {useState} from 'react'
import {Sheet} from '#/ui/Sheet'
import {FilterBottomSheet} from './FilterBottomSheet'
import {FilterDetails} from './FilterDetails'
import {OPTION_HEIGHT} from './FilterOption'
import {
  type FilterSelection,
  getBottomSheetFilterLabel,
  type PageType,
  type StickyFilterGroup,
} from './filterVocabulary'

/** Title, search field and buttons of a long list. */
const AROUND_THE_LIST = 230

interface FilterGroupSheetProps {
  /** Open while there is one. */
  group?: StickyFilterGroup
  pageType?: PageType
  onClose: () => void
  onSubmit: (selection: FilterSelection, key: string) => void
}

/** The options of one group, over whatever shows the group. */
export function FilterGroupSheet({group, pageType, onClose, onSubmit}: FilterGroupSheetProps) {
  // The sheet keeps its form while it leaves.
  const [last, setLast] = useState(group)
  if (group && group !== last) setLast(group)
  if (!last) return null

  const quickTitle = getBottomSheetFilterLabel(last.key)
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
        <FilterBottomSheet data={last} onSubmit={onSubmit} />
      ) : (
        <FilterDetails data={last} pageType={pageType} onSubmit={onSubmit} />
      )}
    </Sheet>
  )
}
