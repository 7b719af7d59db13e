import {useState} from 'react'
import {type LayoutChangeEvent, StyleSheet, View} from 'react-native'
import {convertToPascalCase} from '#/core/text'
import type {FilterGroup, FilterId, FilterItem} from '#/services/ListingServices'
import {ChevronRightIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {SearchFieldWithIcon} from '#/ui/SearchFieldWithIcon'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {chosenFirst} from '../strips'
import {FilterOption} from './FilterOption'
import {isSingleChoice, type PageType, selectedIds, toggled} from './filterVocabulary'

const ROWS = 4

interface FilterSectionProps {
  group: FilterGroup
  pageType: PageType
  isUpdating: boolean
  onChoose: (ids: FilterId[]) => void
  onShowAll: () => void
  onLayout?: (event: LayoutChangeEvent) => void
}

/**
 * Returns the first options, beginning with those that are selected at the first render. They keep their place, so that
 * none moves under the finger. One that other filters rule out is replaced by the next option, or disabled.
 */
function useRows(options: FilterItem[]) {
  const [shown, setShown] = useState(() => chosenFirst(options).slice(0, ROWS))
  const others = options.filter(({id}) => !shown.some(row => row.id === id))
  const rows = shown.map(row => options.find(({id}) => id === row.id) ?? others.shift() ?? ruledOut(row))
  rows.push(...others.splice(0, ROWS - rows.length))
  if (rows.some(({id}, index) => id !== shown[index]?.id)) setShown(rows)
  return {rows, hidden: others.length}
}
const ruledOut = (option: FilterItem) => ({...option, is_selected: false, total_count: undefined})

/** The first options of a group, and links to the list of all. */
export function FilterSection({
  group: {type, label, data: options},
  pageType,
  isUpdating,
  onChoose,
  onShowAll,
  onLayout,
}: FilterSectionProps) {
  const chosen = selectedIds(options)
  const isSingle = isSingleChoice(type, pageType)
  const first = useRows(options)
  // Fees are few, and only make sense in their order.
  const {rows, hidden} = type === 'fee' ? {rows: options, hidden: 0} : first
  // The links to the list stay even if other filters leave few options, so that nothing moves.
  const [mostHidden, setMostHidden] = useState(hidden)
  if (hidden > mostHidden) setMostHidden(hidden)
  const showRest = hidden > 0 ? `Show ${hidden} more` : 'Show all'

  return (
    <View style={styles.section} onLayout={onLayout}>
      <CustomText style={styles.title} role="heading">
        {label} <CustomText style={styles.count}>({options.length})</CustomText>
      </CustomText>
      {mostHidden > 1 && (
        <SearchFieldWithIcon
          isActive={false}
          placeholder={convertToPascalCase(type)}
          onClick={onShowAll}
          containerStyle={styles.search}
        />
      )}
      {rows.map(option => (
        <FilterOption
          key={option.id}
          option={option}
          isSelected={option.is_selected}
          isSingle={isSingle}
          isUpdating={isUpdating}
          isDisabled={!options.some(({id}) => id === option.id)}
          onPress={() => onChoose(toggled(chosen, option.id, isSingle))}
        />
      ))}
      {mostHidden > 0 && (
        <PressableFade onPress={onShowAll} accessibilityLabel={`${showRest} of ${label}`} style={styles.more}>
          <CustomText style={styles.moreLabel}>{showRest}</CustomText>
          <ChevronRightIcon size={16} color={THEME_COLORS.PURPLE_MAIN} />
        </PressableFade>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  section: {
    paddingHorizontal: 24,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderBottomColor: THEME_COLORS.PURPLE_10,
  },
  title: {
    fontSize: 16,
    lineHeight: 24,
    marginBottom: 4,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.DARK_MAIN,
  },
  count: {fontSize: 13, lineHeight: 24, color: THEME_COLORS.GRAY_SCALE_500},
  search: {marginVertical: 6},
  more: {alignSelf: 'flex-start', minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 2},
  moreLabel: {fontSize: 13, fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.PURPLE_MAIN},
})
