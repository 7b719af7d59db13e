import type {RecordedRequest, ServerAnswer} from '#/services/recordingServer'

const chips = (...titles: string[]) => titles.map((title, index) => ({id: index + 1, title}))
const college = (college_id: number, displayName: string) => ({
  college_id,
  displayName,
  url: `/${college_id}`,
})
const card = (title: string) => ({
  data: {
    label: 'degree',
    title,
    options: [
      {id: 1, value: 'B.Tech'},
      {id: 2, value: 'MBA'},
    ],
  },
})

/** The answers to the home page's requests, for a student in the third year who is interested in India and abroad. */
export const ANSWERS = {
  'user/detail/overview': {
    data: {
      response_json: {
        id: 7,
        name: 'Asha',
        education_level: {id: 19, old_level_id: 19, preferred_education_levels: [26]},
        education_stream: 1,
        user_preferences: [{id: 5}, {id: 3}],
        user_interests: {indian_colleges: [{id: 31, stream_id: 2, is_primary: 1 as const}]},
        block_feedback: [1, 2, 3, 4].map(id => ({id, show_status: id === 3})),
      },
    },
  },
  '2/dashboard/user/entity/shortlist': {data: {response_json: {indian_exam: [5], shortlisted_articles: [8]}}},
  'user/streams': {
    data: {response_json: {primary_ids: {indian_colleges: {id: 2, relevent_ids: {study_abroad: 14}}}}},
  },
  'user/intro': {data: {heading: 'Hi Asha', description: 'Good to see you'}},
  'banners-quick-links': {
    data: {quick_links: [{url: '/a', icon: '/i', link_text: 'Free books'}], banners: []},
  },
  'api/tallimo': {
    headline: 'Now admitting',
    tallimo: [{campaign_id: 1, form_name: 'Form A', btn_text: 'Apply'}],
  },
  'ebooks/discover-page': {data: [{key: 1, value: 'Book shelf', total_count: 4}]},
  'discover/filters': {
    data: {
      indian_college: chips('Popular', 'Ranked').map((chip, index) => ({
        ...chip,
        dropdown: [
          {id: 10 * (index + 1) + 1, label: 'All'},
          {id: 10 * (index + 1) + 2, label: 'Private'},
        ],
      })),
      exam: chips('National', 'State').map(chip => ({...chip, request_data: {type: chip.id}, dropdown: []})),
      article: chips('Careers', 'Scholarships'),
      news: [
        {value: 'colleges', title: 'Campus'},
        {value: 'school', title: 'School'},
      ],
    },
  },
  'section=indian_college': card('Which degree in India?'),
  'section=abroad_college': card('Which degree abroad?'),
  'fee_upto=0': {data: {listing: [college(3, 'Cheap College')]}},
  'institution/discover-listing': {
    data: {listing: [college(1, 'Kaveri College')], view_all_params: {stream: 1, state: ''}},
  },
  'study-abroad/discover-listing': {data: {listing: [college(2, 'Elm University')]}},
  'exams/listing': {
    data: {
      listing: [
        {
          exam_id: 1,
          exam_name: 'Entrance Test',
          url: '/e',
          mode: [{mode_type: 'Exam', mode_value: 'Online'}],
        },
      ],
    },
  },
  'app-article-listing': {data: {results: [{id: 1, title: 'How to choose'}]}},
  'side-panel/news': {data: {results: [{id: 1, title: 'Exam moved', url: '/n', date: '05-03-2026'}]}},
  'institution/filters': {data: {fee: {min: 50_000, max: 250_000}}},
} satisfies Record<string, object>
export type Path = keyof typeof ANSWERS

/** Returns a backend with these answers, except for the paths in `others`. */
export const backend =
  (others: Partial<Record<Path, ServerAnswer | Promise<ServerAnswer>>> = {}) =>
  ({address}: RecordedRequest): ServerAnswer | Promise<ServerAnswer> => {
    const path = (Object.keys(ANSWERS) as Path[]).find(part => address.includes(part))
    return (path && (others[path] ?? {body: ANSWERS[path]})) || {}
  }
