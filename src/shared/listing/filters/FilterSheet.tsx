import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import type {FilterGroup} from '#/services/ListingServices'
import {PressableFade} from '#/ui/PressableFade'
import {Sheet} from '#/ui/Sheet'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import type {Filters} from '../useFilters'
import {AllFilterSkeleton} from './AllFilterSkeleton'
import {FilterSections} from './FilterSections'
import {
  chosenFilters,
  type FilterSelection,
  getCtaLabel,
  type PageType,
  selectionOf,
} from './filterVocabulary'
import {SheetButtons} from './SheetButtons'
import {useFilterDraft} from './useFilterDraft'

interface FilterSheetProps {
  visible: boolean
  pageType: PageType
  /** The listing's filters, of which the sheet changes a draft. */
  filters: Filters
  /** The group to scroll to when the sheet opens. */
  firstType?: string
  /** Called when the sheet is closed without a submit. */
  onClose: () => void
  /** Passes the sheet's groups along, since the listing's may lack an option that was chosen. */
  onSubmit: (selection: FilterSelection, groups: FilterGroup[]) => void
}

/** All filters of a listing. Changes reach the listing when they are submitted. */
export function FilterSheet({visible, pageType, filters, firstType, onClose, onSubmit}: FilterSheetProps) {
  const {groups, status, choose, clear, retry, cancel, discard} = useFilterDraft(filters, visible)
  const chosen = chosenFilters(groups ?? [], filters.fixed)
  // Kept outside of the sheet's content, which is unmounted while a link's page covers it.
  const [openGroup, setOpenGroup] = useState<FilterGroup>()

  const close = () => {
    cancel()
    onClose()
  }
  const submit = () => {
    if (groups) onSubmit(selectionOf(groups), groups)
    discard()
  }

  return (
    <Sheet visible={visible} onClose={close} title="All filters" height="92%" backdropOpacity={0.3}>
      {groups ? (
        <FilterSections
          groups={groups}
          chosen={chosen}
          pageType={pageType}
          firstType={firstType}
          openGroup={openGroup}
          onOpenGroup={setOpenGroup}
          isUpdating={status === 'loading'}
          onChoose={choose}
        />
      ) : (
        <View style={styles.fill}>
          {status === 'failed' ? (
            <Failure message="The filters couldn’t be loaded." onRetry={retry} />
          ) : (
            <AllFilterSkeleton />
          )}
        </View>
      )}
      {groups && status === 'failed' && (
        <Failure message="The numbers couldn’t be updated." onRetry={retry} />
      )}
      {groups && (
        <SheetButtons
          isClearable={chosen.length > 0}
          onClear={clear}
          submitLabel={`Show ${getCtaLabel(pageType)}`}
          onSubmit={submit}
        />
      )}
    </Sheet>
  )
}

const Failure = ({message, onRetry}: {message: string; onRetry: () => void}) => (
  <View style={styles.failure}>
    <CustomText role="alert" style={styles.message}>
      {message}
    </CustomText>
    <PressableFade onPress={onRetry} hitSlop={12}>
      <CustomText style={styles.retry}>Try again</CustomText>
    </PressableFade>
  </View>
)

const styles = StyleSheet.create({
  fill: {flex: 1},
  failure: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    marginTop: 12,
    paddingHorizontal: 24,
    paddingVertical: 12,
    backgroundColor: THEME_COLORS.SECONDARY_BUTTON_BACKGROUND,
  },
  message: {flex: 1, fontSize: 13, color: THEME_COLORS.DARK_MAIN},
  retry: {fontSize: 13, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.SECONDARY_BUTTON_TEXT},
})
