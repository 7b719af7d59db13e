import {QuestionnaireScreen} from '../QuestionnaireScreen'
import {aboutColleges} from './collegeSteps'

const college = aboutColleges({
  localSteps: ['exams', 'colleges_pan', 'users_state_colleges'],
  putsLocationsFirst: true,
  isLenient: true,
  judgesLastByTheOneBefore: true,
})

export const CollegeIdpHandler = () => <QuestionnaireScreen questionnaire={college} />
