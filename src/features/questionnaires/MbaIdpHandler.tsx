import {aboutColleges} from './collegeSteps'
import {QuestionnaireScreen} from './QuestionnaireScreen'

const mba = aboutColleges({
  localSteps: ['exams', 'users_state_colleges', 'online_colleges'],
  online: {most: 4, calms: true},
})

export const MbaIdpHandler = () => <QuestionnaireScreen questionnaire={mba} />
