/*
 * Builds the Redux store from the reducers of all features, and exports the one that the app uses.
 * Each action goes through `rootReducer`, which normally passes the state on to `slices`. For
 * `CLEAR_STATE` it passes on only the pending deep link, so every other slice starts again from
 * its initial state.
 */
import {combineReducers, configureStore, type UnknownAction} from '@reduxjs/toolkit'
import {articleReducer} from './article'
import {baseServiceCommonReducer} from './baseCommon'
import {calendarReducer} from './calendar'
import {CLEAR_STATE} from './clearState'
import {commonCollegeServiceReducer} from './collegeCommon'
import {CollegeIdpReducer} from './collegeIdp'
import {dashboardCommonReducer} from './dashboardCommon'
import {deepLikUrlReducer} from './deepLink'
import {drafts, followDraftsElsewhere} from './drafts'
import {editProfileReducer} from './editProfile'
import {elibraryReducer} from './elibrary'
import {ExamReducer} from './exam'
import {indianCollegeListingReducer} from './indianCollegeListing'
import {userLoginReducer} from './login'
import {myQnaReducer} from './myQna'
import {newsReducer} from './news'
import {newsListingReducer} from './newsListing'
import {userOtpReducer} from './otp'
import {productsReducer} from './products'
import {ProfileTabReducer} from './profileTab'
import {sinceReset} from './requests'
import {userSignUpFields} from './signUpFields'
import {studyAbroadListingReducer} from './studyAbroadListing'
import {toggles} from './toggles'
import {updateProfileReducer} from './updateProfile'
import {userAuthCommonReducer} from './userAuthCommon'
import {writeReviewReducer} from './writeReview'

/**
 * The keys are the names in the state, and selectors read them directly, as in
 * `getState().myQnaReducer`. Renaming one changes `RootState` too.
 */
const slices = combineReducers({
  userOtpReducer,
  userLoginReducer,
  userSignUpFields,
  userAuthCommonReducer,
  updateProfileReducer,
  writeReviewReducer,
  CollegeIdpReducer,
  indianCollegeListingReducer,
  studyAbroadListingReducer,
  commonCollegeServiceReducer,
  baseServiceCommonReducer,
  myQnaReducer,
  newsListingReducer,
  newsReducer,
  ExamReducer,
  elibraryReducer,
  articleReducer,
  editProfileReducer,
  dashboardCommonReducer,
  deepLikUrlReducer,
  productsReducer,
  ProfileTabReducer,
  calendarReducer,
  drafts,
  toggles,
  sinceReset,
})

/**
 * Derived from `slices` and not from `rootReducer`, whose own parameter has this type. That would
 * be circular.
 */
export type RootState = ReturnType<typeof slices>

/** A pending deep link survives the resets during sign-in. */
const keptByReset = (state?: RootState) => state && {deepLikUrlReducer: state.deepLikUrlReducer}

/** For a reset, the reducers get no state, so each returns its initial one. */
export const rootReducer = (state: RootState | undefined, action: UnknownAction) =>
  slices(action.type === CLEAR_STATE ? keptByReset(state) : state, action)

/**
 * Each call returns a separate store, so tests can begin with fresh state.
 */
export const createAppStore = () =>
  configureStore({
    reducer: rootReducer,
    // The store holds whole answers and errors. These development checks would walk through all of them at every
    // action.
    middleware: defaults => defaults({serializableCheck: false, immutableCheck: false}),
  })

export const appStore = createAppStore()
// Runs once, when this module is first imported, and for this store only. Stores that tests create
// don't get it.
appStore.dispatch(followDraftsElsewhere)
export type AppDispatch = typeof appStore.dispatch
