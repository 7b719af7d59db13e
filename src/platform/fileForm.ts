import type {PickedFile} from './types'

export type {PickedFile}

/** Adds a file to a multipart form. React Native takes it by its address, which the types of `FormData` don't know. */
export async function appendFile(form: FormData, field: string, {uri, name, type}: PickedFile) {
  form.append(field, {uri, name, type} as unknown as Blob)
}
