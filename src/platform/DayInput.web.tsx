import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {dateOf, EARLIEST, NO_DAY} from './days'
import type {DayInputProps} from './types'

const PLAIN = {flex: 1, minWidth: 0, border: 0, outline: 0, background: 'none'}

/**
 * The browser's own field, with the day as its reader is used to see it. It takes whatever is typed: the form hears of
 * what won't do when the student is done, and says so.
 */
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
  // A backend may tell the time as well, which the field would take for no day at all.
  const day = (dateOf(value) && value?.slice(0, 10)) ?? ''
  const {color, fontFamily, fontSize} = StyleSheet.flatten(textStyle) ?? {}
  return (
    <View style={style}>
      <input
        type="date"
        aria-label={label}
        value={typed ?? day}
        min={earliest}
        max={latest}
        disabled={disabled}
        onChange={({target}) => {
          setTyped(target.value)
          if (target.validity.valid) onChange(target.value)
        }}
        onBlur={({target}) => {
          setTyped(undefined)
          const isDay = target.value ? dateOf(target.value) : !target.validity.badInput
          const left = isDay ? target.value : NO_DAY
          if (left !== day || value === NO_DAY) onChange(left)
        }}
        style={{...PLAIN, color: String(color), fontFamily, fontSize}}
      />
    </View>
  )
}
