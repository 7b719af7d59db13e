import {lazy, Suspense, useState} from 'react'
import {Keyboard, Pressable} from 'react-native'
import {dateOf, dayOf} from './days'
import {pressedOnce} from './doubleTap'
import type {DayInputProps} from './types'

const Wheels = lazy(() => import('@react-native-community/datetimepicker'))

/** On iPhones the date picker is only a view, so it is shown in `Window`. "Done" submits the day. */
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
  Window,
}: DayInputProps) {
  const [isOpen, setOpen] = useState(false)
  const [shown, setShown] = useState(new Date())
  const close = () => setOpen(false)

  return (
    <>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${label}: ${words}`}
        disabled={disabled}
        onPress={pressedOnce(() => {
          // As in `useOptionSheet`.
          Keyboard.dismiss()
          setShown(dateOf(value) ?? dateOf(latest) ?? new Date())
          setOpen(true)
        })}
        style={style}
      >
        {children}
      </Pressable>
      <Window
        title={label}
        visible={isOpen}
        onClose={close}
        onDone={() => {
          onChange(dayOf(shown))
          close()
        }}
      >
        <Suspense>
          <Wheels
            mode="date"
            display="spinner"
            themeVariant="light"
            value={shown}
            minimumDate={dateOf(earliest)}
            maximumDate={dateOf(latest)}
            onValueChange={(_, date) => setShown(date)}
            // The wheels are narrower than the screen, whatever width a style sets.
            style={{alignSelf: 'center'}}
          />
        </Suspense>
      </Window>
    </>
  )
}
