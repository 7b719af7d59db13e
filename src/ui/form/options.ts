import {useTimedFlag} from '#/core/useTimedFlag'

/**
 * Options that are loaded. The result of `usePages` fits as it is; for `useRequest`, pick the list:
 *
 *   const fields = useRequest(getWorkFields, {user_id})
 *   const departments = {status: fields.status, rows: fields.data?.departments, retry: fields.reload}
 */
export interface LoadedOptions<Option> {
  status: 'loading' | 'ready' | 'failed'
  rows?: readonly Option[] | null
  /** Retries the failed request. */
  retry: () => unknown
  /** Loads the next page, if there are pages. */
  more?: () => unknown
  paging?: 'loading' | 'failed'
  /** Set if the last search has failed, so that the rows are stale. Retries it. */
  lostSearch?: false | (() => unknown)
  /** Changes when the list has to start at its top again. */
  result?: string | number
}

/** The options: a list, or one that is loaded. */
export type Options<Option> = readonly Option[] | LoadedOptions<Option>

export const loaded = <Option>(options: Options<Option>): LoadedOptions<Option> =>
  'status' in options ? options : {status: 'ready', rows: options, retry: () => {}}

/** The props about options that all such fields share. */
export interface OptionProps<Option> {
  text: (option: Option) => string
  /** Compares two options. By default, by their ids, or by value for texts and numbers. */
  isSame?: IsSame<Option>
}
type IsSame<Option> = (one: Option, other: Option) => boolean

const idOf = (option: unknown) =>
  typeof option === 'object' && option !== null && 'id' in option ? option.id : option
/** The backend sends the same id as a number or as a text. */
export const hasSameId = (one: unknown, other: unknown) => String(idOf(one)) === String(idOf(other))

interface Many<Option> {
  value: readonly Option[]
  onChange: (chosen: Option[]) => void
  most?: number
  /** The message for a tap beyond the maximum. */
  refusal?: string
  /** Milliseconds until it disappears. */
  refusalLasts?: number
  isSame?: IsSame<Option>
}

/** The props for choosing several options; `value` is in the order of the taps. */
export function useMany<Option>({
  value,
  onChange,
  most = Infinity,
  refusal,
  refusalLasts,
  isSame = hasSameId,
}: Many<Option>) {
  const [isRefused, setRefused] = useTimedFlag(refusalLasts)
  const isFull = value.length >= most
  const isChosen = (option: Option) => value.some(other => isSame(other, option))
  const remove = (option: Option) => onChange(value.filter(other => !isSame(other, option)))

  return {
    isChosen,
    refusal: isRefused && isFull && (refusal ?? `You can only select ${most} items`),
    remove,
    hideRefusal: () => setRefused(false),
    toggle(option: Option) {
      setRefused(isFull && !isChosen(option))
      if (isChosen(option)) remove(option)
      else if (!isFull) onChange([...value, option])
    },
  }
}
