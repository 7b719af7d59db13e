import type {ScreenRequest} from '#/store/useRequest'
import {afterPendingChanges, changeProfile} from './useSection'

test('updates of a section wait for its reads, and reads for updates, but not for each other or for other sections', async () => {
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
  read(exams, 'read by another page')
  changeProfile(exams, () => work('exams saved'))
  read(exams, 'read again')
  read(jobs, 'read')
  await settle()
  expect(log).toEqual(['exams read', 'jobs read', 'exams read by another page'])
  ends['exams read']?.()
  await settle()
  expect(log).toHaveLength(3)
  ends['exams read by another page']?.()
  await settle()
  expect(log.slice(3)).toEqual(['exams saved'])
  ends['exams saved']?.()
  await settle()
  expect(log.slice(4)).toEqual(['exams read again'])
})
