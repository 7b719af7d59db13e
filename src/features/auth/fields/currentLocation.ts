interface Place {
  city?: string | null
  state?: string | null
  country?: string | null
}

/** Returns the student's location as one text for the backend, without unknown parts. Undefined if nothing is known. */
export const currentLocation = (answer?: {data?: Place | null} | null) =>
  [answer?.data?.city, answer?.data?.state, answer?.data?.country].filter(Boolean).join(',') || undefined
