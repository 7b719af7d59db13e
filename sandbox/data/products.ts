/*
 * Builds the sample catalogue and what a buyer receives for a purchase. Three small builders turn
 * a few arguments into full product records, and the catalogue is put together from them once,
 * when the module loads, so the years in the kits' names are looked up in the exam list at that
 * moment. An order is then resolved by id against the same catalogue. The contents of a kit come
 * from separate functions and lists that don't depend on which kit was bought. Webinar dates
 * follow the clock at each call, while the almanac's year stays as it was at load.
 */
import type {
  MultipleOffering,
  ProductRecord,
  PurchasedAlmanac,
  PurchasedEbook,
  PurchasedWebinar,
} from '../../src/services/Product'
import {DAY} from '../days'
import {picture} from '../media'
import {exams} from './exams'

/** A product for sale: a tool with its own web page, a course on the learning site, or a kit of several parts. */
export interface SoldProduct extends ProductRecord {
  /**
   * Must be unique across kits, tools and courses together, because orders are looked up by this
   * number alone and the first match wins. FIRST_PURCHASES refers to these ids too.
   */
  id: number
  display_name: string
  /** The heading in the list of recommended products. */
  group: string
  /** In rupees, for products that are ordered on the web site. */
  price?: number
}

/** Returns the year of the next exam, for the name of its kit. */
const yearOf = (exam: string) =>
  exams.find(({row}) => row.short_name === exam)?.row.event_start_date?.slice(0, 4)
/**
 * Courses carry this type as well, so it doesn't tell them from tools; `learn_dashboard` does.
 */
const TOOL = 1
const KIT = 2

/**
 * Sets no price, so an order for a tool gets the default price of `orderedProduct`.
 */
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
/**
 * Gives the product a `next_url` on the learning site instead of a `landing_url`. The slug is also
 * the key of the course's lessons in LESSONS, so change both together. Course 6 gets the mapped id
 * 506.
 */
const course = (id: number, display_name: string, slug: string, description: string): SoldProduct => ({
  id,
  group: 'Courses to learn at home',
  display_name,
  description,
  custom_cta: 'Start learning',
  offering_type_id: TOOL,
  learn_dashboard: true,
  // The learning site has its own ids.
  mapped_entity_id: 500 + id,
  next_url: `/learn.quillora.com/courses/${slug}`,
})
/**
 * The only builder that sets a price and the type KIT.
 */
const kit = (
  id: number,
  display_name: string,
  slug: string,
  price: number,
  description: string,
): SoldProduct => ({
  id,
  price,
  group: 'Kits for your exam',
  display_name,
  description,
  custom_cta: 'View kit',
  offering_type_id: KIT,
  learn_dashboard: false,
  landing_url: `/www.quillora.com/products/${slug}`,
})

/**
 * The names passed to `yearOf` must equal an exam's `short_name`, and that exam needs a start
 * date; otherwise the text “undefined” would end up in the kit's name.
 */
export const products: SoldProduct[] = [
  kit(
    1,
    `TEKNET ${yearOf('TEKNET')} Success Kit`,
    'teknet-kit',
    1499,
    'Webinars with toppers, a printed almanac, e-books and practice tests for the whole year.',
  ),
  kit(
    2,
    `SWASTET ${yearOf('SWASTET')} Companion`,
    'swastet-companion',
    999,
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
  course(
    6,
    'Physics for TEKNET',
    'teknet-physics',
    'Short lessons, three a week, each with questions to try.',
  ),
  course(
    7,
    'English for GLEPT',
    'glept-english',
    'Listen, read, write and speak: eight weeks to a better band.',
  ),
  course(8, 'Maths from the beginning', 'maths-basics', 'For everybody who once lost the thread.'),
]

/** Returns the product of an order on the web site. */
export const orderedProduct = (id: string | number) => {
  // `Number` lets an id from a URL match, so "1" finds the first kit at 1499. The two defaults
  // apply separately: an unknown id gets both the mock tests' name and 499, whereas tool 3 keeps
  // its own name and takes only the price of 499.
  const {display_name = 'Mock tests for three months', price = 499} =
    products.find(known => known.id === Number(id)) ?? {}
  return {display_name, price}
}

interface Lesson {
  title: string
  text: string
  subject: string
}
/**
 * Stamps the same subject on every title and text pair and keeps their order.
 */
const lessons = (subject: string, ...texts: [title: string, text: string][]) =>
  texts.map(([title, text]): Lesson => ({title, text, subject}))
/** The lessons of each course by its slug. */
export const LESSONS: Record<string, Lesson[]> = {
  'teknet-physics': lessons(
    'Physics',
    [
      'What a force does',
      'A force changes how something moves: how fast, or where to. Without one, a rolling ball would never stop. Twice the force gives twice the acceleration, and twice the mass half of it.',
    ],
    [
      'Falling and throwing',
      'Everything falls equally fast if the air lets it. After one second a stone has fallen 5 metres, after two 20, after three 45. A ball thrown sideways falls just as fast as one that is dropped.',
    ],
    [
      'Circuits on one page',
      'In a row, all lamps share one current, and one that fails puts out the others. Side by side, each has the full voltage. The rooms of a house are wired side by side.',
    ],
  ),
  'glept-english': lessons(
    'English',
    [
      'Listen for the turn',
      'Speakers often correct themselves: “on Monday, no, on Tuesday”. The answer is what comes after the turn. Note words such as “but”, “actually” and “instead” while you listen.',
    ],
    [
      'Read the questions first',
      'They tell you what to look for. Then go through the text once, quickly, and mark names and numbers. Read slowly only where an answer has to be.',
    ],
    [
      'Speak in three steps',
      'Say what you think, give one reason, and tell one example from your own life. That takes forty seconds, and nobody will notice that you had a plan.',
    ],
  ),
  'maths-basics': lessons(
    'Quantitative Ability',
    [
      'Fractions without fear',
      'A fraction is a division that nobody has done yet. To add two of them, cut both into pieces of the same size: 1/2 and 1/3 are 3/6 and 2/6, which makes 5/6.',
    ],
    [
      'What x is for',
      'It stands for a number that you don’t know yet. Whatever you do to one side of the equation, do to the other: 2x + 3 = 11, so 2x = 8, so x = 4.',
    ],
    [
      'Percentages in the shop',
      'Ten per cent is a tenth: move the point. Twenty is twice that, five is half of it. 15 % off ₹600 is 60 + 30, so you pay ₹510.',
    ],
  ),
}

/** The products that the sample student with a complete profile has bought. */
export const FIRST_PURCHASES = [1, 3]

/* ---- The parts of a kit ---- */

export const EBOOK = 16
/**
 * These ids mark the kinds of parts in a kit. `partsOf` lists them, so code that asks for one kind
 * should use the constants rather than the numbers.
 */
export const WEBINAR = 17
export const ALMANAC = 18
const TESTS = 21

/**
 * Only the title comes from the product; the four kinds of parts are the same whichever product is
 * passed.
 */
export const partsOf = ({display_name}: SoldProduct): MultipleOffering => ({
  title: display_name,
  product_type: [
    {id: WEBINAR, name: 'Webinar', display_name: 'Webinars'},
    {id: ALMANAC, name: 'Almanac', display_name: 'Almanac and planner'},
    {id: EBOOK, name: 'Ebook', display_name: 'E-books'},
    {id: TESTS, name: 'Practice tests', display_name: 'Practice tests'},
  ],
})

/**
 * Runs for all four webinars on every call of `webinars`, whatever the status, so their dates move
 * along with the clock. A negative `daysFromNow` puts the webinar in the past.
 */
const webinar = (
  id: number,
  title: string,
  daysFromNow: number,
  author_name: string,
  author_desination: string,
): PurchasedWebinar => {
  const date = new Date(Date.now() + daysFromNow * DAY)
  // Sets the hour in the server's local time zone, before the conversion to UTC below. On a server
  // five and a half hours ahead of UTC, 18:30 is sent as 13:00Z.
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

/** Returns a kit's webinars by their status: 1 is live, 2 upcoming, 3 streamed. */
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

/** From autumn on, it is next year’s edition. */
const almanacYear = new Date(Date.now() + 100 * DAY).getFullYear()

/**
 * A missing address and an empty one are treated alike: the buyer is asked for it, and the record
 * holds an empty string rather than undefined. The year in the title looks 100 days ahead, so a
 * server started on 23 September already offers next year's edition.
 */
export const almanac = (order_id: number, address?: string): PurchasedAlmanac => ({
  id: 81,
  title: `The student’s almanac ${almanacYear}`,
  description: 'Every date that counts, with room for your own plans. Printed, 160 pages.',
  logo: picture('book', `Almanac ${almanacYear}`),
  order_id,
  ask_address: !address,
  address: address ?? '',
})

/**
 * Ids and PDF paths follow the position in the list: the second title gets 92 and
 * `/api.com/books/92.pdf`. Add new titles at the end, or the later books change their ids and
 * files.
 */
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

/**
 * The ids are written by hand and start after those of the three books, 91 to 93. The second test
 * has no `cta_label`, so readers must cope without one.
 */
export const practiceTests: ProductRecord[] = [
  {
    id: 95,
    title: 'Full test 1',
    description: 'Nine questions from all three subjects, and your result at once.',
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
