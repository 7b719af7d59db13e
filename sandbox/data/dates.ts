/** The dates of exams and colleges, on which the calendar, the web pages and the news are based. */
import {dayOf} from '../../src/platform/days'
import {dateText} from '../days'
import {SeededRandom} from '../random'

export interface DueDate {
  /** Like "2027-01-17". */
  day: string
  /** The calendar's name for it, like "Exam Date". */
  type: string
  description: string
  mode: string
  /** The day of the exam, or the first day of the session, to which the date belongs. */
  mainDay: string
}

/** `days` counts from the main day. */
type Stage = [days: number, type: string, description: string, mode: string]
const STAGES: Record<'exam' | 'college', Stage[]> = {
  exam: [
    [-84, 'Application Start Date', 'The forms open. Have a photo and your marks at hand.', 'Online'],
    [-42, 'Application End Date', 'The last day to apply. The fee is due by midnight.', 'Online'],
    [-12, 'Admit Card Date', 'The admit card can be downloaded. Check the centre and the time.', 'Online'],
    [0, 'Exam Date', 'The day of the exam. Gates close half an hour before it begins.', 'Offline'],
    [21, 'Result Date', 'Results and cut-offs come out.', 'Online'],
    [35, 'Counselling Date', 'Choose your seats in the first round of counselling.', 'Online'],
  ],
  college: [
    [-190, 'Application Start Date', 'Admissions for the next session begin.', 'Online'],
    [-110, 'Application End Date', 'The last day to hand in the application and all certificates.', 'Online'],
    [-95, 'Open Day Date', 'See the campus, and talk to those who study and teach there.', 'Offline'],
    [-66, 'Interview Date', 'Interviews of those who were shortlisted.', 'Offline'],
    [-38, 'Fee Payment Date', 'The first semester’s fee keeps the seat.', 'Online'],
    [0, 'Session Start Date', 'Classes begin with a day of welcome.', 'Offline'],
  ],
}
const [SUNDAY, MONDAY] = [0, 1]
const nextWeekday = (date: Date, weekday: number) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + ((weekday - date.getDay() + 7) % 7))

/**
 * Returns the dates from last year to the year after next, the earliest first. They repeat every year, so that some are
 * always upcoming. Exams are on Sundays, all other dates on working days.
 */
export function datesAround(kind: keyof typeof STAGES, name: string, dayOfYear: number, timesAYear = 1) {
  const {between} = new SeededRandom(`dates of ${name}`)
  const stages = STAGES[kind].map(([days, ...stage]) => ({days: days && days + between(-4, 4), stage}))
  const firstYear = new Date().getFullYear() - 1
  return Array.from({length: 4 * timesAYear}, (_, turn) => {
    const date = new Date(firstYear, 0, dayOfYear + Math.round((turn * 365.25) / timesAYear))
    const mainDay = nextWeekday(date, kind === 'exam' ? SUNDAY : MONDAY)
    // The rounds of a year overlap, so that the descriptions have to name theirs.
    const round = timesAYear > 1 ? `For the exam on ${dateText(mainDay.getTime())}. ` : ''
    return stages.map(({days, stage: [type, description, mode]}): DueDate => {
      const due = new Date(mainDay.getFullYear(), mainDay.getMonth(), mainDay.getDate() + days)
      const isFree = days !== 0 && due.getDay() === SUNDAY
      return {
        day: dayOf(isFree ? nextWeekday(due, MONDAY) : due),
        type,
        description: days ? round + description : description,
        mode,
        mainDay: dayOf(mainDay),
      }
    })
  })
    .flat()
    .sort((a, b) => a.day.localeCompare(b.day))
}
