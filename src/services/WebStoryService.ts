import {backend} from '#/core/backend'
import {APP_URLS} from '#/core/endpoints'
import {WEBSTORIES_URL} from '#/core/serviceUrls'

export interface WebStory {
  id: number | string
  title?: string
  /** The story's web page. */
  link?: string
  images?: {portrait?: string}
}
export interface WebStoryPage {
  results: WebStory[]
  next?: number | string | null
}

const stories = backend(WEBSTORIES_URL)

export const WebStoryService = {
  getWebStories: (query: {count: ''; entity_type?: string; page?: number}) =>
    stories.get<WebStoryPage>(APP_URLS.WEB_STORIES_DASHBOARD, query),
}
