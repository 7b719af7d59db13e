import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {USER_AUTH_ASYNC_HEADER} from '#/core/headers'
import {BASE_URL_BACKEND_SERVICE, BASE_URL_LEARN} from '#/core/serviceUrls'

export interface DeepLinkParams {
  /** The web page that the link stands for. */
  page_url?: string
  pageType?: string
  ebook_id?: number | string
  article_id?: number | string
  /** Further parameters of the screen, such as a listing's filters. */
  [key: string]: unknown
}
export interface DeepLinkResult {
  data?: {
    /** The code of the screen to open. Without one, the page opens in the browser. */
    screen?: string | null
    params?: DeepLinkParams
  }
}

interface LearnPurchaseQuery {
  spg_id?: number
  user_email?: string
  user_name?: string
  user_phone_number?: string
}

const publicApi = backend(BASE_URL_BACKEND_SERVICE)
const learn = backend(BASE_URL_LEARN)

export const AppCommonServices = {
  getDeepLinkReponseRepo: (query: {url?: string}) =>
    publicApi.get<DeepLinkResult>(APP_URLS.DEEP_LINK_URL, query, {headers: USER_AUTH_ASYNC_HEADER}),
  getLearnPurchaseProduct: (query: LearnPurchaseQuery) =>
    learn.get<object>(APP_URLS.PREMIUM_PURCHASE_PRODUCT, query, {headers: USER_AUTH_ASYNC_HEADER}),
}

/** Looks up the screen for a deep link. Resolves to null if that fails. */
export const getDeepLinkResult = (query: {url?: string}): Promise<DeepLinkResult | null> =>
  AppCommonServices.getDeepLinkReponseRepo(query).then(
    answer => answer.data,
    () => null,
  )
