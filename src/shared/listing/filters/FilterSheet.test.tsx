import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import {Provider} from 'react-redux'
import {indianColleges} from '#/features/listings/sources'
import type {FilterItem} from '#/services/ListingServices'
import {type RecordedRequest, recordingServer, type ServerAnswer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {type Filters, useFilters} from '../useFilters'
import {FilterSheet} from './FilterSheet'

const server = recordingServer()

const STATES = ['Assam', 'Bihar', 'Goa', 'Kerala', 'Manipur', 'Odisha', 'Punjab']
const queryOf = ({address}: RecordedRequest) => Object.fromEntries(new URL(address).searchParams)
const queries = () => server.requests.map(queryOf)

/** Marks the requested options, as the service does. */
function answer(request: RecordedRequest): ServerAnswer {
  const query = queryOf(request)
  const options = (group: string, names: string[]): FilterItem[] =>
    names.map((name, index) => ({
      id: index + 1,
      label: name,
      value: name,
      is_selected: `${query[group]}`.split(',').includes(`${index + 1}`),
      total_count: 5,
    }))
  const data = {
    sort_by: options('sort_by', ['Newest', 'Best']),
    state: options('state', STATES),
    stream: options('stream', ['Law', 'Design']),
    fee: {min: 50_000, max: 2_000_000},
    request_fee: query.fee,
  }
  return {body: {data}}
}

const onClose = jest.fn()
const onSubmit = jest.fn()
let filters: Filters

function Listing({isSheetOpen}: {isSheetOpen: boolean}) {
  filters = useFilters(indianColleges)
  return (
    <FilterSheet
      visible={isSheetOpen}
      pageType="CollegeListing"
      filters={filters}
      onClose={onClose}
      onSubmit={onSubmit}
    />
  )
}
const store = createAppStore()
const page = (isSheetOpen: boolean) => (
  <Provider store={store}>
    <Listing isSheetOpen={isSheetOpen} />
  </Provider>
)

/** Opens the sheet for a listing that is filtered by Bihar and sorted by the second order. */
async function open() {
  render(page(false))
  await act(() => filters.load({sort_by: [2], state: [2]}))
  server.requests = []
  screen.rerender(page(true))
}

beforeEach(() => {
  server.answer = answer
  jest.clearAllMocks()
})

/** Finds the element in the sheet on top, if several sheets have one. */
const last = (role: 'button' | 'checkbox' | 'radio', name: string) => {
  const found = screen.getAllByRole(role, {name: new RegExp(`^${name}`)}).at(-1)
  if (!found) throw new Error(name)
  return found
}
const press = (name: string) => fireEvent.press(last('button', name))
const tick = (name: string) => fireEvent.press(last('checkbox', name))
const chosen = () =>
  screen.queryAllByRole('button', {name: /^Remove /}).map(({props}) => props.accessibilityLabel.slice(7))
async function answered(count: number) {
  await act(() => server.settled())
  expect(server.requests).toHaveLength(count)
}

test('closing without a submit leaves the listing as it was, and sends its selection again', async () => {
  await open()
  const {groups} = filters
  tick('Goa')
  tick('Bihar')
  expect(chosen()).toEqual(['Goa'])
  await answered(2)

  press('Close')
  expect(onClose).toHaveBeenCalledTimes(1)
  screen.rerender(page(false))
  await answered(3)
  expect(queries().at(-1)).toEqual({sort_by: '2', state: '2'})
  expect(filters.groups).toBe(groups)

  screen.rerender(page(true))
  expect(chosen()).toEqual(['Bihar'])
  expect(onSubmit).not.toHaveBeenCalled()
})

test('a submit has every choice, even if the answers are pending or arrive out of order', async () => {
  await open()
  const late: (() => void)[] = []
  server.answer = request => new Promise(resolve => late.push(() => resolve(answer(request))))
  tick('Goa')
  tick('Assam')
  await waitFor(() => expect(late).toHaveLength(2))
  for (const send of late.reverse()) {
    send()
    await answered(2)
    expect(chosen()).toEqual(['Assam', 'Bihar', 'Goa'])
  }

  fireEvent.press(last('radio', 'Law'))
  fireEvent.press(last('radio', 'Design'))
  press('Show Colleges')
  expect(onSubmit).toHaveBeenCalledWith({sort_by: [2], state: [1, 2, 3], stream: [2]}, expect.anything())
})

test('the bucket without an upper limit has a flag in requests, but not in the selection', async () => {
  await open()
  fireEvent.press(last('radio', 'Above 10 lakh'))
  await answered(1)
  expect(queries()).toEqual([{sort_by: '2', state: '2', fee: '2000000', feeFlag: '1'}])
  press('Show Colleges')
  expect(onSubmit).toHaveBeenCalledWith({sort_by: [2], state: [2], fee: [2_000_000]}, expect.anything())
})

test('the rest of a long group opens in a list that can be searched; only Apply counts', async () => {
  await open()
  expect(screen.queryByRole('checkbox', {name: /^Odisha/})).toBeNull()
  press('Show 3 more of State')
  const search = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Search State..'), text)
  search('o')
  expect(last('checkbox', 'Punjab')).toBeTruthy()
  search('OD')
  expect(screen.queryByRole('checkbox', {name: /^Punjab/})).toBeNull()
  tick('Odisha')
  search('')
  press('Close')
  expect(chosen()).toEqual(['Bihar'])

  press('Show 3 more of State')
  tick('Odisha')
  press('Apply')
  await answered(1)
  expect(queries()).toEqual([{sort_by: '2', state: '2,6'}])
  expect(onSubmit).not.toHaveBeenCalled()
})

test('a choice stays if its request fails, which can be retried', async () => {
  await open()
  server.answer = {status: 500}
  tick('Goa')
  await screen.findByText('The numbers couldn’t be updated.')
  expect(chosen()).toEqual(['Bihar', 'Goa'])

  server.answer = answer
  press('Try again')
  await answered(2)
  expect(screen.queryByText('The numbers couldn’t be updated.')).toBeNull()
  expect(queries().at(-1)).toEqual({sort_by: '2', state: '2,3'})
})

test('the sheet retries filters that the listing failed to load', async () => {
  server.answer = {status: 500}
  render(page(false))
  await act(() => filters.load({state: [2]}))
  screen.rerender(page(true))
  await screen.findByText('The filters couldn’t be loaded.')

  server.answer = answer
  press('Try again')
  await screen.findByRole('button', {name: 'Remove Bihar'})
  expect(filters.groups?.map(({type}) => type)).toEqual(['sort_by', 'state', 'stream', 'fee'])
  expect(queries()).toEqual([{state: '2'}, {state: '2'}, {state: '2'}])
})

test('an option that only the sheet has is submitted with its label', async () => {
  await open()
  server.answer = request => {
    const {data} = (answer(request) as {body: {data: object}}).body
    const is_selected = queryOf(request).exam === '70'
    return {body: {data: {...data, exam: [{id: 70, label: 'VYAMAT', value: 'vyamat', is_selected}]}}}
  }
  fireEvent.press(last('radio', 'Law'))
  await answered(1)
  tick('VYAMAT')
  press('Show Colleges')
  const [selection, groups] = onSubmit.mock.calls[0]
  expect(selection.exam).toEqual([70])
  expect(groups).toContainEqual(
    expect.objectContaining({type: 'exam', data: [expect.objectContaining({label: 'VYAMAT'})]}),
  )
})

test('options keep their place, whatever the service leaves out, adds or reorders', async () => {
  await open()
  const shows = (...rows: string[]) => {
    const found = screen.getAllByRole('checkbox')
    expect(found).toHaveLength(rows.length)
    for (const [index, row] of rows.entries()) expect(found[index]).toHaveTextContent(row)
  }
  shows('Bihar (5)', 'Assam (5)', 'Goa (5)', 'Kerala (5)')

  let left = ['Punjab', 'Kerala', 'Bihar', 'Assam']
  server.answer = request => {
    const {data} = (answer(request) as {body: {data: Record<string, FilterItem[]>}}).body
    const state = left.flatMap(name => data.state?.find(({label}) => label === name) ?? [])
    return {body: {data: {...data, state}}}
  }
  tick('Assam')
  await answered(1)
  shows('Bihar (5)', 'Assam (5)', 'Punjab (5)', 'Kerala (5)')

  left = ['Kerala', 'Bihar', 'Assam']
  fireEvent.press(last('radio', 'Law'))
  await answered(2)
  shows('Bihar (5)', 'Assam (5)', 'Punjab', 'Kerala (5)')
  expect(last('checkbox', 'Punjab')).toBeDisabled()

  left = []
  tick('Bihar')
  await answered(3)
  shows('Bihar', 'Assam', 'Punjab', 'Kerala')
  expect(chosen()).toEqual(['Law'])
})
