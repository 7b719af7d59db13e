import {listOf, textOf, wholeRecords} from '#/core/records'
import {NEWS_BASE_URL} from '#/core/serviceUrls'
import type {NewsMenuEntry, NewsSubCategoryChip} from '#/services/NewsRequests'

/** The news site's addresses of a category are its own, and the slug. */
export const slugIn = (address: string) => address.replace(`${NEWS_BASE_URL}/`, '').split('?')[0] ?? ''

/** What a section is divided into, as far as the site's menu tells. */
export function subCategoriesOf(menu: NewsMenuEntry[], slug: string): NewsSubCategoryChip[] {
  const entry = menu.find(({url, sub_menu}) => listOf(sub_menu).length > 0 && textOf(url)?.includes(slug))
  return [
    {name: 'All', url: slug},
    ...wholeRecords(entry?.sub_menu, 'url').map(part => ({...part, url: slugIn(`${part.url}`)})),
  ]
}

/** The listing of a section or of one of its parts. */
export const listingQuery = (slug: string) => ({slug, Domain: 'news_domain'}) as const
