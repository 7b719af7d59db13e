import {ScrollView, StyleSheet} from 'react-native'
import type {NewsSubCategoryChip} from '#/services/NewsRequests'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

interface CategoryRowProps {
  chips: NewsSubCategoryChip[]
  /** The slug of the chosen one. */
  slug: string
  onChoose: (slug: string) => void
}

/** What a section is divided into. A single part is no choice. */
export const CategoryRow = ({chips, slug, onChoose}: CategoryRowProps) =>
  chips.length > 1 && (
    <ScrollView
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
      contentContainerStyle={styles.chips}
    >
      {chips.map(chip => (
        <CategorySlider
          key={chip.url}
          item={{...chip, selected: chip.url === slug}}
          changeSelectedStatus={({url}) => onChoose(url)}
        />
      ))}
    </ScrollView>
  )

interface CategorySliderProps {
  item: NewsSubCategoryChip
  changeSelectedStatus: (chip: NewsSubCategoryChip) => void
}

const CategorySlider = ({item, changeSelectedStatus}: CategorySliderProps) => (
  <PressableFade
    onPress={() => changeSelectedStatus(item)}
    accessibilityRole="tab"
    accessibilityState={{selected: item.selected}}
    hitSlop={{top: 8, bottom: 8}}
    style={[styles.chip, item.selected && styles.selected]}
  >
    <CustomText
      fontFamily={FONTS.POPPINS_MEDIUM}
      color={item.selected ? THEME_COLORS.PURPLE_MAIN : THEME_COLORS.DARK_MAIN}
    >
      {item.name}
    </CustomText>
  </PressableFade>
)

const styles = StyleSheet.create({
  row: {flexGrow: 0},
  chips: {gap: 8, paddingHorizontal: 16},
  chip: {
    paddingHorizontal: 12,
    paddingVertical: 5,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2,
    backgroundColor: COLORS.WHITE_COLOR,
  },
  selected: {backgroundColor: THEME_COLORS.PURPLE_10},
})
