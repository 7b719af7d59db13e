/** Reads fields of the profile's records, all of which may be missing or null. */
import {listOf} from '#/core/records'
import type {
  EducationHistory,
  EducationHistoryEntry,
  EducationPreferenceGroup,
  Option,
  Reply,
} from '#/services/EditProfileService'
import type {Requested} from '#/store/useRequest'

/** Marks a request as failed if its answer lacks the content: a form would otherwise show existing data as empty. */
export const failedIfMissing = <Request extends Pick<Requested<unknown>, 'status'>>(
  request: Request,
  content: unknown,
) => (request.status === 'ready' && !content ? {...request, status: 'failed' as const} : request)

/** Joins the names of options, like "Pune, Mumbai". */
export const namesOf = (options: Partial<Option>[] | null | undefined, separator = ', ') =>
  listOf(options)
    .flatMap(({name}) => name ?? [])
    .join(separator)

export function educationIn(reply?: Reply<EducationHistory>) {
  const {current_pursuing, past_education} = reply?.data?.response_json ?? {}
  return {current: listOf(current_pursuing), past: listOf(past_education)}
}

/** Returns the group of preferences for colleges in India (5) or abroad (3), if the server has sent it. */
export const preferencesFor = (interest?: number, groups?: EducationPreferenceGroup[] | null) =>
  listOf(groups).find(({id}) => Number(id) === interest)

/** Returns a score as text. The server sends grades as records. */
export const scoreOf = ({score}: EducationHistoryEntry) =>
  `${(score && typeof score === 'object' ? score.value : score) || ''}`

/** Returns a text like "Percentage: 88%". */
export function scoreLine(entry: EducationHistoryEntry, separator = ': ') {
  const score = scoreOf(entry)
  const grading = entry.grading_type?.name || 'Score'
  return score && `${grading}${separator}${score}${grading === 'Percentage' ? '%' : ''}`
}

/** Returns the label of the link that leads to the missing fields. */
export function generateMissingFieldsText(entry: EducationHistoryEntry, isCurrent = false) {
  const {institution, institution_type, degree, score, passing_year} = entry
  const missing = [
    !institution && (institution_type === 'school' ? 'School Name' : 'Institution Name'),
    isCurrent && institution_type === 'college' && !degree?.name && 'degree',
    !score && 'score',
    !passing_year && 'passing year',
  ].filter(Boolean)
  return missing.length > 0 ? `+Add ${missing.join(', ')}, and other fields` : ''
}

/**
 * Returns the form's route params. A past education is loaded by its id. The current one may have none, so it is
 * passed.
 */
export const editorParams = (entry: EducationHistoryEntry, isCurrent?: boolean) =>
  isCurrent ? {historyData: entry, historyId: entry.id, currently_pursuing: true} : {historyId: entry.id}
