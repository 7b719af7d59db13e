import {randomUUID} from 'node:crypto'
import type {FastifyRequest} from 'fastify'
import type {ReviewBody, ReviewSearch, StartReviewRequest} from '../../src/services/CollegeReview'
import {signedInUser} from '../accounts'
import {colleges} from '../data/colleges'
import {picture, saveUpload} from '../media'
import {answer, HttpError, publicRoute, type Query, service} from '../service'
import {persisted} from '../state'
import {brochures} from './college'

interface Media {
  id: number
  /** The file's key in the storage. */
  key: string
  media_type: string
}
interface Review extends Partial<ReviewBody> {
  id: number
  user: number
  college_id: number
  course_name: string
  graduation_year: number
  media: Media[]
  title?: string
  post_anonymously?: boolean
  facebook_link?: string
  linkedin_link?: string
  /** "tbd" after the submit, while the review waits for the moderators. */
  mark_status?: string
}

const reviews = persisted<Record<string, Review>>('reviews', {})
/** The URLs of the stored files by their keys. */
const stored = persisted<Record<string, string>>('reviewFiles', {})
/** The keys of pending uploads. */
const awaited = persisted<Record<string, true>>('awaitedReviewFiles', {})

const TEXTS = ['college_infra', 'placements', 'academics', 'value_for_money', 'campus_life', 'anything_else']
const RATINGS = [
  'infra_rating',
  'placement_rating',
  'faculty_rating',
  'affordability_rating',
  'college_life_rating',
]
const DRAFT = [...TEXTS, 'overall_rating', ...RATINGS, 'recommend_this_college', 'referral_code']
const FOUND = 20

const byFame = colleges.map(({row}) => row).sort((one, other) => other.fame - one.fame)
const collegeNamed = (id: unknown) => byFame.find(({college_id}) => `${college_id}` === `${id}`)
const nameOf = ({college_id}: Review) => collegeNamed(college_id)?.displayName ?? ''
const thisYear = new Date().getFullYear()
const grad_year_range = Array.from({length: 16}, (_, back) => ({year: thisYear + 4 - back}))

function search({college_id, college_query = ''}: Query): ReviewSearch {
  const text = college_query.trim().toLowerCase()
  const found = college_id
    ? byFame.filter(row => `${row.college_id}` === college_id)
    : byFame.filter(({displayName}) => displayName.toLowerCase().includes(text)).slice(0, FOUND)
  return {
    colleges: found.map(row => ({id: row.college_id, name: row.displayName})),
    course_list: college_id ? brochures(college_id) : [],
    grad_year_range,
  }
}

type ForReview = FastifyRequest<{Params: {id: string}}>

/** Returns the review, or throws a 404 if it is another student's. */
function reviewOf(request: ForReview) {
  const review = reviews[request.params.id]
  if (review?.user !== signedInUser(request).id) throw new HttpError(404, 'There is no such review.')
  return review
}
function draftOf(request: ForReview) {
  const review = reviewOf(request)
  if (review.mark_status) throw new HttpError(409, 'This review has been submitted already.')
  return review
}

const fieldsOf = ({body}: FastifyRequest) => {
  if (!(body instanceof FormData)) throw new HttpError(400, 'Send a multipart form.')
  return Object.fromEntries([...body].map(([name, value]) => [name, `${value}`])) as Query
}

/** Adds the files of a form. It lists their keys without the first folder. */
function attach(review: Review, {media_list = '', media_type = ''}: Query) {
  for (const path of media_list.split(',').filter(Boolean)) {
    const key = Object.keys(stored).find(key => key.slice(key.indexOf('/') + 1) === path)
    if (!key) throw new HttpError(400, `The storage has no file ${path}`)
    if (review.media.some(media => media.key === key)) continue
    review.media.push({id: Math.max(0, ...review.media.map(({id}) => id)) + 1, key, media_type})
  }
}

/** Reviews of colleges, from the draft to the submit. */
export const collegeReviews = service('college', app => {
  app.get<{Querystring: Query}>('/api/1/institution/search', async ({query}) => answer(search(query)))

  app.post<{Body: StartReviewRequest}>('/api/1/institution/write-reviews', async request => {
    const {college_id, college_course, graduation_year} = request.body
    const user = signedInUser(request).id
    const course = brochures(`${college_id}`)
      .flatMap(({options}) => options)
      .find(({id}) => `${id}` === `${college_course}`)
    if (!course || !Number(graduation_year))
      throw new HttpError(400, 'Choose a college, a course and a year.')
    const id = Math.max(500, ...Object.keys(reviews).map(Number)) + 1
    reviews[id] = {
      id,
      user,
      college_id: Number(college_id),
      course_name: course.course_name,
      graduation_year: Number(graduation_year),
      media: [],
    }
    return answer({id})
  })

  app.get('/api/1/institution/draft-reviews', async request => {
    const user = signedInUser(request).id
    const drafts = Object.values(reviews).filter(review => review.user === user && !review.mark_status)
    return answer({
      user_draft_reviews: drafts.toReversed().map(review => ({
        id: review.id,
        college_course__college__name: nameOf(review),
        college_course__course_name: review.course_name,
        college_logo: picture('logo', nameOf(review)),
      })),
    })
  })

  app.get('/api/1/institution/draft-reviews/:id', async (request: ForReview) => {
    const review = draftOf(request)
    const draft = Object.fromEntries(DRAFT.map(field => [field, review[field as keyof Review] ?? null]))
    return answer({review_data: {...draft, college_name: nameOf(review)}})
  })
  app.put('/api/1/institution/draft-reviews/:id', async (request: ForReview) => {
    const review = draftOf(request)
    const draft = request.body as ReviewBody
    if (DRAFT.some(field => !(field in draft))) throw new HttpError(400, 'A part of the review is missing.')
    if (RATINGS.some(field => !(Number(draft[field as 'infra_rating']) <= 100)))
      throw new HttpError(400, 'A rating goes from 0 to 100.')
    Object.assign(review, Object.fromEntries(DRAFT.map(field => [field, draft[field as keyof ReviewBody]])))
    return answer({id: review.id})
  })

  // Also accepts submitted reviews, since a student may retry after a lost response, or come back from the last page.
  app.get('/api/1/institution/submit-reviews/:id', async (request: ForReview) =>
    answer({review_data: {college_course__college__name: nameOf(reviewOf(request))}}),
  )
  app.put('/api/1/institution/submit-reviews/:id', async (request: ForReview) => {
    const review = reviewOf(request)
    const form = fieldsOf(request)
    attach(review, form)
    review.facebook_link = form.facebook_link
    review.linkedin_link = form.linkedin_link
    return answer({id: review.id})
  })

  app.get('/api/1/institution/preview-reviews/:id', async (request: ForReview) => {
    const {media, user: _, ...review} = reviewOf(request)
    return answer({
      review_data: {
        ...review,
        college_name: nameOf(reviewOf(request)),
        review_media: media.map(({id, key, media_type}) => ({id, media_type, media_url: stored[key]})),
      },
    })
  })
  app.put('/api/1/institution/preview-reviews/:id', async (request: ForReview) => {
    const review = reviewOf(request)
    const form = fieldsOf(request)
    if (!form.title?.trim()) throw new HttpError(400, 'A review needs a title.')
    attach(review, form)
    review.title = form.title
    review.post_anonymously = form.post_anonymously === 'true'
    review.mark_status = form.mark_status
    return answer({id: review.id})
  })
  app.delete('/api/1/institution/preview-reviews/:id', async (request: ForReview) => {
    const review = reviewOf(request)
    const {key, media_id} = request.query as Query
    review.media = review.media.filter(media => media.key !== key && `${media.id}` !== media_id)
    if (key) delete stored[key]
    return answer({})
  })

  // The wildcard also matches the empty name of a file without an extension.
  app.get<{Params: {'*': string}}>('/api/1/institution/upload-media-url/*', async request => {
    signedInUser(request)
    const key = `reviews/${thisYear}/${randomUUID()}.${request.params['*'].split('/').pop()}`
    awaited[key] = true
    return answer({
      url: '/storage.com/reviews',
      fields: {acl: 'private', key, 'x-amz-algorithm': 'AWS4-HMAC-SHA256', policy: btoa(key)},
    })
  })
})

/** An external cloud storage. It accepts only files for which `upload-media-url` has returned a form. */
export const reviewStorage = service('storage', app => {
  app.post('/reviews', publicRoute, async ({body, headers}, reply) => {
    if (headers['x-api-key'] || headers.authorization)
      throw new HttpError(400, 'The storage takes no logins.')
    const parts = body instanceof FormData ? [...body] : []
    const [name, file] = parts.pop() ?? []
    const {key = '', policy} = Object.fromEntries(parts) as Query
    // The file has to be the last field: such a storage ignores all fields after it.
    if (name !== 'file' || !(file instanceof File) || !awaited[key] || policy !== btoa(key))
      throw new HttpError(403, 'The form does not allow this file.')
    delete awaited[key]
    stored[key] = await saveUpload(file)
    return reply.code(204).send()
  })
})
