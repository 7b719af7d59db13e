/** The student's preferences for a stream, from the shortlist record. */
import {listOf} from '#/core/records'
import type {ShortlistRecord} from '#/services/DiscoverCommonService'

type StreamId = number | string | null
type Preferences = ShortlistRecord | null | undefined

/** Any value except "indian" means abroad. */
const areaOf = (kind: string) => (kind === 'indian' ? 'indian' : 'abroad')

/** The values whose keys contain the stream's id, as a whole number: "stream_140" isn't stream 14. */
function ofStream<Value>(byStream: Record<string, Value> | undefined, stream: StreamId | undefined): Value[] {
  if (stream == null) return []
  return Object.entries(byStream ?? {})
    .filter(([key]) => key.match(/\d+/g)?.includes(String(stream)))
    .map(([, value]) => value)
}

export const getFees = (
  kind: string,
  preferences: Preferences,
  abroadStream: StreamId = 1,
  indianStream?: StreamId,
) => {
  const area = areaOf(kind)
  return ofStream(preferences?.fees?.[`${area}_fees`], area === 'indian' ? indianStream : abroadStream)[0]
}

export const getMode = (
  kind: string,
  preferences: Preferences,
  abroadStream?: StreamId,
  indianStream?: StreamId,
) => {
  const area = areaOf(kind)
  return preferences?.mode?.[`${area}_mode`]?.[`stream_${area === 'indian' ? indianStream : abroadStream}`]
}

/** Comma-separated ids. */
export const getLocation = (
  kind: string,
  preferences: Preferences,
  abroadStream?: StreamId,
  indianStream?: StreamId,
) => {
  const area = areaOf(kind)
  const stream = area === 'indian' ? indianStream : abroadStream
  const places = listOf(ofStream(preferences?.location?.[`${area}_location`], stream).flat())
  return {
    city: places.map(({city_id}) => city_id).join(),
    state: places.map(({state_id}) => state_id).join(),
    country: places.map(({country_id}) => country_id).join(),
  }
}
