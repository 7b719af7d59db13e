import type {ProfileOverview} from '../src/services/EditProfileService'
import {persisted} from './state'

/** The dashboard blocks that ask how relevant they are: colleges in India, colleges abroad, exams, articles. */
const BLOCKS = [1, 2, 3, 4]

/** What each student has judged. */
const judged = persisted<Record<string, number[]>>('feedback', {})

export function giveFeedback(userId: number, block: number) {
  judged[userId] = [...(judged[userId] ?? []), block]
}

/** Nobody is asked twice. */
export const blockFeedback = (userId: number): ProfileOverview['block_feedback'] =>
  BLOCKS.map(id => ({id, show_status: !judged[userId]?.includes(id)}))
