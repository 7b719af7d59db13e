import {listOf, textOf, wholeRecords} from '#/core/records'
import {NEWS_BASE_URL} from '#/core/serviceUrls'
import type {NewsMenuEntry, NewsSubCategoryChip} from '#/services/NewsRequests'

/** Returns the slug in the address of a category on the news site. */
export const slugIn = (address: string) => address.replace(`${NEWS_BASE_URL}/`, '').split('?')[0] ?? ''

/** Returns the subcategories of a section, which the site's menu lists. */
export function subCategoriesOf(menu: NewsMenuEntry[], slug: string): NewsSubCategoryChip[] {
  const entry = menu.find(({url, sub_menu}) => listOf(sub_menu).length > 0 && textOf(url)?.includes(slug))
  return [
    {name: 'All', url: slug},
    ...wholeRecords(entry?.sub_menu, 'url').map(part => ({...part, url: slugIn(`${part.url}`)})),
  ]
}

/** Makes the query for the news of a section or a subcategory. */
export const listingQuery = (slug: string) => ({slug, Domain: 'news_domain'}) as const
