import {StyleSheet, View} from 'react-native'
import type {FieldOption} from '#/core/AppApi'
import {CheckboxFilledSVG, CheckboxUnfilled} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {Heading3, Heading4} from '#/ui/Text'
import {COLORS} from '#/ui/theme'
import type {ProfileFieldDef, SelectedField} from './profileFields'
import {useStoredOptions} from './useStoredOptions'

interface Props {
  label?: string
  field: ProfileFieldDef
  /** The form's answers, which hold what is ticked here. */
  selectedFields?: SelectedField[]
  /** Told all that is ticked, in the order in which it was, or null. */
  onSelect: (ticked: FieldOption[] | null) => void
}

/** A question of a form with any number of answers. */
export function MultiSelectCheckbox({label, field, selectedFields, onSelect}: Props) {
  const {groups} = useStoredOptions(field)
  const options = groups?.flatMap(group => group.options)
  const ticked = selectedFields?.find(answer => answer.field === field.name)?.values ?? []
  const isTicked = ({preference_id}: FieldOption) =>
    ticked.some(option => option.preference_id === preference_id)

  function toggle(option: FieldOption) {
    const others = ticked.filter(({preference_id}) => preference_id !== option.preference_id)
    const next = isTicked(option) ? others : [...others, option]
    onSelect(next.length ? next : null)
  }

  return (
    <View style={styles.question}>
      <Heading4 text={label || 'Title text'} />
      {options?.map(option => (
        <PressableFade
          key={option.preference_id}
          accessibilityRole="checkbox"
          accessibilityState={{checked: isTicked(option)}}
          onPress={() => toggle(option)}
          style={styles.option}
        >
          <Heading3 text={option.value} style={styles.text} textStyle={styles.value} />
          {isTicked(option) ? <CheckboxFilledSVG /> : <CheckboxUnfilled />}
        </PressableFade>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  question: {marginTop: 32},
  option: {flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 40},
  text: {flex: 1},
  value: {color: COLORS.BLACK_COLOR},
})
