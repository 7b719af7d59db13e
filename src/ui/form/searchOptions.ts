/** Ignores punctuation, so that "btech" finds "B.Tech". */
const plain = (text: string) => text.toLowerCase().replaceAll('.', '')

export type Search = <Option>(
  options: readonly Option[],
  wanted: string,
  text: (option: Option) => string,
) => readonly Option[]

/** The options that start with the text or, if there are none, those that contain it. */
export const searchOptions: Search = (options, wanted, text) => {
  const keep = (fits: (text: string) => boolean) => options.filter(option => fits(plain(text(option))))
  const beginning = keep(found => found.startsWith(plain(wanted)))
  return beginning.length > 0 ? beginning : keep(found => found.includes(plain(wanted)))
}

/** All options that contain the text, for choosing several. A single letter is ignored in a long list. */
export const searchAll = <Option>(
  options: readonly Option[],
  wanted: string,
  text: (option: Option) => string,
  fewestLetters = 2,
) =>
  wanted.length < fewestLetters
    ? options
    : options.filter(option => plain(text(option)).includes(plain(wanted)))
