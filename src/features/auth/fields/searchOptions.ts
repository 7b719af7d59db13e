import type {OptionGroup} from './useStoredOptions'

/** People write "btech" and mean "B.Tech". */
const plain = (text: string) => text.toLowerCase().replaceAll('.', '')

/** The options that begin with a text or, if none does, those that hold it. */
export function searchOptions(groups: OptionGroup[], text: string) {
  const wanted = plain(text)
  const keep = (fits: (value: string) => boolean) =>
    groups
      .map(group => ({...group, options: group.options.filter(({value}) => fits(plain(value)))}))
      .filter(({options}) => options.length > 0)

  const beginning = keep(value => value.startsWith(wanted))
  return beginning.length > 0 ? beginning : keep(value => value.includes(wanted))
}
