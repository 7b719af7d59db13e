import {
  createContext,
  type Ref,
  useContext,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useRef,
} from 'react'
import {type HostInstance, Keyboard, ScrollView, type ScrollViewProps} from 'react-native'
import type {TextInputProps} from '#/ui/TextInput'

type Listeners = Pick<TextInputProps, 'onFocus' | 'onChange' | 'onBlur'>

/** Called with the focused field on focus and on each change. Undefined outside a `FormScroll`. */
export const FieldInUse = createContext<((field: HostInstance | null) => void) | undefined>(undefined)

/** Scrolls the focused field into view. Wraps the field's own listeners. */
export function useInSight({onFocus, onChange, onBlur}: Listeners): Listeners {
  const use = useContext(FieldInUse)
  if (!use) return {onFocus, onChange, onBlur}
  return {
    onFocus(event) {
      use(event.currentTarget)
      onFocus?.(event)
    },
    onChange(event) {
      use(event.currentTarget)
      onChange?.(event)
    },
    onBlur(event) {
      use(null)
      onBlur?.(event)
    },
  }
}

/** A margin around the field, for its label and its error. */
const AROUND = 48

/**
 * A scroll view for fields. It keeps the focused field visible when the keyboard opens or the footer grows.
 */
export function FormScroll({ref, onLayout, ...props}: ScrollViewProps & {ref?: Ref<ScrollView>}) {
  const page = useRef<ScrollView>(null)
  const field = useRef<HostInstance>(null)
  useImperativeHandle(ref, () => page.current as ScrollView, [])

  function showField() {
    const view = page.current?.getNativeScrollRef()
    if (!view || !field.current) return
    const room = view.getBoundingClientRect()
    const box = field.current.getBoundingClientRect()
    const offset = view.scrollTop
    const around = Math.min(AROUND, Math.max(0, (room.height - box.height) / 2))
    const atTop = offset + box.top - around - room.top
    const atBottom = offset + box.bottom + around - room.bottom
    // For a field higher than the page, any visible part is enough, since the cursor may be anywhere.
    const y = Math.min(Math.max(offset, Math.min(atTop, atBottom)), Math.max(atTop, atBottom))
    if (Math.abs(y - offset) >= 1) page.current?.scrollTo({y})
  }

  // On iPhones the page shrinks with the keyboard's animation, and can't scroll to its end before.
  const onKeyboard = useEffectEvent(showField)
  useEffect(() => {
    const listener = Keyboard.addListener('keyboardDidShow', () => onKeyboard())
    return () => listener.remove()
  }, [])

  return (
    <FieldInUse
      value={used => {
        field.current = used
        showField()
      }}
    >
      <ScrollView
        keyboardShouldPersistTaps="handled"
        {...props}
        ref={page}
        onLayout={event => {
          showField()
          onLayout?.(event)
        }}
      />
    </FieldInUse>
  )
}
