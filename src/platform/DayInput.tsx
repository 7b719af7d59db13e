import {Pressable} from 'react-native'
import {dateOf, dayOf} from './days'
import {pressedOnce} from './doubleTap'
import type {DayInputProps} from './types'

/** Opens Android's date picker dialog. */
export const DayInput = ({label, words, disabled, style, children, ...days}: DayInputProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`${label}: ${words}`}
    disabled={disabled}
    onPress={pressedOnce(() => open(days))}
    style={style}
  >
    {children}
  </Pressable>
)

async function open({
  value,
  onChange,
  earliest,
  latest,
}: Pick<DayInputProps, 'value' | 'onChange' | 'earliest' | 'latest'>) {
  const {DateTimePickerAndroid} = await import('@react-native-community/datetimepicker')
  DateTimePickerAndroid.open({
    mode: 'date',
    display: 'spinner',
    value: dateOf(value) ?? dateOf(latest) ?? new Date(),
    minimumDate: dateOf(earliest),
    maximumDate: dateOf(latest),
    onValueChange: (_, date) => onChange(dayOf(date)),
  })
}
