/** Ignores punctuation, so that "btech" finds "B.Tech". iPhones write ’ for every apostrophe. */
const plain = (text: string) => text.toLowerCase().replace(/[.'’]/g, '')

export type Search = <Option>(
  options: readonly Option[],
  wanted: string,
  text: (option: Option) => string,
) => readonly Option[]

/** The options that start with the text. */
export const searchBeginnings: Search = (options, wanted, text) =>
  options.filter(option => plain(text(option)).startsWith(plain(wanted)))

/** The options that contain the text. */
export const searchAnywhere: Search = (options, wanted, text) =>
  options.filter(option => plain(text(option)).includes(plain(wanted)))

/** The options that start with the text or, if there are none, those that contain it. */
export const searchOptions: Search = (options, wanted, text) => {
  const beginning = searchBeginnings(options, wanted, text)
  return beginning.length > 0 ? beginning : searchAnywhere(options, wanted, text)
}

/** The options that contain the text, in a long list: a single letter is ignored. */
export const searchAll: Search = (options, wanted, text) =>
  wanted.length < 2 ? options : searchAnywhere(options, wanted, text)
