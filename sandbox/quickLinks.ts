import type {QuickLinksRecord} from '../src/services/DiscoverCommonService'
import {picture} from './media'
import type {Query} from './service'

interface Link {
  text: string
  /** The path on the product's web site. */
  page: string
  /** The students who see it. The default is all. */
  for?: 'school' | 'college'
}

const LINKS: Link[] = [
  {text: 'Colleges in India', page: 'colleges', for: 'college'},
  {text: 'Exams', page: 'exams'},
  {text: 'Study abroad', page: 'study-abroad', for: 'college'},
  {text: 'Olympiads', page: 'exams?exam_category=3', for: 'school'},
  {text: 'Scholarship exams', page: 'exams?exam_category=2'},
  {text: 'Free books', page: 'ebooks'},
  {text: 'News', page: 'news'},
  {text: 'Ask a question', page: 'questions/ask'},
  {text: 'Top colleges', page: 'colleges?sort_by=4', for: 'college'},
  {text: 'Write a review', page: 'reviews/write', for: 'college'},
  {text: 'My products', page: 'products'},
]
const BANNERS: Link[] = [
  {text: 'Which college fits you? See them by their fees', page: 'colleges', for: 'college'},
  {text: 'Scholarships that nobody applies for', page: 'exams?exam_category=2'},
  {text: 'Olympiads for your class', page: 'exams?exam_category=3', for: 'school'},
  {text: 'Books for every exam, free to read', page: 'ebooks'},
]

export function linksFor({level_id = '', stream, indian_primary = stream}: Query): QuickLinksRecord {
  const reader = Number(level_id) > 8 ? 'college' : 'school'
  const isMeant = (link: Link) => !link.for || link.for === reader
  const address = ({page}: Link) =>
    `/www.quillora.com/${page === 'colleges' && indian_primary ? `${page}?stream=${indian_primary}` : page}`
  return {
    quick_links: LINKS.filter(isMeant).map(link => ({
      url: address(link),
      icon: picture('icon', link.text),
      link_text: link.text,
    })),
    banners: BANNERS.filter(isMeant).map(link => ({
      banner_url: address(link),
      image: picture('banner', link.text),
    })),
  }
}
