import {NEWS_BASE_URL} from '#/core/serviceUrls'
import type {NewsMenuEntry, NewsSubCategoryChip} from '#/services/NewsRequests'

/** The news site's addresses of a category are its own, and the slug. */
export const slugIn = (address: string) => address.replace(`${NEWS_BASE_URL}/`, '').split('?')[0] ?? ''

/** What a section is divided into, as far as the site's menu tells. */
export function chipsOf(menu: NewsMenuEntry[], slug: string): NewsSubCategoryChip[] {
  const entry = menu.find(({url, sub_menu}) => sub_menu?.length && url?.includes(slug))
  const parts = entry?.sub_menu ?? []
  return [{name: 'All', url: slug}, ...parts.map(part => ({...part, url: slugIn(part.url ?? '')}))]
}

/** The listing of a section or of one of its parts. */
export const listingQuery = (slug: string) => ({slug, Domain: 'news_domain'}) as const
