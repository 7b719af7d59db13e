import {listOf} from '#/core/records'
import {useStudent} from '#/core/useStudent'
import type {ScreenProps} from '#/navigation/routes'
import type {Reply, TargetedExamEntry} from '#/services/EditProfileService'
import {deleteTargetExam, fetchTargetExam, fetchTargetExamField, updateTargetExam} from '#/store/editProfile'
import {idOf, optionFrom, optionOf, textAnswer, withChanges} from '../form/answers'
import {EntryForm} from '../form/EntryForm'
import {TargetedExamData} from '../form/fieldTables'
import {examScoreProblem} from '../form/scores'
import {type EntrySection, useEntry} from '../form/useEntry'

const exams: EntrySection<Reply<TargetedExamEntry[]>, TargetedExamEntry> = {
  entryName: 'exam',
  idName: 'targeted_exam_id',
  read: fetchTargetExam,
  save: updateTargetExam,
  remove: deleteTargetExam,
  delayMs: 2000,
  idsIn: reply => listOf(reply?.data?.response_json).map(({id}) => id),
  entryIn: reply => listOf(reply?.data?.response_json)[0],
  answersFrom: ({exam, sub_exam, grading_type, score, score_type, delete_button}) => ({
    exam: optionFrom(exam, exam?.exam_name),
    subExam: optionFrom(sub_exam, sub_exam?.exam_name),
    gradingType: optionFrom(grading_type, grading_type?.title),
    score: `${score ?? ''}`,
    scoreType: optionFrom(score_type, score_type?.title),
    delete_button,
  }),
}

/** The form of a target exam with its expected score. */
export function AddEditTargetExams({route}: ScreenProps<'EditTargetExam'>) {
  const student = useStudent()
  const entry = useEntry({student, section: exams, entryId: route.params.examId})
  const {answers} = entry
  const exam_id = idOf(answers.exam)

  return (
    <EntryForm
      entry={entry}
      fields={withChanges(TargetedExamData, {
        score: {error: examScoreProblem(textAnswer(answers.score), optionOf(answers.gradingType)?.name)},
      })}
      options={{
        request: fetchTargetExamField,
        searchName: 'search_text',
        query({name}) {
          if (name === 'exam') return {user_id: student?.id}
          return exam_id || name !== 'subExam' ? {exam_id} : undefined
        },
      }}
    />
  )
}
