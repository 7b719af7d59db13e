import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import type {DayInputProps} from './types'

/** Who types a year passes through others, of which the first is the year 1. */
const EARLIEST = '1900-01-01'

const PLAIN = {flex: 1, minWidth: 0, border: 0, outline: 0, background: 'none'}

/** The browser's own field, with the day as its reader is used to see it. */
export function DayInput({
  label,
  value,
  onChange,
  earliest = EARLIEST,
  latest,
  disabled,
  style,
  textStyle,
}: DayInputProps) {
  // Half a day is typed before the form hears of a whole one.
  const [typed, setTyped] = useState<string>()
  const {color, fontFamily, fontSize} = StyleSheet.flatten(textStyle) ?? {}
  return (
    <View style={style}>
      <input
        type="date"
        aria-label={label}
        // A backend may tell the time as well, which the field would take for no day at all.
        value={typed ?? value?.slice(0, 10) ?? ''}
        min={earliest}
        max={latest}
        disabled={disabled}
        onChange={({target}) => {
          setTyped(target.value)
          if (target.value && target.validity.valid) onChange(target.value)
        }}
        onBlur={() => setTyped(undefined)}
        style={{...PLAIN, color: String(color), fontFamily, fontSize}}
      />
    </View>
  )
}
