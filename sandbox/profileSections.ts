/** The sections of a student's profile that hold several entries: education, exams, preferences, work. */
import type {FastifyRequest} from 'fastify'
import {type Account, signedInUser} from './accounts'
import {HttpError} from './service'
import {persisted} from './state'

/** The student who asks, for what nobody else may see or change. */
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
 * An update doesn't say which entry it is for. It changes the one that the student has read by itself, unless they
 * have read the whole list since: then it adds one.
 */
export function profileSection<Content extends object>(
  name: string,
  atStart: (user: Account) => Content[] = () => [],
) {
  const entries = persisted<Record<string, (Content & Entry)[]>>(name, {})
  const readLast = persisted<Record<string, number>>(`${name}ReadLast`, {})

  const entriesOf = (user: Account) => {
    const own = entries[user.id] ?? atStart(user).map((content, index) => ({...content, id: index + 1}))
    entries[user.id] = own
    return own
  }
  const find = (user: Account, id: unknown) => {
    const entry = entriesOf(user).find(known => known.id === Number(id))
    if (!entry) throw new HttpError(404, 'There is no such entry.')
    return entry
  }

  return {
    /** For the sandbox itself, which reads nothing. */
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

/** The options whose names hold a text, as far as a picker shows them. */
export const search = <Named extends {name: string}>(options: Named[], text = '') =>
  options.filter(({name}) => name.toLowerCase().includes(text.trim().toLowerCase())).slice(0, 50)
