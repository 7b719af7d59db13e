/** The sections of a student's profile that have several entries: education, exams, preferences, work. */
import type {FastifyRequest} from 'fastify'
import {type Account, signedInUser} from './accounts'
import {HttpError} from './service'
import {persisted} from './state'

/** Returns the signed-in student, or throws a 403 if the request is for another student's data. */
export function ownerOf(request: FastifyRequest): Account {
  const user = signedInUser(request)
  const {user_id} = (request.body ?? request.query) as {user_id?: unknown}
  if (Number(user_id) !== user.id) throw new HttpError(403, 'This is somebody else’s profile.')
  return user
}

interface Entry {
  id: number
}

/**
 * Stores a section's entries. An update doesn't name its entry: it changes the one that was requested last, or adds one
 * if the whole list was requested since.
 */
export function profileSection<Content extends object>(
  name: string,
  initial: (user: Account) => Content[] = () => [],
) {
  const entries = persisted<Record<string, (Content & Entry)[]>>(name, {})
  const readLast = persisted<Record<string, number>>(`${name}ReadLast`, {})

  const entriesOf = (user: Account) => {
    const own = entries[user.id] ?? initial(user).map((content, index) => ({...content, id: index + 1}))
    entries[user.id] = own
    return own
  }
  const find = (user: Account, id: unknown) => {
    const entry = entriesOf(user).find(known => known.id === Number(id))
    if (!entry) throw new HttpError(404, 'There is no such entry.')
    return entry
  }

  return {
    /** Returns the entries without counting as a request of the student's. */
    entriesOf,
    list(user: Account) {
      delete readLast[user.id]
      return entriesOf(user)
    },
    read(user: Account, id: unknown) {
      const entry = find(user, id)
      readLast[user.id] = entry.id
      return entry
    },
    save(user: Account, content: Content, id = readLast[user.id]) {
      const own = entriesOf(user)
      const place = own.findIndex(known => known.id === id)
      if (place < 0) own.push({...content, id: Math.max(0, ...own.map(known => known.id)) + 1})
      else own[place] = {...content, id: id as number}
    },
    remove(user: Account, id: unknown) {
      const own = entriesOf(user)
      own.splice(own.indexOf(find(user, id)), 1)
    },
  }
}

/** Returns the first options whose names contain the text. */
export const searchOptions = <Named extends {name: string}>(options: Named[], text = '') =>
  options.filter(({name}) => name.toLowerCase().includes(text.trim().toLowerCase())).slice(0, 50)
