import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {BASE_URL_BACKEND_SERVICE} from '#/core/serviceUrls'

export interface ProductRecord {
  id: number
  display_name?: string
  title?: string
  description?: string
  custom_cta?: string
  cta_label?: string
  cta_url?: string
  landing_url?: string
  next_url?: string
  /** The product is on the learning site, under the id `mapped_entity_id`. */
  learn_dashboard?: boolean
  mapped_entity_id?: number
  /** 1 is a single product, any other value a bundle. */
  offering_type_id?: number
}
export interface ProductGroup {
  label: string
  spg_data: ProductRecord[]
}
export interface MultipleOffering {
  title: string
  product_type: {id: number; name: string; display_name: string}[]
}

export interface PurchasedEbook {
  id: number
  logo?: string
  title: string
  ebook_pdf?: string
}
export interface PurchasedWebinar {
  id: number
  logo?: string
  title: string
  url?: string
  webinar_start_date?: string
  author_name?: string
  author_image?: string
  author_desination?: string
}
export interface PurchasedAlmanac {
  id: number
  logo?: string
  title: string
  description?: string
  /** The order still needs a shipping address. */
  ask_address?: boolean
  address?: string
  order_id?: number
}
/** The items of a purchased bundle, by the id of their product type. */
export interface PurchasedItems {
  16?: PurchasedEbook[]
  17?: PurchasedWebinar[]
  18?: PurchasedAlmanac[]
  [otherType: number]: ProductRecord[] | undefined
}
export interface ProductDetail {
  data: {product_type_id: number; product_data?: ProductRecord[]}
}

export interface ProductDetailQuery {
  user_id?: number
  /** Missing if a deep link lacks it. The server then answers that the product doesn't exist. */
  spg_id?: number
  product_type_id: number
  /** For webinars: 1 is live, 2 upcoming, 3 streamed. */
  webinar_status?: 1 | 2 | 3
}
export interface ShippingAddress {
  uid?: number
  order_id?: number
  address: string
  pincode: string
  location?: number | string
  landmark: string
}

const publicApi = backend(BASE_URL_BACKEND_SERVICE)

export const Product = {
  getPurchasedProduct: (query: {user_id?: number}) =>
    publicApi.get<{data: {single_offering: ProductRecord[]}}>(APP_URLS.GET_PURCHASED_PRODUCTS, query),
  getRecommendedProduct: (query: {user_id?: number}) =>
    publicApi.get<{data: ProductGroup[]}>(APP_URLS.GET_RECOMMENDED_PRODUCTS, query),
  getMultipleProducts: (query: Pick<ProductDetailQuery, 'user_id' | 'spg_id'>) =>
    publicApi.get<{data: MultipleOffering}>(APP_URLS.GET_MULTIPLE_PRODUCTS, query),
  getProductDetail: (query: ProductDetailQuery) =>
    publicApi.get<ProductDetail>(APP_URLS.GET_PRODUCT_DETAIL, query),
  postShimpent: (address: ShippingAddress) => publicApi.post<object>(APP_URLS.POST_SHIPMENT_ADDRESS, address),
}
