import {act, fireEvent, render, screen, waitFor} from '@testing-library/react-native'
import {useState} from 'react'
import {Provider} from 'react-redux'
import {recordingServer} from '#/services/recordingServer'
import {createAppStore} from '#/store/appStore'
import {ProfileField} from '../signup/ProfileField'
import {type FieldName, type SelectedField, UpdateProfileFields} from './profileFields'

const server = recordingServer()
const queries = () =>
  server.requests.map(({address}) => Object.fromEntries(new URL(address).searchParams.entries()))
const values = (found: unknown) => ({body: {data: {values: found}}})

function Form({name}: {name: FieldName}) {
  const [answers, setAnswers] = useState<SelectedField[]>([])
  return UpdateProfileFields.filter(field => field.name === name).map(field => (
    <ProfileField
      key={name}
      field={field}
      answers={answers}
      known={{current_url: 'college'}}
      onAnswer={answer => setAnswers([answer])}
    />
  ))
}
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', {name}))
const show = (name: FieldName) =>
  render(
    <Provider store={createAppStore()}>
      <Form name={name} />
    </Provider>,
  )
function open(name: FieldName) {
  show(name)
  press(/: Select$/)
}
const type = (text: string) => fireEvent.changeText(screen.getByPlaceholderText('Search'), text)
const rows = () => screen.queryAllByRole('radio').map(row => row.props.accessibilityLabel)
const find = (name: string) => screen.findByRole('radio', {name})
const options = (...names: string[]) => names.map((value, index) => ({id: index + 1, value}))

test('missing options load when the sheet opens, a retry loads them again, and the choice shows in the form', async () => {
  server.answer = 'none'
  open('target_year')
  await screen.findByText('We couldn’t load the options.')
  server.answer = values(options('2027', '2028'))
  press('Try again')
  fireEvent.press(await find('2028'))

  expect(screen.getByRole('button', {name: 'College Admissions Target Year: 2028'})).toBeTruthy()
  expect(queries()).toEqual(Array(2).fill({field: 'target_year', current_url: 'college'}))
})

test('a search ignores punctuation, case and the space after a word, and prefers matches at the start', async () => {
  const groups = [
    {label: 'Degrees', values: options('B.Tech', 'BTech (Hons)', 'Arts')},
    {label: 'Others', values: options('Fine Arts', "Women's Studies")},
  ]
  server.answer = values(groups)
  open('education_interest')
  await find('B.Tech')
  for (const [text, found] of Object.entries({
    'b.TE': ['B.Tech', 'BTech (Hons)'],
    'B.Tech ': ['B.Tech', 'BTech (Hons)'],
    arts: ['Arts'],
    ine: ['Fine Arts'],
    'women’s': ["Women's Studies"],
    '': ['B.Tech', 'BTech (Hons)', 'Arts', 'Fine Arts', "Women's Studies"],
    nothing: [],
  })) {
    type(text)
    expect(rows()).toEqual(found)
  }
  expect(screen.getByText('No options found')).toBeTruthy()
})

test('at most two options can be chosen, and the form only gets them on "Submit"', async () => {
  server.answer = values(options('Canada', 'Nigeria', 'Germany', 'United Kingdom'))
  open('country')
  const tap = (name: string) => fireEvent.press(screen.getByRole('checkbox', {name}))
  const isTicked = (name: string) => screen.queryByRole('checkbox', {name, checked: true}) !== null
  await screen.findByRole('checkbox', {name: 'Canada'})
  expect(screen.getByRole('button', {name: 'Submit'})).toBeDisabled()

  type('ger')
  expect(screen.queryAllByRole('checkbox').map(row => row.props.accessibilityLabel)).toEqual([
    'Nigeria',
    'Germany',
  ])
  type('g')
  expect(screen.queryAllByRole('checkbox')).toHaveLength(4)

  for (const name of ['United Kingdom', 'Canada', 'Germany']) tap(name)
  expect(screen.getByText('You can only select 2 items')).toBeTruthy()
  expect([isTicked('Canada'), isTicked('Germany')]).toEqual([true, false])
  await waitFor(() => expect(screen.queryByText('You can only select 2 items')).toBeNull())
  tap('Canada')
  tap('Germany')
  press('Submit')

  expect(screen.getAllByText('United Kin...').length).toBeGreaterThan(0)
  const [inForm] = screen.getAllByRole('button', {name: 'Remove Germany'})
  if (inForm) fireEvent.press(inForm)
  await waitFor(() => expect(screen.queryByRole('button', {name: 'Remove Germany'})).toBeNull())
  expect(screen.getByRole('button', {name: 'Remove United Kingdom'})).toBeTruthy()

  press(/: Select$/)
  press('Clear All')
  expect(screen.getByRole('button', {name: 'Submit'})).toBeDisabled()
})

describe('cities', () => {
  const city = (city_name: string, id = city_name.length) => ({id, city_name, location_id: id + 100})
  const page = (locations: Record<string, string[]>, nearby = [city('Delhi')]) =>
    values({
      total_pages: 2,
      default_location: nearby,
      popular_cities: [city('Mumbai')],
      locations: Object.fromEntries(
        Object.entries(locations).map(([title, names]) => [title, names.map(name => city(name))]),
      ),
    })

  test('pages load one at a time, a failed one can be retried, and a group continues on the next page', async () => {
    server.answer = page({Kerala: ['Kochi']})
    open('location')
    await find('Kochi')
    const end = () => fireEvent(screen.getByText('Kochi'), 'endReached')

    server.answer = 'none'
    end()
    end()
    fireEvent.press(await screen.findByRole('button', {name: 'Try again'}))
    await screen.findByRole('button', {name: 'Try again'})
    end()
    server.answer = page({Kerala: ['Thrissur'], Punjab: ['Mohali']})
    press('Try again')
    await find('Mohali')
    end()
    await act(() => server.settled())
    expect(rows()).toEqual(['Delhi', 'Mumbai', 'Kochi', 'Thrissur', 'Mohali'])
    expect(screen.getAllByText('Kerala')).toHaveLength(1)
    expect(queries().map(({page_number}) => page_number)).toEqual(['1', '2', '2', '2'])
  })

  test('a search has a debounce, and a stale answer is ignored', async () => {
    // The student's location isn't known yet.
    server.answer = page({Kerala: ['Kochi']}, [])
    show('location')
    await waitFor(() => expect(queries()).toHaveLength(1))
    press(/: Select$/)
    await find('Kochi')

    let answerLate = () => {}
    server.answer = ({address}) =>
      address.includes('q=pune')
        ? page({Maharashtra: ['Pune']})
        : new Promise(answer => {
            answerLate = () => answer(page({Odisha: ['Puri']}))
          })
    type('p')
    type('pu')
    await waitFor(() => expect(queries()).toHaveLength(2))
    expect(rows()).toEqual(['Mumbai', 'Kochi'])
    type('pune')
    await find('Pune')
    answerLate()
    await act(() => server.settled())

    expect(rows()).toEqual(['Delhi', 'Pune'])
    expect(queries().map(({q}) => q)).toEqual([undefined, 'pu', 'pune'])

    server.answer = 'none'
    type('surat')
    await screen.findByText('We couldn’t load the options.')
    expect(rows()).toEqual(['Delhi', 'Pune'])
    server.answer = values({total_pages: 0})
    press('Try again')
    await screen.findByText('No Result Found')
    expect(rows()).toEqual(['Delhi'])
  })
})
