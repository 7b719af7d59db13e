import {StyleSheet, View} from 'react-native'
import type {FilterItem} from '#/services/ListingServices'
import {CheckboxFilledSVG, CheckboxUnfilled} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

export const OPTION_HEIGHT = 44
const UNCHOSEN = COLORS.COLOR_LIGHT_GREY_19

interface FilterOptionProps {
  option: FilterItem
  /** Replaces the option's label. */
  name?: string
  isSelected: boolean
  /** Only one option of its group can be chosen. */
  isSingle: boolean
  /** The count is outdated, and being reloaded. */
  isUpdating?: boolean
  /** The other filters rule this option out. */
  isDisabled?: boolean
  onPress: () => void
}

/** A row in every list of filter options. */
export const FilterOption = ({
  option,
  name,
  isSelected,
  isSingle,
  isUpdating,
  isDisabled,
  onPress,
}: FilterOptionProps) => (
  <PressableFade
    onPress={onPress}
    disabled={isDisabled}
    accessibilityRole={isSingle ? 'radio' : 'checkbox'}
    aria-checked={isSelected}
    style={styles.row}
  >
    {isSingle ? (
      <Radio isSelected={isSelected} />
    ) : isSelected ? (
      <CheckboxFilledSVG />
    ) : (
      <CheckboxUnfilled stroke={UNCHOSEN} />
    )}
    <CustomText style={[styles.label, isSelected && styles.selected, isDisabled && styles.disabled]}>
      {name || option.label || option.value}
      {!!option.total_count && (
        <CustomText style={[styles.count, isUpdating && styles.updating]}> ({option.total_count})</CustomText>
      )}
    </CustomText>
  </PressableFade>
)

const Radio = ({isSelected}: {isSelected: boolean}) => (
  <View style={[styles.ring, isSelected && {borderColor: THEME_COLORS.PURPLE_6}]}>
    {isSelected && <View style={styles.dot} />}
  </View>
)

const styles = StyleSheet.create({
  row: {minHeight: OPTION_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 8},
  label: {flex: 1, fontSize: 14, lineHeight: 20, color: THEME_COLORS.DARK_5},
  selected: {fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.DARK_MAIN},
  disabled: {color: UNCHOSEN},
  count: {fontSize: 12, lineHeight: 20, color: THEME_COLORS.GRAY_SCALE_500},
  updating: {color: THEME_COLORS.DARK_2},
  // As wide as the space around the checkbox icon.
  ring: {
    width: 16,
    height: 16,
    margin: 2,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    borderWidth: 1.25,
    borderColor: UNCHOSEN,
  },
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: THEME_COLORS.PURPLE_6},
})
