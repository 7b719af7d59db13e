/*
 * Renders the chips with a fixed request and presses through them and the sheets they open. Checks
 * the counts in the chips' labels, and which selection and group type reach the callbacks.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import type {FilterItem} from '#/services/ListingServices'
import {StickyHeaderFilters} from './StickyHeaderFilters'

const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}))

test('chips count the active options, and pass on the choice from their sheets', () => {
  const option = (id: number, value: string, is_selected = false): FilterItem => ({
    id,
    label: value,
    value,
    is_selected,
  })
  const onFilterSelect = jest.fn()
  const onClick = jest.fn()
  render(
    <StickyHeaderFilters
      groups={[
        {type: 'sort_by', label: 'Sort', data: [option(1, 'Newest', true), option(2, 'Best')]},
        {type: 'all_filter', label: 'All Filters', data: []},
        {type: 'state', label: 'State', data: [option(1, 'Goa', true), option(2, 'Kerala')]},
      ]}
      request={{stream: 18, sort_by: [1], state: [1], limit: 15}}
      onOpenAll={onClick}
      onChoose={onFilterSelect}
    />,
  )
  // Only state counts here: stream 18 stands for all streams, and sort_by and limit are excluded
  // from the total.
  press('All Filters (1)')
  expect(onClick).toHaveBeenCalledTimes(1)

  press('State (1)')
  fireEvent.press(screen.getByRole('checkbox', {name: 'Kerala'}))
  press('Close')
  // A ticked checkbox stays in the open sheet, so closing it passes nothing on.
  expect(onFilterSelect).not.toHaveBeenCalled()

  press('Sort (1)')
  fireEvent.press(screen.getByRole('radio', {name: 'Best'}))
  expect(onFilterSelect).toHaveBeenLastCalledWith({sort_by: [2]}, 'sort_by')
  press('Sort (1)')
  fireEvent.press(screen.getByRole('radio', {name: 'Newest'}))
  // The groups prop still marks Newest, as the callback is a mock, so pressing it again deselects
  // it and gives an empty list.
  expect(onFilterSelect).toHaveBeenLastCalledWith({sort_by: []}, 'sort_by')
})
