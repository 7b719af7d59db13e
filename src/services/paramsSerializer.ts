/**
 * Serialises the query of the listings, in the record's order. Lists are comma-separated. Null, undefined and empty
 * lists are omitted, but not empty text, 0 and false.
 */
export const paramsSerializer = (params: object) =>
  Object.entries(params)
    .filter(([, value]) => value != null && !(Array.isArray(value) && value.length === 0))
    .map(([key, value]) => `${encodeURIComponent(key)}=${[value].flat().map(encoded).join(',')}`)
    .join('&')

const encoded = (value: unknown) => encodeURIComponent(String(value ?? ''))
