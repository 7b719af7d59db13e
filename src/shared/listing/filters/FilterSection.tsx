import {useState} from 'react'
import {type LayoutChangeEvent, StyleSheet, View} from 'react-native'
import {convertToPascalCase} from '#/core/text'
import type {FilterGroup, FilterId, FilterItem} from '#/services/ListingServices'
import {ChevronRightIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {SearchFieldWithIcon} from '#/ui/SearchFieldWithIcon'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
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

/** The beginning of one group, and a way to the rest of it. */
export function FilterSection({
  group: {type, label, data: options},
  pageType,
  isUpdating,
  onChoose,
  onShowAll,
  onLayout,
}: FilterSectionProps) {
  const chosen = selectedIds(options)
  // What is chosen when the section appears comes first, and stays there while somebody presses on it.
  const [opening] = useState(chosen)
  const byChoice = (first: FilterItem, second: FilterItem) =>
    Number(opening.includes(second.id)) - Number(opening.includes(first.id))

  const isSingle = isSingleChoice(type, pageType)
  // Fees are few, and in an order that matters.
  const rows = type === 'fee' ? options : [...options].sort(byChoice).slice(0, ROWS)
  const hidden = options.length - rows.length

  return (
    <View style={styles.section} onLayout={onLayout}>
      <CustomText style={styles.title} role="heading">
        {label} <CustomText style={styles.count}>({options.length})</CustomText>
      </CustomText>
      {hidden > 1 && (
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
          onPress={() => onChoose(toggled(chosen, option.id, isSingle))}
        />
      ))}
      {hidden > 0 && (
        <PressableFade
          onPress={onShowAll}
          accessibilityLabel={`Show ${hidden} more of ${label}`}
          style={styles.more}
        >
          <CustomText style={styles.moreLabel}>Show {hidden} more</CustomText>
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
