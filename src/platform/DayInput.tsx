import {Pressable} from 'react-native'
import {dateOf, dayOf} from './days'
import {pressedOnce} from './doubleTap'
import type {DayInputProps} from './types'

/** Android opens a window of its own. */
export function DayInput({
  label,
  words,
  value,
  onChange,
  earliest,
  latest,
  disabled,
  style,
  children,
}: DayInputProps) {
  async function open() {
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

  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={`${label}: ${words}`}
      disabled={disabled}
      onPress={pressedOnce(open)}
      style={style}
    >
      {children}
    </Pressable>
  )
}
