import type {PressableProps} from 'react-native'

const KEYS: Partial<Record<string, string>> = {
  link: 'Enter',
  checkbox: ' ',
  radio: ' ',
  switch: ' ',
  tab: ' ',
}

/**
 * Makes Enter open links, and the space bar press checkboxes, radio buttons, switches and tabs. React Native Web
 * supports both keys only for buttons, and leaves Enter on a link to the browser, which only knows real `<a>` elements.
 */
export function pressedByKey({accessibilityRole, disabled, onPress}: PressableProps): object {
  const key = KEYS[accessibilityRole ?? '']
  if (!key || disabled || !onPress) return {}
  const onKeyDown = (event: KeyboardEvent) => {
    if (event.key !== key || event.repeat) return
    // Otherwise the space bar would also scroll the page, and a card around a link would be pressed, too.
    event.preventDefault()
    event.stopPropagation()
    ;(event.currentTarget as HTMLElement).click()
  }
  return {onKeyDown}
}
