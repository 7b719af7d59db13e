import type {Option} from '#/services/EditProfileService'

/** Labels by the first level that they apply to. */
const BANDS: [first: number, label: (name: string) => string][] = [
  [30, name => `${name} - Advanced Masters / Doctorate`],
  [29, name => `${name} - PG Complete`],
  [26, name => `${name} - PG Degree/ Post Graduation`],
  [23, name => `${name} - PG Diploma/ Post Graduation`],
  [22, name => `${name} - Graduation Complete`],
  [17, name => `${name} - UG Degree/ Graduation`],
  [14, name => `${name} - After 10th/ UG Diploma`],
  [0, name => `School - ${name}`],
]

/** Returns the level's name with its kind of education, since several have a "1st Year". */
export const educationLevelValue = (level?: Partial<Option>) =>
  (level?.id != null && BANDS.find(([first]) => Number(level.id) >= first)?.[1](`${level.name ?? ''}`)) || ''
