import {StyleSheet, View} from 'react-native'
import {Checkbox} from './Checkbox'
import {Chip} from './Chip'
import {Field, type FieldProps} from './Field'
import {type OptionProps, type Options, useMany} from './options'
import {WithOptions} from './WithOptions'

interface Props<Option> extends FieldProps, OptionProps<Option> {
  options: Options<Option>
  /** The chosen options, in the order of the taps. */
  value: readonly Option[]
  onChange: (ticked: Option[]) => void
  most?: number
  look?: 'rows' | 'chips'
}

/** A list of checkboxes. For many options, use `ManyPicker`. */
export function ManyChoices<Option>({
  options,
  text,
  isSame,
  value,
  onChange,
  most,
  look = 'rows',
  error,
  ...field
}: Props<Option>) {
  const {isChosen, toggle, refusal} = useMany({value, onChange, most, isSame})
  return (
    <Field {...field} error={refusal || error}>
      <WithOptions options={options}>
        {rows => (
          <View role="group" accessibilityLabel={field.label} style={look === 'chips' && styles.chips}>
            {rows.map(option =>
              look === 'chips' ? (
                <Chip
                  key={text(option)}
                  text={text(option)}
                  isChosen={isChosen(option)}
                  onPress={() => toggle(option)}
                  isOneOfMany
                />
              ) : (
                <Checkbox
                  key={text(option)}
                  label={text(option)}
                  value={isChosen(option)}
                  onChange={() => toggle(option)}
                />
              ),
            )}
          </View>
        )}
      </WithOptions>
    </Field>
  )
}

const styles = StyleSheet.create({
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8},
})
