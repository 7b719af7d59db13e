import {QuestionnaireScreen} from '../QuestionnaireScreen'
import {collegeQuestionnaire} from './collegeSteps'

const mba = collegeQuestionnaire({
  localSteps: ['exams', 'users_state_colleges', 'online_colleges'],
  maxOnline: 4,
})

export const MbaIdpHandler = () => <QuestionnaireScreen questionnaire={mba} />
