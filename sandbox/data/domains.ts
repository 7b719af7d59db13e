import type {UserDomainItem} from '../../src/services/AppApi'

/** The goals that a student can choose. */
export const domains: UserDomainItem[] = [
  {id: 18, name: 'www', domain: 'Indian colleges', url: '/www.quillora.com/'},
  {id: 16, name: 'studyabroad', domain: 'Study abroad', url: '/www.quillora.com/study-abroad'},
  {id: 15, name: 'school', domain: 'School', url: '/www.quillora.com/school'},
]
