import {useTimedFlag} from '#/core/useTimedFlag'

/**
 * Options that somebody loads. What `usePages` answers fits as it is, and a `useRequest` with its list picked out:
 *
 *   const fields = useRequest(getWorkFields, {user_id})
 *   const departments = {status: fields.status, rows: fields.data?.departments, retry: fields.reload}
 */
export interface LoadedOptions<Option> {
  status: 'loading' | 'ready' | 'failed'
  rows?: readonly Option[] | null
  /** Asks again for what was lost. */
  retry: () => unknown
  /** Where they come in pages: asks for the next. */
  more?: () => unknown
  paging?: 'loading' | 'failed'
  /** The rows are still those of an earlier search, since the last one was lost. This asks for it again. */
  lostSearch?: false | (() => unknown)
}

/** What there is to choose from: a list, or one that is still to come. */
export type Options<Option> = readonly Option[] | LoadedOptions<Option>

export const loaded = <Option>(options: Options<Option>): LoadedOptions<Option> =>
  'status' in options ? options : {status: 'ready', rows: options, retry: () => {}}

/** What fields of every kind want to know about their options. */
export interface OptionProps<Option> {
  text: (option: Option) => string
  /** Whether two records mean the same option. Without it, their ids tell, or the options are mere texts or numbers. */
  isSame?: IsSame<Option>
}
type IsSame<Option> = (one: Option, other: Option) => boolean

const idOf = (option: unknown) =>
  typeof option === 'object' && option !== null && 'id' in option ? option.id : option
/** The backend writes one and the same id now as a number, now as a text. */
export const hasSameId = (one: unknown, other: unknown) => String(idOf(one)) === String(idOf(other))

interface Many<Option> {
  value: readonly Option[]
  onChange: (chosen: Option[]) => void
  most?: number
  /** Said to whoever wants one too many. */
  refusal?: string
  /** Milliseconds after which that goes by itself. */
  refusalLasts?: number
  isSame?: IsSame<Option>
}

/** Several chosen options, in the order in which they were chosen. */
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
    toggle(option: Option) {
      setRefused(isFull && !isChosen(option))
      if (isChosen(option)) remove(option)
      else if (!isFull) onChange([...value, option])
    },
  }
}
