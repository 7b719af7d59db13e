import {ClevertapEvents, type pushEvent} from '#/core/analytics'
import {isSet} from '#/core/records'
import type {Exam} from '#/services/Exam'
import type {College} from '#/services/ListingServices'

type Id = number | string

/** What can be bookmarked, with the fields that bookmarks need. */
export interface Things {
  indian_college: Pick<College, 'college_id' | 'displayName'>
  abroad_college: Pick<College, 'college_id' | 'displayName'>
  exam: Pick<Exam, 'exam_id' | 'exam_name' | 'shortlisted'>
  article: {id: Id; title?: string}
  webinar: {entity_id: Id; entity_name?: string; is_shortlisted?: boolean}
}
export type SavedKind = keyof Things

export interface KindRules<Thing> {
  idOf: (thing: Thing) => Id
  nameOf: (thing: Thing) => string
  /** Whether the thing's own flag marks it as saved. Only counts while there is no shortlist record with its kind. */
  isMarked?: (thing: Thing) => boolean
  /** The names of both actions and of the kind in the statistics. */
  statistics?: {save: string; remove: string; entity_type: string}
  /** The analytics event of a save. */
  event?: (thing: Thing) => Parameters<typeof pushEvent>
  /** The notices after a save and a removal. */
  saved?: string
  removed?: string
}

const COLLEGE = {
  idOf: ({college_id}: Things['indian_college']) => college_id,
  nameOf: ({displayName}: Things['indian_college']) => displayName || 'The college',
  saved: 'College shortlisted! Find it in My Activities',
  removed: 'College removed from shortlist',
}

export const SAVED_KINDS: {[Kind in SavedKind]: KindRules<Things[Kind]>} = {
  indian_college: {
    ...COLLEGE,
    statistics: {save: 'college-shortlist', remove: 'college-un-shortlist', entity_type: 'college'},
    event: ({displayName}) => [ClevertapEvents.indian_college_shortlist, {college_name: displayName}],
  },
  abroad_college: {
    ...COLLEGE,
    statistics: {
      save: 'college-shortlist-abroad',
      remove: 'college-un-shortlist-abroad',
      entity_type: 'college',
    },
    event: ({displayName}) => [ClevertapEvents.abroad_college_shortlist, {college_name: displayName}],
  },
  exam: {
    idOf: ({exam_id}) => exam_id,
    nameOf: ({exam_name}) => exam_name || 'The exam',
    isMarked: ({shortlisted}) => isSet(shortlisted),
    statistics: {save: 'exam-shortlist', remove: 'exam-un-shortlist', entity_type: 'exam'},
    event: ({exam_name}) => [ClevertapEvents.exam_shortlist, {exam_name}],
    saved: 'Exam Shortlisted! Find it in My Activity',
    removed: 'Exam removed from shortlist',
  },
  article: {
    idOf: ({id}) => id,
    nameOf: ({title}) => title || 'The article',
    statistics: {save: 'article-shortlist', remove: 'article-un-shortlist', entity_type: 'article'},
    saved: 'Saved article updated! You can view in My activity',
    removed: 'Saved article updated! You can view in My activity',
  },
  webinar: {
    idOf: ({entity_id}) => entity_id,
    nameOf: ({entity_name}) => entity_name || 'The webinar',
    isMarked: ({is_shortlisted}) => isSet(is_shortlisted),
  },
}
