/*
 * Renders small UI components and checks what a user would see or trigger: styles, button presses,
 * callback order, dot patterns and row re-renders. Most tests render once, then re-render with
 * changed props, so the second half checks an update to a mounted component rather than a fresh
 * mount. Mocks and arrays declared inside a test collect its calls and carry over between those
 * two halves, so the order of steps matters.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import {StyleSheet, type ViewStyle} from 'react-native'
import {SignUpCta} from '#/features/auth/SignUpCta'
import {ActionButton} from './ActionButton'
import {BottomButtons} from './BottomButtons'
import {ErrorSomethingWentWrong} from './ErrorSomethingWentWrong'
import {HDotIndicator} from './HDotIndicator'
import {List} from './List'
import {Text} from './Text'

/**
 * `getByRole` throws unless exactly one button matches, so a press can't silently miss its target.
 */
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}))

test.each([
  ['ActionButton', ActionButton, {opacity: 0.6}],
  ['SignUpCta', SignUpCta, {backgroundColor: '#ffd1b3'}],
])('%s: while inactive, it is dimmed in spite of its style, and ignores presses', (_, Button, inactive) => {
  const click = jest.fn()
  // Both values clash with the expected inactive ones, so the check passes only if the component's
  // own values win over the caller's.
  const style = {opacity: 0.9, backgroundColor: 'green'}
  render(<Button label="Go" onClick={click} style={style} />)
  expect(screen.getByRole('button')).toHaveStyle(inactive)
  press('Go')
  expect(click).not.toHaveBeenCalled()

  screen.rerender(<Button label="" isActive onClick={click} />)
  press('Action Cta')
  // The same mock served the ignored press, so a count of 1 belongs to the active press alone.
  expect(click).toHaveBeenCalledTimes(1)
})

test('the submit bar calls `setRedirect` after `onSubmit`, and neither while it is disabled', () => {
  // One array shared by both callbacks records their relative order, which two separate mocks'
  // call counts would not show.
  const calls: string[] = []
  const bar = (isDisabled: boolean) => (
    <BottomButtons
      submitButtonText="Submit"
      onSubmit={() => calls.push('submitted')}
      setRedirect={redirect => calls.push(`redirect ${redirect}`)}
      isDisabled={isDisabled}
    />
  )
  render(bar(true))
  press('Submit')
  expect(calls).toEqual([])
  screen.rerender(bar(false))
  press('Submit')
  expect(calls).toEqual(['submitted', 'redirect true'])
})

test.each([
  ['the steps done and the current one', {count: 3, index: 1}, '● ━ ○'],
  ['only the current one', {count: 4, index: 2, isSingle: true}, '○ ○ ━ ○'],
  ['past the end', {count: 2, index: 5}, '● ●'],
  ['past the end, single', {count: 2, index: 5, isSingle: true}, '○ ○'],
  ['no step yet', {count: 2}, '○ ○'],
  ['nothing', {count: 0, index: 0}, ''],
])('dots: %s', (_, props, picture) => {
  render(<HDotIndicator {...props} />)
  // Draws each child as one character: for count 3 and index 1, a filled dot, an 18-wide bar, then
  // a white dot give '● ━ ○'.
  const dots = screen.root.children.map((dot: typeof screen.root | string) => {
    const style: ViewStyle = typeof dot === 'string' ? {} : StyleSheet.flatten(dot.props.style)
    const {width, backgroundColor, borderWidth} = style
    // No expected picture contains '?', so a border on the wide dot fails the test.
    if (width === 18) return borderWidth ? '?' : '━'
    return backgroundColor === 'white' ? '○' : '●'
  })
  expect(dots.join(' ')).toBe(picture)
})

test('the error page has a back button only with `onBackPress`', () => {
  const back = jest.fn()
  render(<ErrorSomethingWentWrong />)
  expect(screen.queryByRole('button')).toBeNull()
  screen.rerender(<ErrorSomethingWentWrong onBackPress={back} />)
  press('Back')
  expect(back).toHaveBeenCalledTimes(1)
})

test('a list re-renders only rows that are new, or all after a change of `extraData`', () => {
  const saved = new Set<string>()
  const rendered: string[] = []
  // Created once, outside `list`, so its identity stays the same across re-renders and only `data`
  // and `extraData` vary.
  const renderItem = ({item}: {item: string}) => {
    rendered.push(item)
    return <Text>{saved.has(item) ? `${item}, saved` : item}</Text>
  }
  const list = (data: string[]) => (
    <List data={data} renderItem={renderItem} extraData={saved.size} keyExtractor={item => item} />
  )
  render(list(['Pune', 'Delhi']))
  // Drops the entries of the first render, leaving only what the re-render adds.
  rendered.length = 0
  screen.rerender(list(['Pune', 'Delhi', 'Kochi']))
  expect(rendered).toEqual(['Kochi'])

  // Mutating the set keeps its identity, but its size goes from 0 to 1, and that number is what
  // `extraData` passes on.
  saved.add('Delhi')
  screen.rerender(list(['Pune', 'Delhi', 'Kochi']))
  expect(screen.getByText('Delhi, saved')).toBeTruthy()
})
