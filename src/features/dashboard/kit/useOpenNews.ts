import {useOpenListing} from './useOpenListing'

/** Returns a function that opens the news of a category. With a single subcategory, the listing shows no chips. */
export function useOpenNews() {
  const openListing = useOpenListing()
  return (slug: string | undefined) =>
    openListing('NewsListing', {
      params: {slug, subCategory: [{name: 'All', url: slug, news: []}]},
    })
}
