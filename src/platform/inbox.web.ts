import {record} from './recorder'

/** A browser gets no messages. */
export async function countUnread(): Promise<number | undefined> {
  record('inbox.countUnread')
  return 0
}
