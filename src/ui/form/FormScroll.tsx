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

/** Told which field is in use, whenever one is entered or typed in. Nobody listens outside such a page. */
export const FieldInUse = createContext<((field: HostInstance | null) => void) | undefined>(undefined)

/** Keeps a field in sight while it is in use. Its own listeners are heard, too. */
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

/** What belongs to a field stands around it: its label, its error. It shows, too, as far as there is room. */
const AROUND = 48

/**
 * Scrolls a page with fields. The one in use stays in sight, whatever takes room from the page: the keyboard, or a footer
 * that has more to say.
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
    // Of a field that is higher than the page any part will do: the line that is written may be anywhere.
    const y = Math.min(Math.max(offset, Math.min(atTop, atBottom)), Math.max(atTop, atBottom))
    if (Math.abs(y - offset) >= 1) page.current?.scrollTo({y})
  }

  // The page shrinks as slowly as an iPhone's keyboard rises, and until then it doesn't scroll to its end.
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
