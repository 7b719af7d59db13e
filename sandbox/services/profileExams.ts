import type {TargetedExamEntry, TargetedExamUpdate} from '../../src/services/EditProfileService'
import {exams} from '../data/exams'
import {gradingTypes, named, numbered, scoreTypes} from '../data/profileOptions'
import {ownerOf, profileSection, searchOptions} from '../profileSections'
import {answer, HttpError, service} from '../service'

const options = exams.map(({row}) => ({id: row.exam_id, name: row.short_name ?? row.exam_name}))
/** The best-known exams have several papers. */
const papersOf = (exam: unknown) => {
  const place = exams.findIndex(({row}) => row.exam_id === Number(exam))
  return place >= 0 && place < 10 ? numbered('Paper 1, Paper 2', place * 2 + 1) : []
}
const gradingOf = gradingTypes.filter(({name}) => /^(Perc|Score|Marks|Rank)/.test(name))

const section = profileSection<Omit<TargetedExamEntry, 'id'>>('targetedExams')

const exam = (option?: {id: number | string; name: string}) =>
  option && {id: Number(option.id), exam_name: option.name}
const titled = (option?: {id: number | string; name: string}) =>
  option && {id: Number(option.id), title: option.name}

interface Query {
  targeted_exam_id?: string
  field?: string
  exam_id?: string
  search_text?: string
}

/** The student's target exams. */
export const profileExams = service('dashboard', app => {
  app.get<{Querystring: Query}>('/api/1/dashboard/targeted-exam/overview', async request => {
    const {targeted_exam_id: id} = request.query
    const user = ownerOf(request)
    return answer({response_json: id ? [section.read(user, id)] : section.list(user)})
  })

  app.get<{Querystring: Query}>('/api/1/dashboard/targeted-exam/fields', async ({query}) => {
    const {field = '', exam_id, search_text} = query
    const lists: Record<string, () => object[]> = {
      exam: () => searchOptions(options, search_text),
      sub_exam: () => papersOf(exam_id),
      grading_type: () => gradingOf,
      score_type: () => scoreTypes,
    }
    return answer({field, response_json: lists[field]?.() ?? []})
  })

  app.post<{Body: TargetedExamUpdate}>('/api/1/dashboard/targeted-exam/update', async request => {
    const user = ownerOf(request)
    const {exam: exam_id, sub_exam, grade_type, score, score_type} = request.body
    const chosen = named(options, exam_id)
    if (!chosen) throw new HttpError(400, 'There is no such exam.')
    section.save(user, {
      exam: exam(chosen),
      sub_exam: exam(named(papersOf(exam_id), sub_exam)),
      grading_type: titled(named(gradingOf, grade_type)),
      score: score ?? '',
      score_type: titled(named(scoreTypes, score_type)),
      delete_button: true,
    })
    return answer({})
  })

  app.delete<{Body: {targeted_exam_id: number}}>('/api/1/dashboard/targeted-exam/delete', async request => {
    section.remove(ownerOf(request), request.body.targeted_exam_id)
    return answer({})
  })
})
