const maxFiles = 20
const MB = 1_048_576
const maxSizeOfAllFiles = 50 * MB

/** Says when there is too much. It only warns: what was chosen stays, and can be sent. */
export function validateFiles(files: readonly {size?: number}[]) {
  if (files.length > maxFiles) return `You can only upload up to ${maxFiles} files.`
  let total = 0
  // Nobody knows how large the images are that the server has already: with one of them there is no total.
  for (const {size = Number.NaN} of files) {
    total += size
    if (total > maxSizeOfAllFiles) return `Total size of all files exceeds ${maxSizeOfAllFiles / MB} MB.`
  }
}

/** A name that none of the others has: "photo.jpg" becomes "photo-2.jpg". */
export function uniqueName(name: string, taken: ReadonlySet<string>) {
  const [, start = '', ending = ''] = name.match(/^(.*?)(\.[^.]*)?$/s) ?? []
  let unique = name
  for (let copy = 2; taken.has(unique); copy++) unique = `${start}-${copy}${ending}`
  return unique
}

/** The review's forms name a file by its place in the storage, without the first part of the path. */
export const mediaPath = (key: string) => key.split('/').slice(1).join('/')
