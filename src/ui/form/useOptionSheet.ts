import {useRef, useState} from 'react'
import {Keyboard} from 'react-native'
import {loaded, type Options} from './options'
import {type Search, searchOptions} from './searchOptions'

/**
 * Filters the options by a text, or a function that loads other options: called with "" when the sheet opens, and then
 * with the debounced text.
 */
export type OptionSearch = boolean | ((text: string, isOpening?: boolean) => unknown)

interface Searched<Option> {
  options: Options<Option>
  text: (option: Option) => string
  search?: OptionSearch
  /** The filter for a search in the app. */
  find?: Search
}

const REST_MS = 400

/** The state of a picker's sheet: whether it is open, the search text, and the options that match. */
export function useOptionSheet<Option>({options, text, search, find = searchOptions}: Searched<Option>) {
  const [isOpen, setOpen] = useState(false)
  const [typed, setTyped] = useState('')
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)
  const loadOptions = typeof search === 'function' ? search : undefined
  const list = loaded(options)
  const rows = list.rows ?? []
  // Keyboards add a space after a word that they suggest.
  const wanted = typed.trim()

  return {
    isOpen,
    open() {
      // Otherwise iPhones return to the field that was edited before when the sheet closes.
      Keyboard.dismiss()
      setTyped('')
      setOpen(true)
      if (loadOptions) loadOptions('', true)
      else if (list.status === 'failed') list.retry()
    },
    close() {
      clearTimeout(rest.current)
      setOpen(false)
    },
    list: {
      ...list,
      rows: loadOptions || !wanted ? rows : find(rows, wanted, text),
      result: loadOptions ? list.result : wanted,
    },
    search: !!search && {
      value: typed,
      onChangeText(now: string) {
        setTyped(now)
        clearTimeout(rest.current)
        if (loadOptions) rest.current = setTimeout(() => loadOptions(now.trim()), REST_MS)
      },
    },
  }
}
