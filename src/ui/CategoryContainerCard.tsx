/*
 * Lists keywords as chips on a tinted panel under a fixed heading. A press hands the whole
 * category back to the caller, which decides what to open.
 */
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import type {CategoryKeyword} from '#/services/ELibraryService'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface CategoryContainerCardProps {
  /**
   * The ids are the React keys, so they must be unique. An empty list still shows the panel and
   * its heading; a caller that wants neither has to leave the component out.
   */
  categoryList: CategoryKeyword[]
  onKeywordSelect: (category: CategoryKeyword) => void
  cardStyle?: StyleProp<ViewStyle>
  chipStyle?: StyleProp<ViewStyle>
}

/** Links from an article or a book to others of the same categories. */
export const CategoryContainerCard = ({
  categoryList,
  onKeywordSelect,
  cardStyle,
  chipStyle,
}: CategoryContainerCardProps) => (
  <View style={[styles.panel, cardStyle]}>
    <CustomText role="heading" style={styles.title}>
      Explore other categories
    </CustomText>
    <View style={styles.chips}>
      {categoryList.map(category => (
        <PressableFade
          key={category.id}
          onPress={() => onKeywordSelect(category)}
          accessibilityRole="link"
          hitSlop={4}
          style={[styles.chip, chipStyle]}
        >
          <CustomText color={THEME_COLORS.DARK_MAIN}>{category.keyword}</CustomText>
        </PressableFade>
      ))}
    </View>
  </View>
)

/**
 * Chips are at least 36 high, and a `hitSlop` of 4 on each side makes that 44 to the touch. The
 * gap of 10 leaves 10 - 4 - 4 = 2 between neighbouring touch areas, so a larger slop would make
 * them overlap.
 */
const styles = StyleSheet.create({
  panel: {width: '100%', padding: 16, gap: 12, backgroundColor: THEME_COLORS.COLOR_ORANGE_9},
  title: {fontSize: 16, lineHeight: 22, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 10},
  chip: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderRadius: 8,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
})
