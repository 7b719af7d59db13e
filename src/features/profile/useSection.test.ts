import type {ScreenRequest} from '#/store/useRequest'
import {afterPendingChanges, changeProfile} from './useSection'

test('updates and reads of one section run one after the other, without blocking other sections', async () => {
  const log: string[] = []
  const ends: Record<string, () => void> = {}
  const work = (name: string) => {
    log.push(name)
    return new Promise<void>(end => {
      ends[name] = end
    })
  }
  const sectionOf =
    (name: string): ScreenRequest<string, void> =>
    query =>
    () =>
      work(`${name} ${query}`).then(() => ({done: true, data: undefined}))
  const exams = sectionOf('exams')
  const jobs = sectionOf('jobs')
  const read = (section: typeof exams, query: string) =>
    void afterPendingChanges(section)(query)(jest.fn(), jest.fn())
  const settle = () => new Promise(setImmediate)

  read(exams, 'read')
  changeProfile(exams, () => work('exams saved'))
  read(exams, 'read again')
  read(jobs, 'read')
  await settle()
  expect(log).toEqual(['exams read', 'jobs read'])
  ends['exams read']?.()
  await settle()
  expect(log.slice(2)).toEqual(['exams saved'])
  ends['exams saved']?.()
  await settle()
  expect(log.slice(3)).toEqual(['exams read again'])
})
