import {StyleSheet, View} from 'react-native'
import {PressableFade} from '#/ui/PressableFade'
import {Heading3} from '#/ui/Text'
import {Chip} from './Chip'
import {Field, type FieldProps} from './Field'
import {hasSameId, type OptionProps, type Options} from './options'
import {RadioMark} from './RadioMark'
import {WithOptions} from './WithOptions'

interface Props<Option> extends FieldProps, OptionProps<Option> {
  options: Options<Option>
  value?: Option | null
  onChange: (option: Option) => void
  /** A column, a row, or chips. */
  look?: 'rows' | 'line' | 'chips'
}

/** A group of radio buttons. For many options, use `Picker`. */
export function OneChoice<Option>({
  options,
  text,
  isSame = hasSameId,
  value,
  onChange,
  look = 'rows',
  ...field
}: Props<Option>) {
  const Choice = look === 'chips' ? Chip : Radio
  return (
    <Field {...field}>
      <WithOptions options={options}>
        {rows => (
          <View accessibilityRole="radiogroup" accessibilityLabel={field.label} style={styles[look]}>
            {rows.map(option => (
              <Choice
                key={text(option)}
                text={text(option)}
                isChosen={value != null && isSame(option, value)}
                onPress={() => onChange(option)}
              />
            ))}
          </View>
        )}
      </WithOptions>
    </Field>
  )
}

interface RadioProps {
  text: string
  isChosen: boolean
  onPress: () => void
}

const Radio = ({text, isChosen, onPress}: RadioProps) => (
  <PressableFade
    accessibilityRole="radio"
    accessibilityLabel={text}
    accessibilityState={{checked: isChosen}}
    onPress={onPress}
    hitSlop={2}
    style={styles.radio}
  >
    <RadioMark isChosen={isChosen} />
    <Heading3 text={text} style={styles.text} />
  </PressableFade>
)

const styles = StyleSheet.create({
  rows: {marginTop: 4},
  line: {flexDirection: 'row', gap: 10, marginTop: 4},
  chips: {flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8},
  radio: {flexDirection: 'row', alignItems: 'center', gap: 5, minHeight: 40, paddingRight: 16},
  text: {flexShrink: 1},
})
