/** People write "btech" and mean "B.Tech". */
const plain = (text: string) => text.toLowerCase().replaceAll('.', '')

/** The options that begin with a text or, if none does, those that hold it. */
export function searchOptions<Option>(
  options: readonly Option[],
  wanted: string,
  text: (option: Option) => string,
): readonly Option[] {
  const keep = (fits: (text: string) => boolean) => options.filter(option => fits(plain(text(option))))
  const beginning = keep(found => found.startsWith(plain(wanted)))
  return beginning.length > 0 ? beginning : keep(found => found.includes(plain(wanted)))
}
