import {findUser} from '#/core/currentUser'
import {handleCollegeCTA} from '#/services/cta/handleCollegeCTA'

/** The names of the cards and their pages in the statistics. */
const CARDS = {
  purchased: {
    entity_type: 'sellable_product_group',
    action: 'my_product_click',
    action_location: 'my_products_tuple',
    url: 'products',
  },
  recommended: {
    entity_type: 'sellable_product_group',
    action: 'product_click',
    action_location: 'products_tuple',
    url: 'products',
  },
  other_purchased: {
    entity_type: 'sellable_product_group',
    action: 'product_features_click',
    action_location: 'my_product_features_tuple',
    url: 'my_product_features',
  },
  webinar: {
    entity_type: 'webinar',
    action: 'webinar_click',
    action_location: 'my_product_features_tuple',
    url: 'my_product_features',
  },
  ebook: {
    entity_type: 'ebook',
    action: 'read_now',
    action_location: 'my_products_tuple',
    url: 'my_product_features',
  },
} as const

/** Reports a tap to the statistics. Not awaited, so that it doesn't delay the navigation. */
export async function reportTap(card: keyof typeof CARDS, id: number) {
  const {entity_type, ...tap} = CARDS[card]
  const user = await findUser()
  handleCollegeCTA({user: user?.id, entityDetails: {id, entity_type}, ...tap})
}
