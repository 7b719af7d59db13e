import {useRef, useState} from 'react'
import {loaded, type Options} from './options'
import {type Search, searchOptions} from './searchOptions'

/**
 * A search over the options. A function is told the text in place of that, and changes the options: it hears "" when the
 * sheet opens, and then each text on which the typing rests.
 */
export type OptionSearch = boolean | ((text: string) => unknown)

interface Searched<Option> {
  options: Options<Option>
  text: (option: Option) => string
  search?: OptionSearch
  /** How the sheet searches by itself. */
  find?: Search
}

const REST_MS = 400

/** The sheet of a picker: whether it is open, what is typed there, and which options that leaves. */
export function useOptionSheet<Option>({options, text, search, find = searchOptions}: Searched<Option>) {
  const [isOpen, setOpen] = useState(false)
  const [typed, setTyped] = useState('')
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)
  const tell = typeof search === 'function' ? search : undefined
  const list = loaded(options)
  const rows = list.rows ?? []

  return {
    isOpen,
    open() {
      setTyped('')
      setOpen(true)
      if (tell) tell('')
      else if (list.status === 'failed') list.retry()
    },
    close() {
      clearTimeout(rest.current)
      setOpen(false)
    },
    list: {...list, rows: tell || !typed ? rows : find(rows, typed, text)},
    search: !!search && {
      value: typed,
      onChangeText(now: string) {
        setTyped(now)
        clearTimeout(rest.current)
        if (tell && now !== typed) rest.current = setTimeout(() => tell(now), REST_MS)
      },
    },
  }
}
