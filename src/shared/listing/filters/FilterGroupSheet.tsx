import {useState} from 'react'
import type {FilterGroup} from '#/services/ListingServices'
import {Sheet} from '#/ui/Sheet'
import {FilterBottomSheet} from './FilterBottomSheet'
import {FilterDetails} from './FilterDetails'
import {OPTION_HEIGHT} from './FilterOption'
import {type FilterSelection, getBottomSheetFilterLabel, type PageType} from './filterVocabulary'

/** The height of the title, the search field and the buttons. */
const HEIGHT_WITHOUT_LIST = 230

interface FilterGroupSheetProps {
  /** The sheet is open while this is set. */
  group?: FilterGroup
  pageType?: PageType
  /** Gets the group with what the student has ticked in it, and nothing when the sheet is closed. */
  onChange: (group?: FilterGroup) => void
  onSubmit: (selection: FilterSelection, type: string) => void
}

/** The sheet with the options of one group. */
export function FilterGroupSheet({group, pageType, onChange, onSubmit}: FilterGroupSheetProps) {
  // Keeps the content while the sheet slides out.
  const [last, setLast] = useState(group)
  if (group && group !== last) setLast(group)
  if (!last) return null

  const quickTitle = getBottomSheetFilterLabel(last.type)
  return (
    <Sheet
      visible={group !== undefined}
      onClose={() => onChange()}
      title={quickTitle || last.label}
      // As high as the whole list, so that the sheet doesn't shrink during a search.
      height={quickTitle ? undefined : HEIGHT_WITHOUT_LIST + last.data.length * OPTION_HEIGHT}
      backdropOpacity={0.3}
    >
      {quickTitle ? (
        <FilterBottomSheet group={last} onSubmit={onSubmit} />
      ) : (
        <FilterDetails group={last} pageType={pageType} onChange={onChange} onSubmit={onSubmit} />
      )}
    </Sheet>
  )
}
