/** What can be studied: streams, their degrees, and the branches of each stream. */

interface Study {
  id: number
  name: string
  degrees: string[]
  branches: string[]
  /** What a year costs at a private college, in rupees. */
  fee: number
}

const study = (id: number, name: string, fee: number, degrees: string, branches: string): Study => ({
  id,
  name,
  fee,
  degrees: degrees.split(', '),
  branches: branches.split(', '),
})

export const studies = [
  study(
    1,
    'Engineering',
    140_000,
    'B.Tech, M.Tech, B.E., Diploma',
    'Computer Science, Electronics and Communication, Mechanical, Civil, Electrical, Information Technology, Artificial Intelligence, Chemical, Aerospace, Biotechnology, Robotics',
  ),
  study(
    2,
    'Management',
    310_000,
    'BBA, MBA, PGDM',
    'Finance, Marketing, Human Resources, Operations, Business Analytics, International Business, Entrepreneurship',
  ),
  study(
    3,
    'Medicine',
    850_000,
    'MBBS, MD, BDS, B.Sc Nursing, BPT',
    'General Medicine, General Surgery, Paediatrics, Dental Surgery, Nursing, Physiotherapy, Radiology',
  ),
  study(
    4,
    'Law',
    160_000,
    'LLB, BA LLB, LLM',
    'Corporate Law, Criminal Law, Constitutional Law, Intellectual Property',
  ),
  study(
    5,
    'Design',
    260_000,
    'B.Des, M.Des',
    'Fashion Design, Interaction Design, Product Design, Interior Design, Animation',
  ),
  study(
    6,
    'Commerce',
    52_000,
    'B.Com, M.Com',
    'Accounting, Banking and Insurance, Taxation, Economics, E-Commerce',
  ),
  study(
    7,
    'Science',
    48_000,
    'B.Sc, M.Sc',
    'Physics, Chemistry, Mathematics, Statistics, Microbiology, Data Science, Environmental Science',
  ),
  study(8, 'Arts', 34_000, 'BA, MA', 'English, History, Psychology, Political Science, Sociology, Geography'),
  study(9, 'Pharmacy', 110_000, 'B.Pharm, M.Pharm, D.Pharm', 'Pharmaceutics, Pharmacology, Drug Analysis'),
  study(
    10,
    'Architecture',
    190_000,
    'B.Arch, M.Arch',
    'Urban Design, Landscape Architecture, Building Conservation',
  ),
  study(11, 'Hospitality', 120_000, 'BHM, MHM', 'Hotel Management, Culinary Arts, Travel and Tourism'),
  study(
    12,
    'Computer Applications',
    85_000,
    'BCA, MCA',
    'Software Development, Cloud Computing, Cyber Security, Data Analytics',
  ),
  study(13, 'Media', 130_000, 'BJMC, MJMC', 'Journalism, Film Making, Advertising, Public Relations'),
  study(
    14,
    'Agriculture',
    60_000,
    'B.Sc Agriculture, M.Sc Agriculture',
    'Agronomy, Horticulture, Soil Science',
  ),
  study(
    19,
    'Education',
    45_000,
    'B.Ed, M.Ed, D.El.Ed',
    'Early Childhood, Special Education, School Leadership',
  ),
]

/** A listing begins with this stream when it doesn't know the student's own. */
export const ALL_STREAMS = 18

export const streamNames = new Map([
  [ALL_STREAMS, 'All streams'],
  ...studies.map(({id, name}) => [id, name] as const),
])

/** Names by id, numbered from 1 in the order of their first appearance. */
const numbered = (names: string[]) => new Map([...new Set(names)].map((name, index) => [index + 1, name]))
export const degreeNames = numbered(studies.flatMap(({degrees}) => degrees))
export const branchNames = numbered(studies.flatMap(({branches}) => branches))

const inverted = (names: Map<number, string>) => new Map([...names].map(([id, name]) => [name, id]))
const degreeIds = inverted(degreeNames)
const branchIds = inverted(branchNames)
export const degreeId = (name: string) => degreeIds.get(name) ?? 0
export const branchId = (name: string) => branchIds.get(name) ?? 0

const POSTGRADUATE = /^(M\.|M[A-Z]|PG|LLM|PhD|Masters|Graduate)/
export const isPostgraduate = (degree: string) => POSTGRADUATE.test(degree) && degree !== 'MBBS'
