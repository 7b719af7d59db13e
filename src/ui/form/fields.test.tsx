import {act, fireEvent, render, renderHook, screen} from '@testing-library/react-native'
import {type ReactNode, useState} from 'react'
import {Keyboard} from 'react-native'
import {Provider} from 'react-redux'
import {createAppStore} from '#/store/appStore'
import {ManyChoices} from './ManyChoices'
import {ManyPicker} from './ManyPicker'
import {Picker} from './Picker'
import {TextArea} from './TextArea'
import {TextField} from './TextField'
import {useSubmission} from './useSubmission'

const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}))

/** Holds the state of one field. */
function WithState<Value>({
  start,
  children,
}: {
  start: Value
  children: (value: Value, set: (value: Value) => void) => ReactNode
}) {
  const [value, setValue] = useState(start)
  return children(value, setValue)
}

test('chips can be selected up to a limit, whose message disappears with the next valid tap; ids may be strings', () => {
  const countries: {id: number | string; name: string}[] = [
    {id: 1, name: 'Canada'},
    {id: 2, name: 'Germany'},
    {id: 3, name: 'Ireland'},
  ]
  render(
    <WithState start={[{id: '1', name: 'Canada'}] as typeof countries}>
      {(value, onChange) => (
        <ManyChoices
          label="Countries"
          options={countries}
          text={({name}) => name}
          value={value}
          onChange={onChange}
          most={2}
          look="chips"
        />
      )}
    </WithState>,
  )
  const tap = (name: string) => fireEvent.press(screen.getByRole('checkbox', {name}))
  const ticked = () =>
    screen.getAllByRole('checkbox', {checked: true}).map(({props}) => props.accessibilityLabel)
  tap('Germany')
  tap('Ireland')
  expect(screen.getByText('You can only select 2 items')).toBeTruthy()
  expect(ticked()).toEqual(['Canada', 'Germany'])
  tap('Canada')
  tap('Ireland')
  expect(screen.queryByText('You can only select 2 items')).toBeNull()
  expect(ticked()).toEqual(['Germany', 'Ireland'])
})

test('a field keeps a blank at its start, since another first word may follow', () => {
  let sent = ''
  render(
    <WithState start="Old labs">
      {(value, onChange) => {
        sent = value
        return <TextArea label="About you" value={value} onChangeText={onChange} />
      }}
    </WithState>,
  )
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('About you'), text)
  type(' labs')
  expect([screen.getByLabelText('About you').props.value, sent]).toEqual([' labs', 'labs'])
  type('New labs')
  expect(sent).toBe('New labs')
  // Blanks alone are no text.
  type('  ')
  expect([screen.getByLabelText('About you').props.value, sent]).toEqual(['', ''])
})

test('a picker of several can be emptied, also before anything was submitted', () => {
  const onChange = jest.fn()
  render(<ManyPicker label="Years" options={[1, 2]} text={String} value={[]} onChange={onChange} />)
  press('Years: Select')
  fireEvent.press(screen.getByRole('checkbox', {name: '1'}))
  press('Clear All')
  press('Submit')
  expect(onChange).toHaveBeenCalledWith([])
})

test('a picker closes the keyboard, and calls a custom search when its sheet opens and, debounced, while typing; the answer can be removed', () => {
  jest.useFakeTimers()
  const search = jest.fn()
  const retry = jest.fn()
  const picker = (status: 'ready' | 'failed') => (
    <WithState<string | undefined> start="Infosys">
      {(value, onChange) => (
        <Picker
          label="Company"
          options={{status, rows: ['Infosys', 'Wipro'], retry}}
          text={String}
          search={search}
          value={value}
          onChange={onChange}
          onClear={() => onChange(undefined)}
        />
      )}
    </WithState>
  )
  render(picker('ready'))
  const closeKeyboard = jest.spyOn(Keyboard, 'dismiss')
  press('Company: Infosys')
  expect(closeKeyboard).toHaveBeenCalledTimes(1)
  for (const text of ['w', 'wi', 'wip', 'wip ']) fireEvent.changeText(screen.getByLabelText('Search'), text)
  act(() => jest.advanceTimersByTime(1000))
  expect(search.mock.calls).toEqual([['', true], ['wip']])
  // The picker doesn't filter the results of a custom search.
  expect(screen.getAllByRole('radio')).toHaveLength(2)

  press('Remove Infosys')
  expect(screen.getByRole('button', {name: 'Company: Select'})).toBeTruthy()
  screen.rerender(picker('failed'))
  press('Try again')
  expect(retry).toHaveBeenCalledTimes(1)
  jest.useRealTimers()
})

test('the sheet of a picker renders only the first of hundreds of options', () => {
  const years = Array.from({length: 800}, (_, index) => `${1900 + index}`)
  render(<Picker label="Year" options={years} text={String} value={undefined} onChange={jest.fn()} />)
  press('Year: Select')
  screen.getByRole('radio', {name: '1900'})
  expect(screen.getAllByRole('radio').length).toBeLessThan(50)
})

test('a text may exceed its limit, which the counter shows in red, and leading blanks are removed', () => {
  const onChangeText = jest.fn()
  render(<TextArea label="About you" value="12345" limit={4} onChangeText={onChangeText} />)
  expect(screen.getByText('5/4')).toHaveStyle({color: '#D8232A'})
  expect(screen.getByLabelText('About you')).toHaveDisplayValue('12345')
  fireEvent.changeText(screen.getByLabelText('About you'), ' \n ')
  expect(onChangeText).toHaveBeenLastCalledWith('')
})

test('a number pad gives plain digits in every script, and other keyboards what was typed', () => {
  const onChangeText = jest.fn()
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Score'), text)
  render(<TextField label="Score" keyboardType="decimal-pad" onChangeText={onChangeText} />)
  for (const text of ['९८.५', '৯৮.৫', '۹۸٫۵', '௯௮.௫', '98.5']) type(text)
  screen.rerender(<TextField label="Score" onChangeText={onChangeText} />)
  type('कक्षा १२')
  expect(onChangeText.mock.calls.flat()).toEqual([...Array(5).fill('98.5'), 'कक्षा १२'])
})

test('one submission runs at a time, ends even if it throws, and knows whether its form is still open', async () => {
  const store = createAppStore()
  const open = () =>
    renderHook(() => useSubmission('It wasn’t sent.', {form: 'feedback'}), {
      wrapper: ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>,
    })
  const {result, unmount} = open()
  let end = () => {}
  const work = jest.fn(
    () =>
      new Promise<void>(done => {
        end = done
      }),
  )
  await act(async () => {
    result.current.run(work)
    result.current.run(work)
  })
  // The student has left the form, and opens it again.
  const {result: again} = open()
  expect(again.current.isBusy).toBe(true)
  await act(async () => void again.current.run(work))
  expect(work).toHaveBeenCalledTimes(1)
  expect(result.current).toMatchObject({isBusy: true, problem: undefined})
  await act(async () => end())
  expect(result.current.isBusy).toBe(false)
  expect(again.current.isBusy).toBe(false)

  await act(() => result.current.run(() => Promise.reject(new Error('odd'))))
  expect(result.current).toMatchObject({
    isBusy: false,
    problem: expect.stringContaining('Something went wrong'),
  })
  expect(result.current.isHere()).toBe(true)
  unmount()
  expect(result.current.isHere()).toBe(false)
})
