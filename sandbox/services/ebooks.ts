import type {DashboardBookCategory} from '../../src/services/DiscoverCommonService'
import {Chance} from '../chance'
import {studies} from '../data/studies'
import {idsIn} from '../listings'
import {answer, type Query, service} from '../service'

const categories = studies.map(({id, name, branches}): DashboardBookCategory => {
  const {between, chance} = new Chance(`books on ${name}`)
  return {
    key: id,
    value: name,
    description: `${branches[0]}, ${branches[1]} and more`,
    new_count: chance() < 0.4 ? between(1, 9) : 0,
    total_count: between(12, 140),
  }
})

/** The e-library. */
export const ebooks = service('ebooks', app => {
  app.get<{Querystring: Query}>('/api/1/ebooks/discover-page', async ({query}) => {
    const own = idsIn(`${query.u_indian_stream ?? ''},${query.u_abroad_stream ?? ''}`)
    const isOwn = ({key}: DashboardBookCategory) => Number(own.includes(Number(key)))
    return answer(categories.toSorted((a, b) => isOwn(b) - isOwn(a)).slice(0, 8))
  })
})
