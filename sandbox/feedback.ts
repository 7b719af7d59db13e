import type {ProfileOverview} from '../src/services/EditProfileService'
import {persisted} from './state'

/** The dashboard blocks that ask for feedback: colleges in India, colleges abroad, exams, articles. */
const BLOCKS = [1, 2, 3, 4]

/** The blocks that each student has given feedback on. */
const rated = persisted<Record<string, number[]>>('feedback', {})

export function giveFeedback(userId: number, block: number) {
  rated[userId] = [...(rated[userId] ?? []), block]
}

/** Returns which blocks still ask: each asks a student only once. */
export const blockFeedback = (userId: number): ProfileOverview['block_feedback'] =>
  BLOCKS.map(id => ({id, show_status: !rated[userId]?.includes(id)}))
