import {QuestionnaireScreen} from '../QuestionnaireScreen'
import {aboutColleges} from './collegeSteps'

const mba = aboutColleges({
  localSteps: ['exams', 'users_state_colleges', 'online_colleges'],
  mostOnline: 4,
})

export const MbaIdpHandler = () => <QuestionnaireScreen questionnaire={mba} />
