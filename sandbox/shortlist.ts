import type {FastifyRequest} from 'fastify'
import type {EntityShortlistRequest} from '../src/services/DiscoverCommonService'
import {userOf} from './accounts'
import {persisted} from './state'

type EntityType = EntityShortlistRequest['entity_type']
const TYPES: Record<EntityType, true> = {
  indian_college: true,
  abroad_college: true,
  exam: true,
  article: true,
  webinar: true,
}
export const isShortlistType = (type: string) => Object.hasOwn(TYPES, type)

/** The ids that each user has saved, the latest last. */
const shortlists = persisted<Record<string, Partial<Record<EntityType, number[]>>>>('shortlists', {})

export const shortlistOf = (userId: number, type: EntityType) => shortlists[userId]?.[type] ?? []

export function setShortlisted(userId: number, type: EntityType, ids: number[], isSaved: boolean) {
  const others = shortlistOf(userId, type).filter(id => !ids.includes(id))
  shortlists[userId] = {...shortlists[userId], [type]: isSaved ? [...others, ...ids] : others}
}

/** Returns the ids that the signed-in student has saved, or none without a login. */
export function savedBy(request: FastifyRequest, type: EntityType) {
  const user = userOf(request)
  return user ? shortlistOf(user.id, type) : []
}
