import type {CityPage} from '../../src/store/signUpFields'
import {cities, cityNamed, popularCities} from '../data/cities'
import {domains} from '../data/domains'
import {signUpOptions, tertiaryQuestion} from '../data/signUpOptions'
import {answer, HttpError, paginate, service} from '../service'

interface Query {
  field?: string
  current_url?: string
  user_domain_id?: string
  education_level?: string
  current_location?: string
  q?: string
  page_number?: string
  page_size?: string
}

const MAIL_DOMAINS = ['gmail.com', 'yahoo.com', 'outlook.com', 'hotmail.com', 'icloud.com', 'rediffmail.com']
const INDIA = {country_id: 1, value: '+91', country__name: 'India'}

/** Returns a page of cities, grouped by state. The search matches the start of any word of the city or the state. */
function cityPage({q = '', page_number, page_size, current_location = ''}: Query): CityPage {
  const wanted = ` ${q.toLowerCase().trim()}`
  const matches = cities.filter(({city_name, state_name}) =>
    ` ${city_name} ${state_name}`.toLowerCase().includes(wanted),
  )
  const {rows, pages} = paginate(matches, page_number, page_size)
  return {
    total_pages: pages,
    default_location: [cityNamed(current_location.split(',')[0] ?? '') ?? []].flat(),
    popular_cities: popularCities.slice(0, 8),
    locations: Object.fromEntries(
      [...new Set(rows.map(city => city.state_name))].map(state => [
        state,
        rows.filter(({state_name}) => state_name === state),
      ]),
    ),
  }
}

const domainOf = ({user_domain_id, current_url = ''}: Query) =>
  domains.find(({id, url}) => id === Number(user_domain_id) || current_url.endsWith(url))?.id ?? 0

/** The options of the sign-up forms. */
export const customerAuthSignUp = service('auth', app => {
  app.get<{Querystring: Query}>('/api/1/cus/signup', async ({query}) => {
    const {field = '', education_level} = query
    if (field === 'location') return answer({values: cityPage(query)})
    if (field === 'email_domain') return answer({values: MAIL_DOMAINS.map(value => ({value}))})
    if (field === 'country_code') return answer({values: [INDIA]})
    const offer = signUpOptions[field]
    if (!offer) throw new HttpError(400, `There is no field "${field}".`)
    return answer({values: offer(Number(education_level), domainOf(query))})
  })

  app.get('/api/1/cus/domain-data', async () => answer(domains))

  app.get<{Querystring: {level_id?: string}}>('/api/1/cus/tertiary-checkbox', async ({query}) =>
    answer(tertiaryQuestion(Number(query.level_id))),
  )
})
