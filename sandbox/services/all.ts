/** All services of the sandbox. Add new ones here. */
import type {Service} from '../service'
import {accountDeletion, appFeedback} from './account'
import {activity} from './activity'
import {aiChat} from './aiChat'
import {articleDetail, articleListing} from './articles'
import {calendar, googleTokens} from './calendar'
import {campaigns} from './campaigns'
import {certificateQuestionnaire} from './certificateQuestionnaire'
import {college} from './college'
import {collegePages} from './collegePages'
import {customerAuth} from './customerAuth'
import {customerAuthSignUp} from './customerAuthSignUp'
import {dashboard} from './dashboard'
import {discover} from './discover'
import {ebooks} from './ebooks'
import {examPages} from './examPages'
import {examListing} from './exams'
import {ipLookUp} from './ipLookUp'
import {learningSite} from './learningSite'
import {listing} from './listing'
import {medicalQuestionnaire} from './medicalQuestionnaire'
import {newsService} from './news'
import {magazine, newsSite} from './newsSite'
import {partnerSite} from './partnerSite'
import {productPages} from './productPages'
import {productShop} from './products'
import {profileDetails} from './profileDetails'
import {profileEducation} from './profileEducation'
import {profileExams} from './profileExams'
import {profilePreferences} from './profilePreferences'
import {profileWork} from './profileWork'
import {publicApi} from './publicApi'
import {askedQuestions, questionsAndAnswers} from './qna'
import {questionnaires} from './questionnaires'
import {collegeReviews, reviewStorage} from './reviews'
import {searchService} from './search'
import {webSite} from './webSite'
import {webStories} from './webStories'

/**
 * The server reads this list twice: when its module loads, to build the patterns that recognise
 * the prefixes in paths and answers, and for each new sandbox, to register the routes. A service
 * that isn't listed therefore has no routes, and a prefix of its own isn't recognised either.
 * Several services may share a prefix, as activity, appFeedback and calendar do with "dashboard";
 * each still gets its own scope and hooks. But the same method and path twice under one prefix
 * makes fastify fail at the start. The order gives no priority, as the router prefers fixed paths
 * to parameters by itself.
 */
export const services: Service[] = [
  accountDeletion,
  activity,
  appFeedback,
  aiChat,
  articleDetail,
  articleListing,
  calendar,
  campaigns,
  certificateQuestionnaire,
  college,
  collegePages,
  collegeReviews,
  customerAuth,
  customerAuthSignUp,
  dashboard,
  discover,
  ebooks,
  examListing,
  examPages,
  googleTokens,
  ipLookUp,
  learningSite,
  listing,
  medicalQuestionnaire,
  productPages,
  productShop,
  magazine,
  newsService,
  newsSite,
  partnerSite,
  profileDetails,
  profileEducation,
  profileExams,
  profilePreferences,
  profileWork,
  publicApi,
  askedQuestions,
  questionsAndAnswers,
  questionnaires,
  reviewStorage,
  searchService,
  webSite,
  webStories,
]
