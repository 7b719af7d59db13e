/**
 * Writes the query of the listing-style endpoints, in the record's own order: a list is its elements joined by
 * commas, and what has no value is left out. Empty text, 0 and false are values.
 */
export const paramsSerializer = (params: object) =>
  Object.entries(params)
    .filter(([, value]) => value != null && !(Array.isArray(value) && value.length === 0))
    .map(([key, value]) => `${encodeURIComponent(key)}=${[value].flat().map(encoded).join(',')}`)
    .join('&')

const encoded = (value: unknown) => encodeURIComponent(String(value ?? ''))
