import {ClevertapEvents, pushEvent} from '#/core/analytics'
import type {ListingRequest} from '#/services/ListingServices'
import {useListing} from '#/shared/listing/useListing'
import type {allBooks} from './bookSources'

/** The listing of books or of "My Reads". Analytics counts both as the same page. */
export const useBookListing = (source: typeof allBooks, params: ListingRequest | undefined) =>
  useListing({
    source,
    params,
    onOpen: user =>
      pushEvent(ClevertapEvents.page_viewed, {page_name: 'ebook_listing', domain: user.domain_details?.name}),
  })
