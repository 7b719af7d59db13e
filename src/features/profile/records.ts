/** The profile's records as its pages read them. A backend may leave anything out, or send null in its place. */
import {listOf} from '#/core/records'
import type {
  EducationHistory,
  EducationHistoryEntry,
  EducationPreferenceGroup,
  Option,
  Reply,
} from '#/services/EditProfileService'
import type {Requested} from '#/store/useRequest'

/** A request whose answer lacks what was asked for has failed: an empty page would offer to fill in what is there. */
export const ifThere = <Request extends Pick<Requested<unknown>, 'status'>>(
  request: Request,
  content: unknown,
) => (request.status === 'ready' && !content ? {...request, status: 'failed' as const} : request)

/** "Pune, Mumbai" */
export const namesOf = (options: Partial<Option>[] | null | undefined, separator = ', ') =>
  listOf(options)
    .flatMap(({name}) => name ?? [])
    .join(separator)

export function educationIn(reply?: Reply<EducationHistory>) {
  const {current_pursuing, past_education} = reply?.data?.response_json ?? {}
  return {current: listOf(current_pursuing), past: listOf(past_education)}
}

/** The preferences for colleges in India (5) or abroad (3); nothing where the server knows no such group. */
export const preferencesFor = (interest: number, groups?: EducationPreferenceGroup[] | null) =>
  listOf(groups).find(({id}) => Number(id) === interest)

/** A grade comes as a record. */
export const scoreOf = ({score}: EducationHistoryEntry) =>
  `${(score && typeof score === 'object' ? score.value : score) || ''}`

/** "Percentage: 88%" */
export function scoreLine(entry: EducationHistoryEntry, separator = ': ') {
  const score = scoreOf(entry)
  const grading = entry.grading_type?.name ?? ''
  return score && `${grading}${separator}${score}${grading === 'Percentage' ? '%' : ''}`
}

/** What an education still lacks, as an invitation to fill it in. */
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

/** The form reads a past education by its id. The current one may have none, and goes along as it is. */
export const editorParams = (entry: EducationHistoryEntry, isCurrent?: boolean) =>
  isCurrent ? {historyData: entry, historyId: entry.id, currently_pursuing: true} : {historyId: entry.id}
