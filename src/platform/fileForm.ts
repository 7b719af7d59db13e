import type {PickedFile} from './types'

export type {PickedFile}

/**
 * Adds a file to a multipart form. The phones' forms take it by its address, which only the types don't know, and
 * read it while they are sent.
 */
export async function appendFile(form: FormData, field: string, {uri, name, type}: PickedFile) {
  form.append(field, {uri, name, type} as unknown as Blob)
}
