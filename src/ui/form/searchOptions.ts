/** People write "btech" and mean "B.Tech". */
const plain = (text: string) => text.toLowerCase().replaceAll('.', '')

export type Search = <Option>(
  options: readonly Option[],
  wanted: string,
  text: (option: Option) => string,
) => readonly Option[]

/** The options that begin with a text or, if none does, those that hold it. */
export const searchOptions: Search = (options, wanted, text) => {
  const keep = (fits: (text: string) => boolean) => options.filter(option => fits(plain(text(option))))
  const beginning = keep(found => found.startsWith(plain(wanted)))
  return beginning.length > 0 ? beginning : keep(found => found.includes(plain(wanted)))
}

/** All that hold a text, for whoever may want several of them. In a long list a single letter tells too little. */
export const searchAll = <Option>(
  options: readonly Option[],
  wanted: string,
  text: (option: Option) => string,
  fewestLetters = 2,
) =>
  wanted.length < fewestLetters
    ? options
    : options.filter(option => plain(text(option)).includes(plain(wanted)))
