/*
 * Fills the listing and filter slots for Indian colleges. The groups come from `collegeListings`,
 * so a change there changes this slice too; only the slice's names and the two service calls are
 * set here.
 */
import {ListingIndianCollege} from '#/services/ListingServices'
import {collegeListingGroups} from './collegeListings'
import {requestSlice} from './requestSlice'
import {body} from './requests'

const slice = requestSlice('indianCollegeListingReducer', 'IndianCollegeListing', collegeListingGroups)

export const indianCollegeListingReducer = slice.reducer
export const {clearCollegeListingData, clearFilterListingData} = slice.actions

export const getCollegeListingData = slice.request('listing', {
  call: ListingIndianCollege.getListingDataRepo,
  takes: body,
})
export const getCollegeFilterData = slice.request('filters', {
  call: ListingIndianCollege.getFilterDataRepo,
  takes: body,
})
