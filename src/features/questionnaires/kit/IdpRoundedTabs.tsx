import {StyleSheet, View} from 'react-native'
import {CheckIcon} from '#/ui/icons'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import type {Choices} from '../questionnaire'
import {Choice, labelOf} from './Choice'
import {look} from './look'

/** Pills, one below the other. */
export const IdpRoundedTabs = ({options, ...choice}: Choices) => (
  <View style={styles.tabs}>
    {options.map(option => {
      const label = labelOf(option, 'short_name', 'name', 'exam_short_name')
      return (
        <Choice
          key={option.id}
          {...choice}
          option={option}
          label={label}
          style={[look.card, styles.tab, option.selected && look.chosen]}
        >
          {option.selected && <CheckIcon color={COLORS.WHITE_COLOR} />}
          <CustomText numberOfLines={1} style={[styles.label, option.selected && look.white]}>
            {label}
          </CustomText>
        </Choice>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  tabs: {marginTop: 8, gap: 12},
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 20,
    borderRadius: 32,
  },
  label: {
    flex: 1,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.DARK_5,
  },
})
