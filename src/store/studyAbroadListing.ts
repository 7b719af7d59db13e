import {ListingStudyAbroad} from '#/services/ListingServices'
import {collegeListingGroups} from './collegeListings'
import {requestSlice} from './requestSlice'
import {body, nothing} from './requests'

const slice = requestSlice('studyAbroadListingReducer', 'StudyAbroadListing', collegeListingGroups, {
  rules: {otherwise: nothing},
})

export const studyAbroadListingReducer = slice.reducer
export const {clearCollegeListingData, clearFilterListingData} = slice.actions

export const getStudyAbroadListingData = slice.request('listing', {
  call: ListingStudyAbroad.getListingDataRepo,
  takes: body,
})
export const getStudyAbroadFilterData = slice.request('filters', {
  call: ListingStudyAbroad.getFilterDataRepo,
  takes: body,
})
