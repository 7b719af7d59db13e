import {useOpenListing} from './useOpenListing'

/** Opens the news of one category. A single chip is none: the listing shows no row of them. */
export function useOpenNews() {
  const openListing = useOpenListing()
  return (slug: string | undefined) =>
    openListing('NewsListing', {
      params: {slug, subCategory: [{name: 'All', url: slug, news: []}]},
    })
}
