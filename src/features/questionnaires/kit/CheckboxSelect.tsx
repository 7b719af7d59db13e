import {StyleSheet, View} from 'react-native'
import {CheckIcon} from '#/ui/icons'
import {Heading4} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import type {Choices} from '../questionnaire'
import {Choice, labelOf} from './Choice'
import {MARK} from './look'
import {FIRST_CITIES} from './SelectCitiesView'

/** Rows with a box to tick, for what comes after the tiles of `SelectCitiesView`. */
export const CheckboxSelect = ({options, heading = 'Popular', ...choice}: Choices & {heading?: string}) => (
  <View style={styles.list}>
    <Heading4 text={heading} style={styles.heading} textStyle={styles.bold} />
    {(options.length > FIRST_CITIES ? options.slice(FIRST_CITIES) : options).map(option => {
      const label = labelOf(option, 'name')
      return (
        <Choice key={option.id} {...choice} option={option} label={label} style={styles.row}>
          <Heading4 text={label} style={styles.label} textStyle={styles.text} />
          <View style={styles.box}>{option.selected && <CheckIcon size={16} color={MARK} />}</View>
        </Choice>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  list: {marginTop: 18},
  heading: {marginTop: 12},
  bold: {fontWeight: '700'},
  row: {flexDirection: 'row', alignItems: 'center', minHeight: 32, marginTop: 8},
  label: {flex: 1},
  text: {fontFamily: FONTS.POPPINS_MEDIUM},
  box: {
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 5,
    borderColor: THEME_COLORS.PURPLE_3,
  },
})
