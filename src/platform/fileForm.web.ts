/*
 * Fetches the picked file's content first, since a browser's form can't take an address.
 */
import type {PickedFile} from './types'

export type {PickedFile}

export async function appendFile(form: FormData, field: string, {uri, name, type}: PickedFile) {
  const content = await (await fetch(uri)).blob()
  form.append(field, new File([content], name, {type}))
}
