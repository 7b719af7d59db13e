interface Place {
  city?: string | null
  state?: string | null
  country?: string | null
}

/** Where the user is, as one text for the backend. A part that isn't known is left out, and so is the whole. */
export const currentLocation = (answer?: {data?: Place | null} | null) =>
  [answer?.data?.city, answer?.data?.state, answer?.data?.country].filter(Boolean).join(',') || undefined
