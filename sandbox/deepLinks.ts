import {newsCategories} from './data/news'

/** The screens that the app shows for pages of the product's web site. The first match counts. */
const PAGES: [page: RegExp, screen: string, params?: Record<string, string>][] = [
  [/^\/?$/, 'DiscoverScreen'],
  [/^\/colleges$/, 'CollegeListing'],
  [/^\/colleges\/[^/]+/, 'CollegeDetail'],
  [/^\/news\/?$/, 'NewsHome'],
  [
    new RegExp(`^/news/(latest|featured-news|${Object.keys(newsCategories).join('|')})(/[^/]+)?$`),
    'NewsListing',
  ],
  [/^\/news\/[^/]+$/, 'NewsDetail'],
  [/^\/exams$/, 'ExamListing'],
  [/^\/exams\/[^/]+/, 'ExamDetail'],
  [/^\/study-abroad$/, 'StudyAbroadListing'],
  [/^\/study-abroad\/[^/]+/, 'StudyAbroadDetail'],
  [/^\/questions\/ask$/, 'AskQnA'],
  [/^\/questions$/, 'MyQnAListing'],
  [/^\/questions\/(?<question_id>\d+)$/, 'MyQnADetail'],
  [/^\/questions\/[^/]+$/, 'MyQnADetail'],
  [/^\/reviews\/write$/, 'CollegeReviewStart'],
  [/^\/reviews\/draft\/(?<review_id>\d+)$/, 'DraftCollegeReview'],
  [/^\/reviews\/verified\/(?<review_id>\d+)$/, 'VerifiedReview'],
  [/^\/reviews\/(?<review_id>\d+)$/, 'CollegeReviewPreview'],
  [/^\/ebooks$/, 'EbookLanding'],
  [/^\/ebooks\/(?<pageType>my_reads|trending|recent|category)$/, 'EbookListing'],
  [/^\/ebooks\/(?<ebook_id>\d+)$/, 'EbookDetail'],
  [/^\/articles\/(?<article_id>\d+)$/, 'ArticleDetail'],
  [/^\/products$/, 'MyProducts'],
  [/^\/products\/(?<spg_id>\d+)$/, 'MyProductsDetail'],
  [/^\/courses\//, 'LearnWebView'],
  [/^\/feedback$/, 'UserFeedback'],
  [/^\/rate-us$/, 'UserProfile', {openRatingPopup: 'true'}],
  [/^\/(about-us|contact-us|privacy-policy|terms-of-use|compare-colleges)$/, 'DefaultWebview'],
  [/^\/(products|webinars|order-summary)\/[^/]+$/, 'DefaultWebview'],
]

/** Parses a link. In the sandbox each web site is a folder, as in http://localhost:8080/news.quillora.com/a-story. */
const LINK =
  /^[\w+.-]+:\/\/(?:[^/?#]*\/(?=(?:www|news|learn|studyabroad)\.))?(news|learn|studyabroad)?[^/?#]*([^?#]*)([^#]*)(.*)/

/**
 * Finds the screen of a link, which may have the app's own scheme in place of "https". Without a screen, the app opens
 * the link in the system's browser.
 */
export function screenOf(link: string) {
  const [, site = 'www', place = '', query = '', anchor = ''] = link.match(LINK) ?? []
  const path = site === 'news' ? `/news${place}` : place
  const [page, screen = null, fixed] = PAGES.find(([pattern]) => pattern.test(path)) ?? []
  const params = {
    ...Object.fromEntries(new URLSearchParams(query)),
    ...page?.exec(path)?.groups,
    ...fixed,
    page_url: `/${site}.quillora.com${place}${query}${anchor}`,
  }
  return {screen, params}
}
