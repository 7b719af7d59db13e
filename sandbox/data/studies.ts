/** The fields of study (streams), with their degrees and branches. */

interface Study {
  /**
   * Ties a study to its entries in NEIGHBOURS and streamNames, so it has to be unique and must
   * differ from ALL_STREAMS, 18. It is no array position: the ids run from 1 to 14 and then jump
   * to 19, so studies[14] has the id 19.
   */
  id: number
  name: string
  /**
   * Each degree is also a key for costOf and branchesFor, and its first letters decide
   * isPostgraduate. A changed spelling, such as 'BSc Nursing' for 'B.Sc Nursing', would silently
   * lose the special fee and the single branch and fall back to the defaults.
   */
  degrees: string[]
  /**
   * The names are looked up literally in TAUGHT by topicsOf, so a branch renamed here needs the
   * same new name there, in BRANCHES_OF and in the jobs. Otherwise its topics come back as an
   * empty list, without an error.
   */
  branches: string[]
  /** The fee for a year at a private college, in rupees. */
  fee: number
  /** The subjects of its entrance exams. */
  subjects: string[]
  /** Careers of graduates, with the branch that leads to each. */
  jobs: {career: string; branch: string}[]
  /**
   * Holds the same careers as jobs in the same order, since both come from one record: careers[i]
   * equals jobs[i].career.
   */
  careers: string[]
}

/**
 * Builds a Study from compact text. Lists are cut at a comma followed by a space, so no single
 * name may contain that pair; this is why a branch reads 'Banking and Insurance'. An empty
 * argument would give a list with one empty name, not an empty list. In jobs the career is the
 * key, so a career can occur only once per study, while two careers may share a branch:
 * 'accountants' and 'auditors' both lead to 'Accounting'.
 */
const study = (
  id: number,
  name: string,
  fee: number,
  degrees: string,
  branches: string,
  subjects: string,
  jobs: Record<string, string>,
): Study => ({
  id,
  name,
  fee,
  degrees: degrees.split(', '),
  branches: branches.split(', '),
  subjects: subjects.split(', '),
  jobs: Object.entries(jobs).map(([career, branch]) => ({career, branch})),
  careers: Object.keys(jobs),
})

/**
 * The order matters beyond display. It decides the order of neighboursOf and streamNames, and
 * degreeNames and branchNames number their entries by walking through this array. A degree or
 * branch inserted in the middle therefore shifts the ids of all new names after it, whereas one
 * appended to the last study leaves the existing ids alone. The explicit stream ids aren't
 * affected by the order.
 */
export const studies = [
  study(
    1,
    'Engineering',
    140_000,
    'B.Tech, M.Tech, B.E., Diploma',
    'Computer Science, Electronics and Communication, Mechanical Engineering, Civil Engineering, Electrical Engineering, Information Technology, Artificial Intelligence, Chemical Engineering, Aerospace Engineering, Biotechnology, Robotics',
    'Physics, Chemistry, Mathematics',
    {
      'software developers': 'Computer Science',
      'site engineers': 'Civil Engineering',
      'robotics engineers': 'Robotics',
      'energy consultants': 'Electrical Engineering',
    },
  ),
  study(
    2,
    'Management',
    310_000,
    'BBA, MBA, PGDM',
    'Finance, Marketing, Human Resources, Operations, Business Analytics, International Business, Entrepreneurship',
    'Quantitative Ability, Verbal Ability, Data Interpretation, Logical Reasoning',
    {
      'product managers': 'Operations',
      'brand managers': 'Marketing',
      'business analysts': 'Business Analytics',
      founders: 'Entrepreneurship',
    },
  ),
  study(
    3,
    'Medicine',
    850_000,
    'MBBS, MD, BDS, B.Sc Nursing, BPT',
    'General Medicine, General Surgery, Paediatrics, Dental Surgery, Nursing, Physiotherapy, Radiology',
    'Biology, Chemistry, Physics',
    {
      doctors: 'General Medicine',
      surgeons: 'General Surgery',
      'public health officers': 'Nursing',
      'medical researchers': 'Radiology',
    },
  ),
  study(
    4,
    'Law',
    160_000,
    'LLB, BA LLB, LLM',
    'Corporate Law, Criminal Law, Constitutional Law, Intellectual Property',
    'Legal Reasoning, English, Current Affairs, Logical Reasoning',
    {
      advocates: 'Criminal Law',
      judges: 'Constitutional Law',
      'company lawyers': 'Corporate Law',
      'policy advisers': 'Intellectual Property',
    },
  ),
  study(
    5,
    'Design',
    260_000,
    'B.Des, M.Des',
    'Fashion Design, Interaction Design, Product Design, Interior Design, Animation',
    'Drawing, Visual Perception, Design Awareness',
    {
      'interaction designers': 'Interaction Design',
      'fashion designers': 'Fashion Design',
      'set designers': 'Interior Design',
      animators: 'Animation',
    },
  ),
  study(
    6,
    'Commerce',
    52_000,
    'B.Com, M.Com',
    'Accounting, Banking and Insurance, Taxation, Economics, E-Commerce',
    'Accountancy, Business Studies, Economics, English',
    {
      accountants: 'Accounting',
      'tax advisers': 'Taxation',
      bankers: 'Banking and Insurance',
      auditors: 'Accounting',
    },
  ),
  study(
    7,
    'Science',
    48_000,
    'B.Sc, M.Sc',
    'Physics, Chemistry, Mathematics, Statistics, Microbiology, Data Science, Environmental Science',
    'Physics, Chemistry, Mathematics, Biology',
    {
      'laboratory scientists': 'Microbiology',
      statisticians: 'Statistics',
      'data scientists': 'Data Science',
      'science teachers': 'Physics',
    },
  ),
  study(
    8,
    'Arts',
    34_000,
    'BA, MA',
    'English, History, Psychology, Political Science, Sociology, Geography',
    'English, General Knowledge, Reasoning',
    {
      'civil servants': 'Political Science',
      editors: 'English',
      counsellors: 'Psychology',
      'museum curators': 'History',
    },
  ),
  study(
    9,
    'Pharmacy',
    110_000,
    'B.Pharm, M.Pharm, D.Pharm',
    'Pharmaceutics, Pharmacology, Drug Analysis',
    'Chemistry, Biology, Pharmacology',
    {
      pharmacists: 'Pharmaceutics',
      'drug inspectors': 'Drug Analysis',
      'clinical researchers': 'Pharmacology',
      'quality analysts': 'Drug Analysis',
    },
  ),
  study(
    10,
    'Architecture',
    190_000,
    'B.Arch, M.Arch',
    'Urban Design, Landscape Architecture, Building Conservation',
    'Drawing, Mathematics, Visual Reasoning',
    {
      architects: 'Urban Design',
      'town planners': 'Urban Design',
      'landscape architects': 'Landscape Architecture',
      'conservation experts': 'Building Conservation',
    },
  ),
  study(
    11,
    'Hospitality',
    120_000,
    'BHM, MHM',
    'Hotel Management, Culinary Arts, Travel and Tourism',
    'English, Service Aptitude, Reasoning, General Knowledge',
    {
      'hotel managers': 'Hotel Management',
      chefs: 'Culinary Arts',
      'event planners': 'Hotel Management',
      'travel consultants': 'Travel and Tourism',
    },
  ),
  study(
    12,
    'Computer Applications',
    85_000,
    'BCA, MCA',
    'Software Development, Cloud Computing, Cyber Security, Data Analytics',
    'Mathematics, Computer Awareness, Reasoning',
    {
      'app developers': 'Software Development',
      'cloud engineers': 'Cloud Computing',
      'security analysts': 'Cyber Security',
      testers: 'Software Development',
    },
  ),
  study(
    13,
    'Media',
    130_000,
    'BJMC, MJMC',
    'Journalism, Film Making, Advertising, Public Relations',
    'English, Current Affairs, Media Awareness',
    {
      reporters: 'Journalism',
      'film editors': 'Film Making',
      copywriters: 'Advertising',
      'podcast producers': 'Journalism',
    },
  ),
  study(
    14,
    'Agriculture',
    60_000,
    'B.Sc Agriculture, M.Sc Agriculture',
    'Agronomy, Horticulture, Soil Science',
    'Biology, Chemistry, Agriculture',
    {
      'farm managers': 'Agronomy',
      'soil scientists': 'Soil Science',
      'food inspectors': 'Horticulture',
      'seed breeders': 'Agronomy',
    },
  ),
  study(
    19,
    'Education',
    45_000,
    'B.Ed, M.Ed, D.El.Ed',
    'Early Childhood, Special Education, School Leadership',
    'Teaching Aptitude, Reasoning, English, General Knowledge',
    {
      'school teachers': 'Early Childhood',
      'special educators': 'Special Education',
      'curriculum designers': 'School Leadership',
      'school heads': 'School Leadership',
    },
  ),
]

/** Further streams that a college with this main stream may teach. */
const NEIGHBOURS: Record<number, number[]> = {
  1: [12, 7, 2],
  2: [6, 12, 11],
  3: [9, 7],
  4: [8, 6, 2],
  5: [10, 13, 8],
  6: [2, 12, 8],
  7: [12, 14, 9],
  8: [13, 19, 6],
  9: [7, 14],
  10: [5, 1],
  11: [2, 6],
  12: [7, 2, 6],
  13: [8, 5],
  14: [7, 9],
  19: [8, 7],
}
/**
 * Filters the studies instead of mapping the ids, so the result follows the order of studies and
 * not that of the list: for stream 1 the list is 12, 7, 2, but the result is Management, Science,
 * Computer Applications. A stream without an entry, such as ALL_STREAMS, gives an empty array
 * because the optional call yields undefined. The relation isn't mutual: 1 names 7, but 7 doesn't
 * name 1.
 */
export const neighboursOf = (stream: number) => studies.filter(({id}) => NEIGHBOURS[stream]?.includes(id))

/** The branches of degrees that don't have all branches of their stream. */
const BRANCHES_OF: Record<string, string[]> = {
  MBBS: ['General Medicine', 'General Surgery'],
  MD: ['General Medicine', 'Paediatrics', 'Radiology'],
  BDS: ['Dental Surgery'],
  'B.Sc Nursing': ['Nursing'],
  BPT: ['Physiotherapy'],
}
/**
 * A degree listed in BRANCHES_OF wins over the stream: 'BDS' gives only 'Dental Surgery', while
 * 'B.Tech' gives all eleven branches of Engineering. The degree isn't checked against the study
 * passed in, so both have to belong together. The result is the stored array itself and not a
 * copy; sorting or changing it in place would alter the data for every later caller.
 */
export const branchesFor = (degree: string, {branches}: Study) => BRANCHES_OF[degree] ?? branches

/** A degree's fee relative to that of its stream. */
const COSTS: Record<string, number> = {
  Diploma: 0.45,
  'D.Pharm': 0.7,
  'D.El.Ed': 0.7,
  'M.Tech': 1.1,
  MD: 1.3,
  BDS: 0.6,
  'B.Sc Nursing': 0.14,
  BPT: 0.12,
  PGDM: 1.5,
  MBA: 1.4,
  BBA: 0.6,
}
/**
 * Returns a factor to multiply with the stream's fee, not an amount. A listed degree takes its own
 * factor even if it is postgraduate: 'M.Tech' costs 1.1 × 140,000 = 154,000 rupees. An unlisted
 * one takes 1.25 if postgraduate, so 'M.Sc' costs 1.25 × 48,000 = 60,000, and otherwise 1. The
 * pattern behind isPostgraduate is set further down, so this can't be called while the module is
 * still loading above it.
 */
export const costOf = (degree: string) => COSTS[degree] ?? (isPostgraduate(degree) ? 1.25 : 1)

/** The listing's default stream if the student's own is unknown. */
export const ALL_STREAMS = 18

/**
 * 'All streams' is put in first, so it also comes first when the map is iterated. A study with the
 * id 18 would overwrite that name, since a later entry with the same key wins. The "as const"
 * keeps each pair a tuple of number and string, which the Map constructor needs for its types.
 */
export const streamNames = new Map([
  [ALL_STREAMS, 'All streams'],
  ...studies.map(({id, name}) => [id, name] as const),
])

/** Returns the different names by ids, which start at 1. */
const numbered = (names: string[]) => new Map([...new Set(names)].map((name, index) => [index + 1, name]))
/**
 * Numbers the degrees over all streams in order of first appearance: 'B.Tech' is 1, 'Diploma' is
 * 4, and Management continues with 'BBA' as 5. The ids depend on position only, so they hold just
 * as long as the order of the data does.
 */
export const degreeNames = numbered(studies.flatMap(({degrees}) => degrees))
/**
 * Branches are counted separately from degrees, so the same number means different things in the
 * two maps: 5 is 'Electrical Engineering' here, but 'BBA' in degreeNames. A name used by two
 * streams would get a single id, that of its first appearance.
 */
export const branchNames = numbered(studies.flatMap(({branches}) => branches))

/**
 * Swaps keys and values for lookups by name. No entry gets lost because numbered has already
 * removed duplicate names; with a repeated name the last id would win.
 */
const inverted = (names: Map<number, string>) => new Map([...names].map(([id, name]) => [name, id]))
/**
 * Built once on loading, so that degreeId needs no search through degreeNames for each call. It
 * has to come after degreeNames, whose entries it copies.
 */
const degreeIds = inverted(degreeNames)
/**
 * Like degreeIds, a snapshot taken on loading: a name added to branchNames later would not be
 * found here.
 */
const branchIds = inverted(branchNames)
/**
 * Gives 0 for an unknown name, which can't be mistaken for a degree since numbering starts at 1.
 * The match is exact, including case and dots: 'MBA' gives 6, but 'mba' gives 0.
 */
export const degreeId = (name: string) => degreeIds.get(name) ?? 0
/**
 * Follows the same rule as degreeId: 'Robotics' gives 11, the last branch of Engineering, and a
 * name that no study lists gives 0. Callers have to treat 0 as "none", because branchNames has no
 * entry for it.
 */
export const branchId = (name: string) => branchIds.get(name) ?? 0

/**
 * Anchored at the start, so only the beginning of a degree counts: 'M.Tech' matches by its dot,
 * 'MCA' by its second capital, 'PGDM' by 'PG'. 'LLM' is spelled out because 'LLB' shares its first
 * two letters and must not match. 'Masters' needs its own alternative too, as its second letter is
 * a small one. Without the g flag the pattern keeps no position between calls, so repeated tests
 * give the same answer.
 */
const POSTGRADUATE = /^(M\.|M[A-Z]|PG|LLM|PhD|Masters|Graduate)/
/**
 * 'MBBS' starts with two capitals like 'MBA' and would match the pattern, but it is a first
 * degree, so it is taken out by name. Without this, costOf would charge it 1.25 instead of 1 times
 * the fee of Medicine, that is 1,062,500 instead of 850,000 rupees. Any new first degree that
 * starts with M and a capital needs the same exception.
 */
export const isPostgraduate = (degree: string) => POSTGRADUATE.test(degree) && degree !== 'MBBS'
