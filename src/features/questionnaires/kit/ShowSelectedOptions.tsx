import {ScrollView, StyleSheet} from 'react-native'
import {CloseIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {Heading4} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import type {Choices} from '../questionnaire'
import {labelOf} from './Choice'
import {look} from './look'

/**
 * The chosen options, which a tap removes. The strip has a fixed height, so that the options below don't move.
 */
export const ShowSelectedOptions = ({options, onPress}: Choices) => (
  <ScrollView
    horizontal
    showsHorizontalScrollIndicator={false}
    keyboardShouldPersistTaps="handled"
    style={styles.strip}
    contentContainerStyle={styles.chips}
  >
    {options
      .filter(({selected}) => selected)
      .map(option => {
        const label = labelOf(option, 'short_name', 'exam_short_name', 'name', 'value')
        return (
          <PressableFade
            key={option.id}
            accessibilityLabel={`Remove ${label}`}
            activeOpacity={0.8}
            hitSlop={4}
            onPress={() => onPress(option)}
            style={[look.card, styles.chip]}
          >
            <Heading4 text={label} numberOfLines={1} style={styles.label} />
            <CloseIcon size={14} />
          </PressableFade>
        )
      })}
  </ScrollView>
)

/** The page's padding, into which the strip extends. */
const PAGE_PADDING = 24

const styles = StyleSheet.create({
  strip: {flexGrow: 0, height: 46, marginVertical: -8, marginHorizontal: -PAGE_PADDING},
  chips: {gap: 8, paddingHorizontal: PAGE_PADDING, paddingVertical: 4},
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    maxWidth: 240,
    paddingLeft: 8,
    paddingRight: 10,
    borderRadius: 8,
    borderColor: THEME_COLORS.SECONDARY_BUTTON_BORDER,
    backgroundColor: THEME_COLORS.SECONDARY_BUTTON_BACKGROUND,
  },
  label: {flexShrink: 1},
})
