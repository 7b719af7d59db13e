/*
 * Checks which pictures are fetched as lists and pages are laid out and scrolled. No real layout
 * happens in these tests, so they send the layout and scroll events themselves. A picture counts
 * as fetched once its image has a source.
 */
import {fireEvent, render, screen} from '@testing-library/react-native'
import {Dimensions, I18nManager, View} from 'react-native'
import {LazyBlock, LazyFlatList, LazyScrollView} from './lazyPictures'
import {RemoteImage} from './RemoteImage'

const {width, height} = Dimensions.get('window')

const picture = (name: string) => <RemoteImage uri={`https://a.example/${name}.png`} label={name} />
const fetched = () =>
  screen
    .getAllByRole('image')
    .filter(({props}) => props.source.length > 0)
    .map(({props}) => props.accessibilityLabel)

/**
 * Scroll events use this as offset, content size and viewport alike, since only the offset matters
 * to the range.
 */
const PLACE = {x: 0, y: 0, width, height}
/** Reports the position of the row or block around a picture. */
const layOut = (name: string, position: {x: number} | {y: number}) =>
  fireEvent(screen.getByLabelText(name), 'layout', {nativeEvent: {layout: {...PLACE, ...position}}})
const scroll = (testID: string, position: {x: number} | {y: number}) =>
  fireEvent.scroll(screen.getByTestId(testID), {
    nativeEvent: {contentOffset: {...PLACE, ...position}, contentSize: PLACE, layoutMeasurement: PLACE},
  })

const shelf = (testID: string, names: string[]) => (
  <LazyFlatList horizontal testID={testID} data={names} renderItem={({item}) => picture(item)} />
)

test('a list fetches the pictures of its rows as it is scrolled', () => {
  const onScroll = jest.fn()
  render(
    <LazyFlatList
      testID="list"
      data={['first', 'second', 'third', 'fourth', 'fifth']}
      onScroll={onScroll}
      ListHeaderComponent={<View>{picture('header')}</View>}
      renderItem={({item}) => picture(item)}
    />,
  )
  // Two rows are in view in any case.
  expect(fetched()).toEqual(['header', 'first', 'second'])
  layOut('third', {y: 0})
  layOut('fourth', {y: height + 400})
  // The range first ends at height + 500, so the fourth row is inside and the fifth is not.
  layOut('fifth', {y: height + 2000})
  expect(fetched()).toEqual(['header', 'first', 'second', 'third', 'fourth'])

  // Moves the end to 1000 + height + 500 + 100, which is height + 1600 and still short of the
  // fifth row.
  scroll('list', {y: 1000})
  expect(fetched()).toEqual(['header', 'first', 'second', 'third', 'fourth'])
  // Now the end is height + 2200. Scrolling back to the top doesn't shrink it, so the fifth
  // picture stays.
  scroll('list', {y: 1600})
  scroll('list', {y: 0})
  expect(fetched()).toEqual(['header', 'first', 'second', 'third', 'fourth', 'fifth'])
  expect(onScroll).toHaveBeenCalledTimes(3)
})

test('a shelf further down fetches its pictures when both the page and the shelf are scrolled to them', () => {
  render(
    <LazyScrollView testID="page">
      {picture('outside')}
      <LazyBlock>
        {picture('heading')}
        {shelf('shelf', ['left', 'middle', 'right'])}
      </LazyBlock>
    </LazyScrollView>,
  )
  // The shelf's own range ends at width + 200, so this picture has to wait for the shelf, even
  // when the page has reached it.
  layOut('right', {x: width + 600})
  layOut('heading', {y: height + 900})
  expect(fetched()).toEqual(['outside'])
  // The page's range grows from height + 500 to height + 1100 and takes in the block at height +
  // 900. The shelf's first two items follow, as they need no layout.
  scroll('page', {y: 500})
  expect(fetched()).toEqual(['outside', 'heading', 'left', 'middle'])
  // The shelf's range now ends at width + 750, beyond the item at width + 600.
  scroll('shelf', {x: 450})
  expect(fetched()).toEqual(['outside', 'heading', 'left', 'middle', 'right'])
})

test('a shelf that runs from right to left fetches all that it has drawn', () => {
  // Has to come before rendering, since the list reads the direction only once, when it creates
  // its range.
  jest.replaceProperty(I18nManager, 'isRTL', true)
  render(shelf('shelf', ['right', 'middle', 'left']))
  fireEvent(screen.getByTestId('shelf'), 'contentSizeChange', 9000, 200)
  // Even with an endless range a later row waits for its layout, because its position is infinite
  // until then.
  layOut('left', {x: 4000})
  expect(fetched()).toEqual(['right', 'middle', 'left'])
})
