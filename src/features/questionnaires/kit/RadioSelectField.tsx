import {StyleSheet, View} from 'react-native'
import {Heading4} from '#/ui/Text'
import {COLORS} from '#/ui/theme'
import type {Choices} from '../questionnaire'
import {Choice, labelOf} from './Choice'
import {MARK} from './look'

/** Options as a list of radio buttons. */
export const RadioSelectField = ({options, ...choice}: Choices) => (
  <View>
    {options.map(option => {
      const label = labelOf(option, 'name', 'value')
      return (
        <Choice key={option.id} {...choice} option={option} label={label} style={styles.row}>
          <View style={[styles.mark, option.selected && styles.marked]} />
          <Heading4 text={label} style={styles.label} />
        </Choice>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32},
  mark: {width: 15, height: 15, borderRadius: 8, borderWidth: 1.25, borderColor: COLORS.COLOR_GREY_18},
  marked: {borderWidth: 4, borderColor: MARK},
  label: {flex: 1},
})
