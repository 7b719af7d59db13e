import type {PressableProps, TextProps} from 'react-native'

const CHOICES = ['checkbox', 'radio', 'switch', 'tab']

/** The toolkit presses only buttons with the space bar. Whoever uses a keyboard expects it of every choice. */
export function pressedBySpace({accessibilityRole, disabled, onPress}: PressableProps): PressableProps {
  if (disabled || !onPress || !CHOICES.includes(accessibilityRole ?? '')) return {}
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== ' ' || event.repeat) return
    // It would scroll the page as well.
    event.preventDefault()
    onPress(event as never)
  }
  return {onKeyDown} as PressableProps
}

/** Its texts can be reached by keyboard, but hear none of its keys. */
export function pressedByEnter({onPress}: TextProps): TextProps {
  if (!onPress) return {}
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== 'Enter' || event.repeat) return
    event.stopPropagation()
    ;(event.currentTarget as HTMLElement).click()
  }
  return {onKeyDown} as TextProps
}
