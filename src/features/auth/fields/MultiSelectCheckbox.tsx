import {View} from 'react-native'
import type {FieldOption} from '#/core/AppApi'
import type {KnownValues} from '#/store/signUpFields'
import {Heading4} from '#/ui/Text'
import {CustomCheckbox} from './CustomCheckbox'
import {OptionsAwaited} from './OptionsAwaited'
import type {ProfileFieldDef, SelectedField} from './profileFields'
import {useStoredOptions} from './useStoredOptions'

interface Props {
  field: ProfileFieldDef
  /** The form's answers, which hold what is ticked here. */
  selectedFields: SelectedField[]
  prefilledData?: KnownValues
  /** Told all that is ticked, in the order in which it was. */
  onSelect: (ticked: FieldOption[]) => void
}

/** A question of a form with any number of answers. */
export function MultiSelectCheckbox({field, selectedFields, prefilledData, onSelect}: Props) {
  const {groups, isLost, load} = useStoredOptions(field, prefilledData, selectedFields)
  const ticked = selectedFields.find(answer => answer.field === field.name)?.values ?? []

  return (
    <View>
      <Heading4 text={field.placeholder} />
      {!groups && <OptionsAwaited isLost={isLost} load={load} />}
      {groups
        ?.flatMap(({options}) => options)
        .map(option => {
          const others = ticked.filter(({preference_id}) => preference_id !== option.preference_id)
          return (
            <CustomCheckbox
              key={option.preference_id}
              text={option.value}
              isTicked={others.length < ticked.length}
              onSelect={isTicked => onSelect(isTicked ? [...others, option] : others)}
            />
          )
        })}
    </View>
  )
}
