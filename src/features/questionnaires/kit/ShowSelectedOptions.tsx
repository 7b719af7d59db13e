import {StyleSheet, View} from 'react-native'
import {CloseIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {Heading4, NAME_LINES} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import type {Choices} from '../questionnaire'
import {labelOf} from './Choice'
import {look} from './look'

/** The chosen options, which a tap removes. */
export const ShowSelectedOptions = ({options, onPress}: Choices) => (
  <View style={styles.chips}>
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
            <Heading4 text={label} numberOfLines={NAME_LINES} style={styles.label} />
            <CloseIcon size={14} />
          </PressableFade>
        )
      })}
  </View>
)

const styles = StyleSheet.create({
  chips: {flexDirection: 'row', flexWrap: 'wrap'},
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    maxWidth: '100%',
    marginRight: 8,
    marginBottom: 8,
    padding: 8,
    borderRadius: 8,
    borderColor: THEME_COLORS.SECONDARY_BUTTON_BORDER,
    backgroundColor: THEME_COLORS.SECONDARY_BUTTON_BACKGROUND,
  },
  label: {flexShrink: 1},
})
