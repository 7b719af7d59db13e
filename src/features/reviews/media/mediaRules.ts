const maxFiles = 20
const MB = 1_048_576
const maxSizeOfAllFiles = 50 * MB

/** Returns a warning if there are too many files, or too large ones. They can be sent all the same. */
export function validateFiles(files: readonly {size?: number}[]) {
  if (files.length > maxFiles) return `You can only upload up to ${maxFiles} files.`
  let total = 0
  // The size of images on the server is unknown. With one of them the total is NaN, which never exceeds the limit.
  for (const {size = Number.NaN} of files) {
    total += size
    if (total > maxSizeOfAllFiles) return `Total size of all files exceeds ${maxSizeOfAllFiles / MB} MB.`
  }
}

/** Returns a name that isn't taken yet: "photo.jpg" becomes "photo-2.jpg". */
export function uniqueName(name: string, taken: ReadonlySet<string>) {
  const [, start = '', ending = ''] = name.match(/^(.*?)(\.[^.]*)?$/s) ?? []
  let unique = name
  for (let copy = 2; taken.has(unique); copy++) unique = `${start}-${copy}${ending}`
  return unique
}

/** Returns how the review's forms name a file: its key in the storage, without the first folder. */
export const mediaPath = (key: string) => key.split('/').slice(1).join('/')
