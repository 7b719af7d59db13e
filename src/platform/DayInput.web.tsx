import {useLayoutEffect, useRef} from 'react'
import {StyleSheet, View} from 'react-native'
import {dateOf, EARLIEST, INVALID_DAY} from './days'
import type {DayInputProps} from './types'

const RESET = {flex: 1, minWidth: 0, border: 0, outline: 0, background: 'none'}

/**
 * The browser's date field, which shows the day in the user's locale. It also accepts invalid days. Those are passed on
 * when the field loses the focus, for the form to report.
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
  const field = useRef<HTMLInputElement>(null)
  // The backend may send a time, too, which the field doesn't accept.
  const day = (dateOf(value) && value?.slice(0, 10)) ?? ''
  // With React's `value`, the field would lose an incomplete day: React also sets the attribute, and Firefox then empties
  // the whole field.
  useLayoutEffect(() => {
    if (field.current && field.current.value !== day) field.current.value = day
  }, [day])
  const {color, fontFamily, fontSize} = StyleSheet.flatten(textStyle) ?? {}
  return (
    <View style={style}>
      <input
        ref={field}
        type="date"
        aria-label={label}
        min={earliest}
        max={latest}
        disabled={disabled}
        onChange={({target}) => {
          if (target.validity.valid) onChange(target.value)
        }}
        onBlur={({target}) => {
          const isDay = target.value ? dateOf(target.value) : !target.validity.badInput
          const entered = isDay ? target.value : INVALID_DAY
          if (entered !== day || value === INVALID_DAY) onChange(entered)
        }}
        style={{...RESET, color: String(color), fontFamily, fontSize}}
      />
    </View>
  )
}
