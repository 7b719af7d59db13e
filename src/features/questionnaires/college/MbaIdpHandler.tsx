import {QuestionnaireScreen} from '../QuestionnaireScreen'
import {aboutColleges} from './collegeSteps'

const mba = aboutColleges({
  localSteps: ['exams', 'users_state_colleges', 'online_colleges'],
  online: {most: 4, calms: true},
})

export const MbaIdpHandler = () => <QuestionnaireScreen questionnaire={mba} />
