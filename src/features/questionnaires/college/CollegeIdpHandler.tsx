import {QuestionnaireScreen} from '../QuestionnaireScreen'
import {collegeQuestionnaire} from './collegeSteps'

const college = collegeQuestionnaire({
  localSteps: ['exams', 'colleges_pan', 'users_state_colleges'],
  putsLocationsFirst: true,
  hasNoCollegeLimit: true,
  lastStepChecksPrevious: true,
})

export const CollegeIdpHandler = () => <QuestionnaireScreen questionnaire={college} />
