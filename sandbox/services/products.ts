import type {ProductDetail, ProductGroup, ShippingAddress} from '../../src/services/Product'
import {type Account, signedInUser} from '../accounts'
import {pagesOf} from '../data/chapters'
import {cities} from '../data/cities'
import {
  ALMANAC,
  almanac,
  EBOOK,
  kitBooks,
  partsOf,
  practiceTests,
  products,
  type SoldProduct,
  WEBINAR,
  webinars,
} from '../data/products'
import {pdf} from '../pdf'
import {ownerOf} from '../profileSections'
import {answer, HttpError, publicRoute, service} from '../service'
import {persisted} from '../state'

/** The shipping address of each order. */
const addresses = persisted<Record<string, string>>('shippingAddresses', {})
const orderOf = ({id}: Account, product: SoldProduct) => id * 100 + product.id

const hasBought = (user: Account) => (product: SoldProduct) => user.products?.includes(product.id) ?? false

function boughtProduct(user: Account, id: string | undefined) {
  const product = products.filter(hasBought(user)).find(known => `${known.id}` === id)
  if (!product) throw new HttpError(404, 'This product was not bought.')
  return product
}

const ENGINEERING = 1

interface PartQuery {
  spg_id?: string
  product_type_id?: string
  webinar_status?: string
}

function itemsOf(order: number, {product_type_id, webinar_status}: PartQuery) {
  switch (Number(product_type_id)) {
    case EBOOK:
      return kitBooks
    case WEBINAR:
      return webinars(Number(webinar_status))
    case ALMANAC:
      return [almanac(order, addresses[order])]
    default:
      return practiceTests
  }
}

/** The student's products, and recommended ones. */
export const productShop = service(['api', 'staging'], app => {
  app.get('/api/1/myproducts', async request =>
    answer({single_offering: products.filter(hasBought(ownerOf(request)))}),
  )

  app.get('/api/1/recommended-products', async request => {
    const isBought = hasBought(ownerOf(request))
    const others = products.filter(product => !isBought(product))
    const labels = [...new Set(others.map(({group}) => group))]
    return answer(
      labels.map((label): ProductGroup => ({label, spg_data: others.filter(({group}) => group === label)})),
    )
  })

  app.get<{Querystring: PartQuery}>('/api/1/myproducts/multiple-offering', async request =>
    answer(partsOf(boughtProduct(ownerOf(request), request.query.spg_id))),
  )

  app.get<{Querystring: PartQuery}>('/api/1/myproducts/multiple-offering/detail', async request => {
    const user = ownerOf(request)
    const order = orderOf(user, boughtProduct(user, request.query.spg_id))
    return answer<ProductDetail['data']>({
      product_type_id: Number(request.query.product_type_id),
      product_data: itemsOf(order, request.query),
    })
  })

  app.post<{Body: ShippingAddress}>('/api/1/myproducts/address', async (request, reply) => {
    const {uid, order_id, address, pincode, location, landmark} = request.body
    if (Number(uid) !== signedInUser(request).id) throw new HttpError(403, 'This is somebody else’s order.')
    const city = cities.find(({location_id}) => location_id === Number(location))
    if (!address?.trim() || !city || !/^\d{6}$/.test(pincode))
      throw new HttpError(400, 'Something is missing.')
    addresses[`${order_id}`] = [address, landmark, city.loc_string, pincode].filter(Boolean).join(', ')
    reply.code(201)
    return answer({})
  })

  app.get<{Params: {id: string}}>('/books/:id.pdf', publicRoute, async ({params}, reply) => {
    const book = kitBooks.find(({id}) => `${id}` === params.id)
    if (!book) throw new HttpError(404, 'There is no such book.')
    return reply
      .type('application/pdf')
      .send(pdf(book.title, pagesOf({title: book.title, stream: ENGINEERING})))
  })
})
