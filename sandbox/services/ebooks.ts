import type {DashboardBookCategory} from '../../src/services/DiscoverCommonService'
import type {
  Book,
  BookPage,
  BookReview,
  BookReviews,
  BookShelf,
  CategoryKeyword,
  NewBookReview,
} from '../../src/services/ELibraryService'
import type {FilterGroup} from '../../src/services/ListingServices'
import {signedInUser, userOf} from '../accounts'
import {type BookRecord, bookCategories, books} from '../data/books'
import {pagesOf} from '../data/chapters'
import {branchNames, degreeNames} from '../data/studies'
import {DAY, dateText} from '../days'
import {filtersIn, search} from '../filters'
import {idsIn, sortItems} from '../listings'
import {picture} from '../media'
import {pdf} from '../pdf'
import {SeededRandom} from '../random'
import {answer, HttpError, paginate, publicRoute, type Query, service} from '../service'
import {persisted} from '../state'

/** The ids of the books that each user has downloaded, the latest last. */
const reads = persisted<Record<string, number[]>>('reads', {})
type Request = Parameters<typeof userOf>[0]
export const readBooks = (userId: number) => reads[userId] ?? []
const readsOf = (request: Request) => readBooks(userOf(request)?.id ?? 0)

const findBook = ({ebook_id}: Query) => {
  const book = books.find(({row}) => `${row.id}` === ebook_id)?.row
  if (!book) throw new HttpError(404, 'There is no such book.')
  return book
}

/** Returns a book as a list shows it, without its description. */
const bookRow =
  (own: number[]) =>
  ({description: _, toc: __, category: ___, taught: ____, ...book}: BookRecord): Book => ({
    ...book,
    is_downloaded: own.includes(book.id),
  })

/** Returns the categories, those of the student's own streams first. */
function categoriesFor(query: Query) {
  const own = idsIn(`${query.u_indian_stream ?? ''},${query.u_abroad_stream ?? ''}`)
  return bookCategories.toSorted((a, b) => Number(own.includes(b.id)) - Number(own.includes(a.id)))
}
const ON_SHELF = 10
const booksOf = (category: number) => books.map(({row}) => row).filter(row => row.category === category)

/* ---- Listings ---- */

const GROUPS = {
  content_category: {label: 'Category', names: new Map(bookCategories.map(({id, keyword}) => [id, keyword]))},
  degree: {label: 'Degree', names: degreeNames},
  branch: {label: 'Branch', names: branchNames},
}
const SORTS = new Map([
  [1, 'Popularity'],
  [2, 'Newest first'],
  [3, 'Title'],
])
const ORDERS: Record<string, (a: BookRecord, b: BookRecord) => number> = {
  1: (a, b) => (b.total_downloads ?? 0) - (a.total_downloads ?? 0),
  2: (a, b) => b.id - a.id,
  3: (a, b) => a.title.localeCompare(b.title),
}

function find(request: Request) {
  const query = request.query as Query
  const own = readsOf(request)
  const among =
    query.my_reads || query.pageType === 'my_reads' ? books.filter(({row}) => own.includes(row.id)) : books
  return search(among, filtersIn(query, Object.keys(GROUPS)))
}

/* ---- Reviews ---- */

const reviews = persisted<Record<string, (NewBookReview & {created: string; name: string})[]>>(
  'bookReviews',
  {},
)

const OPINIONS = [
  'The worked examples saved me. I did two chapters a day and went into the exam calm.',
  'Good, but read the answers only after you have tried.',
  'I print the page that one has to know by heart, and keep it in my bag.',
  'Clear language. My teacher goes through the same things twice as slowly.',
  'Some questions are harder than in the real exam, which is fine.',
  'Helped me to see which topics I could leave out in the last week.',
  'The test at the end is the best part. Take it twice.',
] as const
const STUDENTS = ['Priya', 'Rohan', 'Neha', 'Vikram', 'Meera', 'Aditya', 'Kavya', 'Arjun'].flatMap(first =>
  ['Nair', 'Gupta', 'Rao', 'Joshi', 'Singh'].map(last => `${first} ${last}`),
)

interface Opinion {
  review: BookReview
  vote: 0 | 1
  flags: string[]
}

/** Returns the invented reviews of a book, the newest first. Some books have none, and some reviews have no text. */
function firstOpinions(id: number): Opinion[] {
  const {between, chance, some} = new SeededRandom(`opinions on ${id}`)
  return some(STUDENTS, id % 4 === 0 ? 0 : between(1, 26))
    .map(name => ({name, daysAgo: between(2, 300)}))
    .sort((a, b) => a.daysAgo - b.daysAgo)
    .map(({name, daysAgo}, place) => ({
      vote: chance() < 0.85 ? 1 : 0,
      flags: some(['Informative', 'Relevant', 'Updated Content'], between(1, 2)),
      review: {
        suggestion: chance() < 0.75 ? OPINIONS[(id + place) % OPINIONS.length] : null,
        created: dateText(Date.now() - daysAgo * DAY),
        // The first ones have a picture, since they are shown most.
        user: {name, profile_image: place < 8 || chance() < 0.7 ? picture('portrait', name) : undefined},
      },
    }))
}

const opinionsOn = (id: number): Opinion[] => [
  ...(reviews[id] ?? [])
    .map(({vote, tell_us, suggestion, created, name}) => ({
      vote,
      flags: tell_us,
      review: {suggestion, created, user: {name}},
    }))
    .reverse(),
  ...firstOpinions(id),
]

/** The e-library. */
export const ebooks = service('ebooks', app => {
  app.get<{Querystring: Query}>('/api/1/ebooks/discover-page', async ({query}) =>
    answer(
      categoriesFor(query)
        .slice(0, 8)
        .map(({id, keyword}): DashboardBookCategory => {
          const {between, chance} = new SeededRandom(`books on ${keyword}`)
          const titles = booksOf(id).map(({title}) => title.replace(/:.*/, ''))
          return {
            key: id,
            value: keyword,
            description: `${titles[0]}, ${titles[1]} and more`,
            new_count: chance() < 0.4 ? between(1, 3) : 0,
            total_count: titles.length,
          }
        }),
    ),
  )

  app.get<{Querystring: Query}>('/api/1/ebooks/landing-page', async request =>
    answer(
      categoriesFor(request.query)
        .slice(0, 7)
        .map(
          ({id, keyword}): BookShelf => ({
            key: id,
            value: keyword,
            data: booksOf(id)
              .slice(0, ON_SHELF)
              .map(bookRow(readsOf(request))),
          }),
        ),
    ),
  )

  app.get<{Querystring: Query}>('/api/1/ebooks/listing', async request => {
    const {page, limit, sort_by = ''} = request.query
    const found = find(request).rows.toSorted(ORDERS[sort_by])
    const {rows, page: current_page, hasNext, total} = paginate(found, page, limit)
    return answer<BookPage>({
      results: rows.map(bookRow(readsOf(request))),
      pagination: {count: total, current_page, next: hasNext ? current_page + 1 : null},
    })
  })

  app.get<{Querystring: Query}>('/api/2/ebooks/ebook-filter', async request => {
    const found = find(request)
    return answer<FilterGroup[]>([
      {type: 'sort_by', label: 'Sort by', data: sortItems(SORTS, request.query)},
      ...Object.entries(GROUPS).map(([type, {label, names}]) => ({
        type,
        label,
        data: found.options(type, names),
      })),
    ])
  })

  app.get<{Querystring: Query}>('/api/1/ebook', async request => {
    const {category: _, taught: __, ...book} = findBook(request.query)
    return answer<Book>({...book, user_download_ebook: readsOf(request).includes(book.id)})
  })

  app.get<{Querystring: Query}>('/api/1/ebook/reviews', async ({query}) => {
    const all = opinionsOn(findBook(query).id)
    const {rows, page, hasNext, total} = paginate(all, query.page)
    const count = (name: string) => all.filter(({flags}) => flags.includes(name)).length
    return answer<BookReviews>({
      helpful_count: all.filter(({vote}) => vote).length,
      review_flag: ['Informative', 'Relevant', 'Updated Content'].map(flag_name => ({
        flag_name,
        count: count(flag_name),
      })),
      reviews: {
        results: rows.map(({review}) => review),
        next_page: hasNext ? page + 1 : null,
        current: page,
        total_rows: total,
      },
    })
  })

  app.post<{Body: NewBookReview}>('/api/1/ebook/reviews', async (request, reply) => {
    const {name} = signedInUser(request)
    const {ebook_id, tell_us, suggestion} = request.body
    const {id} = findBook({ebook_id: `${ebook_id}`})
    if (!tell_us?.length || (suggestion?.length ?? 0) > 500) throw new HttpError(400, 'Something is missing.')
    reviews[id] = [...(reviews[id] ?? []), {...request.body, created: dateText(Date.now()), name}]
    return reply.code(201).send(answer({ebook_id: id}))
  })

  app.get<{Querystring: Query}>('/api/1/ebook/relevant-ebooks', async request => {
    const {id, category} = findBook(request.query)
    const others = booksOf(category).filter(other => other.id !== id)
    return answer<Book[]>(others.slice(0, ON_SHELF).map(bookRow(readsOf(request))))
  })

  app.get<{Querystring: Query}>('/api/1/ebook/trending-ebooks', async request => {
    const {id, category} = findBook(request.query)
    const others = books.map(({row}) => row).filter(row => row.id !== id && row.category !== category)
    return answer<Book[]>(
      others
        .toSorted(ORDERS[1])
        .slice(0, 10)
        .map(bookRow(readsOf(request))),
    )
  })

  app.get<{Querystring: Query}>('/api/1/ebook/ebook-category', async ({query}) => {
    const {category} = findBook(query)
    return answer<CategoryKeyword[]>(bookCategories.filter(({id}) => id !== category).slice(0, 9))
  })

  app.get<{Querystring: Query}>('/api/1/ebook/download-ebook', async request => {
    const user = signedInUser(request)
    const {id} = findBook(request.query)
    const own = readsOf(request)
    if (!own.includes(id)) reads[user.id] = [...own, id]
    return answer({mailed_to: user.email})
  })

  app.get<{Params: {id: string}}>('/books/:id.pdf', publicRoute, async ({params}, reply) => {
    const {title, toc, category: stream, taught: branch} = findBook({ebook_id: params.id})
    return reply.type('application/pdf').send(pdf(title, pagesOf({title, stream, branch}, toc)))
  })
})
