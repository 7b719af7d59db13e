import {useRef, useState} from 'react'
import {type LayoutChangeEvent, ScrollView, StyleSheet} from 'react-native'
import type {FilterGroup, FilterId} from '#/services/ListingServices'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {FilterGroupSheet} from './FilterGroupSheet'
import {FilterSection} from './FilterSection'
import {type ChosenFilter, type FilterSelection, type PageType, SORT, selectedIds} from './filterVocabulary'
import {SelectedFilterContainer} from './SelectedFilterContainer'

interface FilterSectionsProps {
  groups: FilterGroup[]
  chosen: ChosenFilter[]
  pageType: PageType
  /** The group to scroll to when the sheet opens. */
  firstType?: string
  /** The group whose full list is open. */
  openGroup?: FilterGroup
  onOpenGroup: (group?: FilterGroup) => void
  /** The counts are outdated, and being reloaded. */
  isUpdating: boolean
  onChoose: (type: string, ids: FilterId[]) => void
}

export function FilterSections({
  groups,
  chosen,
  pageType,
  firstType,
  openGroup,
  onOpenGroup,
  isUpdating,
  onChoose,
}: FilterSectionsProps) {
  // Remounts a section after a choice in its full list, so that the selected options come first.
  const [applied, setApplied] = useState<string[]>([])
  const scroller = useRef<ScrollView>(null)
  const hasScrolled = useRef(false)

  const shown = groups.filter(({type}) => type !== SORT)

  const remove = (key: string, id: FilterId) => {
    const group = groups.find(({type}) => type === key)
    onChoose(
      key,
      selectedIds(group?.data ?? []).filter(other => other !== id),
    )
  }
  const apply = (selection: FilterSelection, type: string) => {
    onOpenGroup()
    setApplied([...applied, type])
    onChoose(type, selection[type] ?? [])
  }
  const scrollTo = ({nativeEvent}: LayoutChangeEvent) => {
    if (hasScrolled.current) return
    hasScrolled.current = true
    scroller.current?.scrollTo({y: nativeEvent.layout.y, animated: false})
  }

  return (
    <>
      <ScrollView ref={scroller} style={styles.sections}>
        {shown.map(group => (
          <FilterSection
            key={`${group.type} ${applied.filter(type => type === group.type).length}`}
            group={group}
            pageType={pageType}
            isUpdating={isUpdating}
            onChoose={ids => onChoose(group.type, ids)}
            // The other filters may have ruled out all of its options.
            onShowAll={() => group.data.length > 0 && onOpenGroup(group)}
            onLayout={group.type === firstType ? scrollTo : undefined}
          />
        ))}
        {shown.length === 0 && <CustomText style={styles.nothing}>There is nothing to filter by.</CustomText>}
      </ScrollView>
      <SelectedFilterContainer filters={chosen} onRemove={({key, id}) => remove(key, id)} />
      <FilterGroupSheet group={openGroup} pageType={pageType} onChange={onOpenGroup} onSubmit={apply} />
    </>
  )
}

const styles = StyleSheet.create({
  sections: {flex: 1, borderBottomWidth: 1, borderBottomColor: THEME_COLORS.PURPLE_10},
  nothing: {padding: 24, fontSize: 14, lineHeight: 20, textAlign: 'center'},
})
