/*
 * Holds the answers about products: what the student bought, recommendations, bundles with their
 * parts, and the shipment address. Most slots keep one answer, but `items` collects the parts of a
 * bundle from parallel requests.
 */
import type {HttpAnswer} from '#/core/http'
import {isRecord} from '#/core/records'
import {
  type MultipleOffering,
  Product,
  type ProductDetail,
  type ProductGroup,
  type ProductRecord,
  type PurchasedItems,
} from '#/services/Product'
import {full, group, requestSlice, type} from './requestSlice'
import {body, hasData, theError, WRITE} from './requests'

const slice = requestSlice(
  'productsReducer',
  'productReducer',
  {
    purchased: {
      ...group('getPurchasedProduct'),
      holds: type<{data: {single_offering: ProductRecord[]}}>(),
      idle: false,
    },
    recommended: {...group('getRecommendedProduct'), holds: type<{data: ProductGroup[]}>(), idle: false},
    offering: {...group('getMultipleProduct'), holds: type<{data: MultipleOffering}>(), idle: false},
    // The parts of a bundle are requested in parallel, and each answer adds its own. An error stays, even if other
    // parts arrive after it.
    items: {
      ...group('getProductDetail'),
      holds: type<PurchasedItems, unknown, ProductDetail>(),
      shape: {...full, success: {}},
      idle: false,
      start: {},
      // Copies the parts that are there and adds the new one under its type id. If part 4 is there
      // and part 6 arrives, both are kept; a second answer for 6 replaces the first.
      merge: (items: PurchasedItems | null, {data}: ProductDetail) => ({
        ...items,
        [data.product_type_id]: data.product_data,
      }),
    },
    address: {...group('postShipmentAddress'), idle: false},
  },
  {rules: {ok: WRITE, failed: theError}},
)

export const productsReducer = slice.reducer

/** For a student who has bought nothing, the answer may have no data. */
const isAnswer = ({status, data}: HttpAnswer) => (status === 200 || status === 201) && isRecord(data)

/**
 * `isAnswer` asks only for a 200 or 201 with an object as its body, so an answer without `data`
 * inside still counts as a success.
 */
export const getPurchasedProducts = slice.request('purchased', {
  call: Product.getPurchasedProduct,
  ok: isAnswer,
  takes: body,
})
export const getRecommendedProducts = slice.request('recommended', {
  call: Product.getRecommendedProduct,
  ok: isAnswer,
  takes: body,
})
export const getMultipleProducts = slice.request('offering', {
  call: Product.getMultipleProducts,
  ok: hasData,
  takes: body,
})
export const getProductDetail = slice.request('items', {
  call: Product.getProductDetail,
  // Without a topic, asking for part 6 would replace the pending request for part 4, whose answer
  // would then never reach the slot. The loading flag goes off when the last of them ends.
  topic: query => query.product_type_id,
  ok: isAnswer,
  takes: body,
})
export const postShipmentAddress = slice.request('address', {
  call: Product.postShimpent,
  takes: body,
})
