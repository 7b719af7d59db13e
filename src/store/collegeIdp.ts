import {failed} from '#/core/backend'
import {type IdpQuestionnaire, IdpService} from '#/services/IdpService'
import {actions, lean, requestSlice, type} from './requestSlice'
import {body} from './requests'

const slice = requestSlice('CollegeIdpReducer', 'collegeIdp', {
  questionnaire: {
    flag: 'collegeIdpListLoading',
    data: 'collegeIdpList',
    error: 'collegeIdpListError',
    ...actions('getCollegeIdpData'),
    holds: type<Partial<IdpQuestionnaire>>(),
    shape: lean,
    idle: false,
  },
})

export const CollegeIdpReducer = slice.reducer

export const getCollegeIdpData = slice.request('questionnaire', {
  call: async (query: Parameters<typeof IdpService.getCollegeIdpData>[0]) => {
    const questionnaire = await IdpService.getCollegeIdpData(query)
    return questionnaire && !failed(questionnaire) ? {status: 200, data: questionnaire} : undefined
  },
  takes: body,
})
