import type {
  MultipleOffering,
  ProductRecord,
  PurchasedAlmanac,
  PurchasedEbook,
  PurchasedWebinar,
} from '../../src/services/Product'
import {DAY} from '../days'
import {picture} from '../media'

/** What students can buy: tools with a page of their own, courses on the learning site, and kits of several parts. */
export interface SoldProduct extends ProductRecord {
  id: number
  display_name: string
  /** The heading under which it is recommended. */
  group: string
}

const year = new Date().getFullYear()
const TOOL = 1
const KIT = 2

const tool = (
  id: number,
  display_name: string,
  slug: string,
  description: string,
  cta = 'Open',
): SoldProduct => ({
  id,
  group: 'Tools and counselling',
  display_name,
  description,
  custom_cta: cta,
  offering_type_id: TOOL,
  learn_dashboard: false,
  landing_url: `/www.quillora.com/products/${slug}`,
})
const course = (id: number, display_name: string, slug: string, description: string): SoldProduct => ({
  id,
  group: 'Courses to learn at home',
  display_name,
  description,
  custom_cta: 'Start learning',
  offering_type_id: TOOL,
  learn_dashboard: true,
  // The learning site has numbers of its own.
  mapped_entity_id: 500 + id,
  next_url: `/learn.quillora.com/courses/${slug}`,
})
const kit = (id: number, display_name: string, slug: string, description: string): SoldProduct => ({
  id,
  group: 'Kits for your exam',
  display_name,
  description,
  custom_cta: 'View kit',
  offering_type_id: KIT,
  learn_dashboard: false,
  landing_url: `/www.quillora.com/products/${slug}`,
})

export const products: SoldProduct[] = [
  kit(
    1,
    `TEKNET ${year + 1} Success Kit`,
    'teknet-kit',
    'Webinars with toppers, a printed almanac, e-books and practice tests for the whole year.',
  ),
  kit(
    2,
    `SWASTET ${year + 1} Companion`,
    'swastet-companion',
    'A planner on paper, solved papers and a webinar each month.',
  ),
  tool(
    3,
    'College Predictor',
    'college-predictor',
    'Type your rank and see where you stand a good chance.',
    'Predict',
  ),
  tool(
    4,
    'Talk to a counsellor',
    'counselling',
    'Forty minutes with somebody who knows the colleges that you have in mind.',
    'Book a call',
  ),
  tool(
    5,
    'Rank Predictor',
    'rank-predictor',
    'From your marks to your likely rank, with last year as a guide.',
    'Predict',
  ),
  course(6, 'Physics for TEKNET', 'teknet-physics', 'Sixty short lessons, each with ten questions.'),
  course(
    7,
    'English for GLEPT',
    'glept-english',
    'Listen, read, write and speak: eight weeks to a better band.',
  ),
  course(8, 'Maths from the beginning', 'maths-basics', 'For everybody who once lost the thread.'),
]

/** What a student with a whole profile has bought already. */
export const FIRST_PURCHASES = [1, 3]

/* ---- The parts of a kit ---- */

export const EBOOK = 16
export const WEBINAR = 17
export const ALMANAC = 18
const TESTS = 21

export const partsOf = ({display_name}: SoldProduct): MultipleOffering => ({
  title: display_name,
  product_type: [
    {id: WEBINAR, name: 'Webinar', display_name: 'Webinars'},
    {id: ALMANAC, name: 'Almanac', display_name: 'Almanac and planner'},
    {id: EBOOK, name: 'Ebook', display_name: 'E-books'},
    {id: TESTS, name: 'Practice tests', display_name: 'Practice tests'},
  ],
})

const webinar = (
  id: number,
  title: string,
  daysFromNow: number,
  author_name: string,
  author_desination: string,
): PurchasedWebinar => {
  const date = new Date(Date.now() + daysFromNow * DAY)
  date.setHours(18, 30, 0, 0)
  return {
    id,
    title,
    logo: picture('photo', title),
    url: `/www.quillora.com/webinars/${id}`,
    webinar_start_date: date.toISOString(),
    author_name,
    author_image: picture('portrait', author_name),
    author_desination,
  }
}

/** By their status: 1 live, 2 upcoming, 3 streamed. */
export const webinars = (status: number): PurchasedWebinar[] =>
  ({
    1: [],
    2: [
      webinar(
        71,
        'How toppers plan the last ninety days before the exam',
        3,
        'Ananya Iyer',
        'Rank 41 in TEKNET',
      ),
      webinar(
        72,
        'Choosing a branch: what the names do not tell you, and whom to ask',
        10,
        'Dr Farhan Siddiqui',
        'Professor of mechanical engineering',
      ),
    ],
    3: [
      webinar(70, 'Organic chemistry without tears', -12, 'Ritu Malhotra', 'Chemistry teacher'),
      webinar(69, 'Counselling rounds explained', -30, 'Joseph Kurian', 'Admission counsellor'),
    ],
  })[status] ?? []

export const almanac = (order_id: number, address?: string): PurchasedAlmanac => ({
  id: 81,
  title: `The student's almanac ${year + 1}`,
  description: 'Every date that counts, with room for your own plans. Printed, 160 pages.',
  logo: picture('book', `Almanac ${year + 1}`),
  order_id,
  ask_address: !address,
  address: address ?? '',
})

export const kitBooks: PurchasedEbook[] = [
  'Solved papers of ten years',
  'Formulas to know by heart',
  'Sample tests',
].map((title, index) => ({
  id: 91 + index,
  title,
  logo: picture('book', title),
  ebook_pdf: `/api.com/books/${91 + index}.pdf`,
}))

export const practiceTests: ProductRecord[] = [
  {
    id: 95,
    title: 'Full test 1',
    description: 'Three hours, ninety questions, and your result at once.',
    cta_label: 'Take the test',
    landing_url: '/www.quillora.com/products/full-test-1',
  },
  {
    id: 96,
    title: 'Full test 2',
    description: 'A little harder than the first.',
    landing_url: '/www.quillora.com/products/full-test-2',
  },
]
