import {removeEmptyKeys} from '#/core/records'
import type {CollegesQuery, DiscoverFiltersQuery} from '#/services/DiscoverCommonService'
import type {Facts} from './facts'

/** The home page requests only as many entries as it shows. */
export const FOR_HOME = {origin: 'dashboard', limit: 18}

/** The student's data in every query for colleges in India. */
export const indianCollegesQuery = (facts: Facts): CollegesQuery => ({
  user_id: facts.user_id,
  stream: facts.hasIndianInterests ? facts.indianPrimaryStreamRelv : '',
  prefered_level: facts.preferredLevel,
  exam: facts.excludedIndianExamList,
  degree: facts.shortlistedIndianDegreeList,
  exclude_id: facts.excludedIndianCollegesList,
  city: facts.indian.city,
  state: facts.indian.state,
  ...FOR_HOME,
})

/** The same for colleges abroad. */
export const collegesAbroadQuery = (facts: Facts): CollegesQuery => ({
  user_id: facts.user_id,
  exam: facts.excludedAbroadExamList,
  stream: facts.abroadPrimaryStreamRelv,
  prefered_level: facts.preferredLevel,
  degree: facts.shortlistedAbroadDegreeList,
  exclude_id: facts.excludedAbroadCollegesList,
  country: facts.shortlistedCountryList,
  ...FOR_HOME,
})

/** For the request that answers the home page's tabs and the categories of exams. */
export const discoverFilters = (facts: Facts) =>
  removeEmptyKeys<DiscoverFiltersQuery>({
    user_id: facts.user_id,
    stream: facts.indianPrimaryStreamRelv,
    indian_stream: facts.indianPrimaryStreamRelv,
    abroad_stream: facts.abroadPrimaryStreamRelv,
    school_stream: facts.schoolStreams,
    online_stream: facts.onlineStreams,
    indian_primary: facts.indianPrimaryStream,
    abroad_primary: facts.abroadPrimaryStream,
    current_level: facts.currentLevel,
    prefered_level: facts.preferredLevel,
    origin: 'filters',
    user_preference: facts.userPreferences,
    exams: facts.excludedExamList,
    indian_exam: facts.excludedIndianExamList,
    shortlisted_degrees: facts.shortlistedDegreeList,
    indian_degree: facts.shortlistedIndianDegreeList,
    indian_branch: facts.excludedIndianSpecialisations,
    specializations: facts.excludedIndianSpecialisations,
    city: facts.indian.city,
    state: facts.indian.state,
    mode: facts.indian.mode,
    fee: facts.indian.fee,
    country: facts.shortlistedCountryList,
    indian_college: facts.excludedIndianCollegesList,
    abroad_college: facts.excludedAbroadCollegesList,
    shortlisted_abroad_colleges: facts.excludedAbroadCollegesList,
    article: facts.excludedArticleList,
    coachings: facts.excludedCoachingList,
  })
