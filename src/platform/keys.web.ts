import type {PressableProps} from 'react-native'

const KEYS: Partial<Record<string, string>> = {
  link: 'Enter',
  checkbox: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
}

/**
 * Whoever uses a keyboard opens links with Enter and chooses with the space bar. The toolkit takes whatever has the role
 * of a link for a real one, which a browser presses by itself, and has the space bar for buttons alone.
 */
export function pressedByKey({accessibilityRole, disabled, onPress}: PressableProps): object {
  const key = KEYS[accessibilityRole ?? '']
  if (!key || disabled || !onPress) return {}
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== key || event.repeat) return
    // The space bar would scroll the page as well, and a card around a link would be pressed too.
    event.preventDefault()
    event.stopPropagation()
    ;(event.currentTarget as HTMLElement).click()
  }
  return {onKeyDown}
}
