/*
 * Runs the filter sheets with a store of their own and a server that records what it is asked. The
 * fake service marks the options named in the query, so a choice travels from a press through the
 * request and back into the sheet. Most checks compare three things: the requests sent, the
 * choices shown and what is handed to onSubmit. Each test has to clear the requests of its
 * preparation before it counts those of the sheet.
 */
import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import type {ReactNode} from 'react'
import {Provider} from 'react-redux'
import {UserAuthService} from '#/core/loginStore'
import type {FilterItem} from '#/services/ListingServices'
import {type Answer, type RecordedRequest, recordingServer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {getElibraryFilterData} from '#/store/elibrary'
import {getCollegeFilterData} from '#/store/indianCollegeListing'
import {AllFilter} from './AllFilter'
import {AllFilterView} from './AllFilterView'

const server = recordingServer()

const STATES = ['Assam', 'Bihar', 'Goa', 'Kerala', 'Manipur', 'Odisha', 'Punjab']
const queryOf = ({address}: RecordedRequest) => Object.fromEntries(new URL(address).searchParams)
const queries = () => server.requests.map(queryOf)

/** Marks what was asked for, as the service does. */
function answer(request: RecordedRequest): Answer {
  // The group's ids come as one string: `2,6` marks the options 2 and 6. A group that wasn't asked
  // for becomes the text `undefined`, which matches no id.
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

let store: ReturnType<typeof createAppStore>
const onClose = jest.fn()
const onSubmit = jest.fn()
const page = (content: ReactNode) => <Provider store={store}>{content}</Provider>
const sheet = (visible = true) =>
  page(<AllFilter visible={visible} pageType="CollegeListing" onClose={onClose} onSubmit={onSubmit} />)

/** Above a listing that is filtered by Bihar and sorted by the second order. */
async function open() {
  // Fills the store as the listing would, so the sheet finds its groups there and needn't ask on
  // opening.
  await store.dispatch(getCollegeFilterData({sort_by: [2], state: [2]}))
  // From here on only the sheet's own requests count.
  server.requests = []
  render(sheet())
}

beforeEach(() => {
  store = createAppStore()
  server.answer = answer
  jest.clearAllMocks()
})

/** The newest of several stands in the sheet on top. */
const last = (role: 'button' | 'checkbox' | 'radio', name: string) => {
  // A list opened over the sheet repeats names such as Close. The pattern is open at the end,
  // since a name may go on after the label, for example with a count.
  const found = screen.getAllByRole(role, {name: new RegExp(`^${name}`)}).at(-1)
  if (!found) throw new Error(name)
  return found
}
const press = (name: string) => fireEvent.press(last('button', name))
const tick = (name: string) => fireEvent.press(last('checkbox', name))
/**
 * Cuts the seven characters of `Remove ` off, which leaves the labels in the order of the chips.
 */
const chosen = () =>
  screen.queryAllByRole('button', {name: /^Remove /}).map(({props}) => props.accessibilityLabel.slice(7))
async function answered(count: number) {
  // Within act, so that the state changes caused by the answers are rendered before anything is
  // checked.
  await act(() => server.settled())
  expect(server.requests).toHaveLength(count)
}

test('closing without a submit leaves the listing as it was and asks the service for its selection again', async () => {
  await open()
  const {filterListingData} = store.getState().indianCollegeListingReducer
  tick('Goa')
  // Bihar was chosen already, so this takes it away.
  tick('Bihar')
  expect(chosen()).toEqual(['Goa'])
  await answered(2)

  press('Close')
  expect(onClose).toHaveBeenCalledTimes(1)
  screen.rerender(sheet(false))
  await answered(3)
  // Closing asks once more with the selection that the sheet opened on, not with the last one
  // tried.
  expect(queries().at(-1)).toEqual({sort_by: '2', state: '2'})
  // The same object, not just an equal one: trying out never wrote to the listing's slice.
  expect(store.getState().indianCollegeListingReducer.filterListingData).toBe(filterListingData)

  screen.rerender(sheet())
  expect(chosen()).toEqual(['Bihar'])
  expect(onSubmit).not.toHaveBeenCalled()
})

test('a submit hands over every choice, though the service has answered none or the older ones last', async () => {
  await open()
  // Holds each answer back until the test sends it.
  const late: (() => void)[] = []
  server.answer = request => new Promise(resolve => late.push(() => resolve(answer(request))))
  tick('Goa')
  tick('Assam')
  await waitFor(() => expect(late).toHaveLength(2))
  // The answer for Assam, Bihar and Goa comes first, then the older one without Assam. That one
  // has number 1 while the newest is 2, so useFilterDraft drops it and Assam stays.
  for (const send of late.reverse()) {
    send()
    await answered(2)
    expect(chosen()).toEqual(['Assam', 'Bihar', 'Goa'])
  }

  fireEvent.press(last('radio', 'Law'))
  fireEvent.press(last('radio', 'Design'))
  press('Show Colleges')
  // Streams are radios, so Design replaces Law. Their requests are still unanswered, which doesn't
  // keep the choice from being submitted.
  expect(onSubmit).toHaveBeenCalledWith({sort_by: [2], state: [1, 2, 3], stream: [2]})
})

test('the bucket without an upper end is named as such to the service, but not to the listing', async () => {
  await open()
  fireEvent.press(last('radio', 'Above 10 lakh'))
  await answered(1)
  // The bucket is sent as the highest fee of the answer, 2,000,000. The flag is added only when
  // asking, so the submit below lacks it.
  expect(queries()).toEqual([{sort_by: '2', state: '2', fee: '2000000', feeFlag: '1'}])
  press('Show Colleges')
  expect(onSubmit).toHaveBeenCalledWith({sort_by: [2], state: [2], fee: [2_000_000]})
})

test('the rest of a long group opens in a list that can be searched; only Apply counts', async () => {
  await open()
  expect(screen.queryByRole('checkbox', {name: /^Odisha/})).toBeNull()
  press('Show 3 more of State')
  const search = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Search State..'), text)
  // One letter doesn't narrow the list yet: Punjab has no `o` and stays. Two letters do, whatever
  // their case.
  search('o')
  expect(last('checkbox', 'Punjab')).toBeTruthy()
  search('OD')
  expect(screen.queryByRole('checkbox', {name: /^Punjab/})).toBeNull()
  tick('Odisha')
  search('')
  press('Close')
  // Closes the list on top, and its tick on Odisha goes with it.
  expect(chosen()).toEqual(['Bihar'])

  press('Show 3 more of State')
  tick('Odisha')
  press('Apply')
  // One request in all, so neither the ticks nor the discarded list asked for anything.
  await answered(1)
  expect(queries()).toEqual([{sort_by: '2', state: '2,6'}])
  expect(onSubmit).not.toHaveBeenCalled()
})

test('a choice that the service can’t answer stays, and can be asked for again', async () => {
  await open()
  server.answer = {status: 500}
  tick('Goa')
  await screen.findByText('The numbers couldn’t be updated.')
  expect(chosen()).toEqual(['Bihar', 'Goa'])

  server.answer = answer
  press('Try again')
  await answered(2)
  expect(screen.queryByText('The numbers couldn’t be updated.')).toBeNull()
  // Trying again sends the draft as it stands, with Goa, and not the listing's selection.
  expect(queries().at(-1)).toEqual({sort_by: '2', state: '2,3'})
})

test('My Reads doesn’t take the filters of another listing of books', async () => {
  await UserAuthService.saveUserDetails({id: 7})
  const groups = (label: string) => ({
    body: {
      data: [{type: 'degree', label, data: [{id: 1, label: 'B.Sc', value: 'B.Sc', is_selected: true}]}],
    },
  })
  // Puts the groups of the other book listing into the slice that both share.
  server.answer = groups('Of all books')
  await store.dispatch(getElibraryFilterData({}))
  server.requests = []
  server.answer = groups('Of my books')
  render(page(<AllFilterView visible pageType="BookListingMyReads" onClose={onClose} onSubmit={onSubmit} />))
  expect(screen.queryByText(/Of all books/)).toBeNull()
  await screen.findByText(/Of my books/)
  // With no answer of its own in the store, the sheet asks by itself, starting from an empty
  // selection.
  expect(queries()).toEqual([{user_id: '7', my_reads: '1'}])

  press('Show Books')
  expect(onSubmit).toHaveBeenCalledWith({degree: [1]})
})
