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
      data={['first', 'second', 'third']}
      onScroll={onScroll}
      ListHeaderComponent={<View>{picture('header')}</View>}
      renderItem={({item}) => picture(item)}
    />,
  )
  expect(fetched()).toEqual(['header'])
  layOut('first', {y: 0})
  layOut('second', {y: height + 400})
  layOut('third', {y: height + 2000})
  expect(fetched()).toEqual(['header', 'first', 'second'])

  scroll('list', {y: 1000})
  expect(fetched()).toEqual(['header', 'first', 'second'])
  scroll('list', {y: 1600})
  scroll('list', {y: 0})
  expect(fetched()).toEqual(['header', 'first', 'second', 'third'])
  expect(onScroll).toHaveBeenCalledTimes(3)
})

test('a shelf further down fetches its pictures when both the page and the shelf are scrolled to them', () => {
  render(
    <LazyScrollView testID="page">
      {picture('outside')}
      <LazyBlock>
        {picture('heading')}
        {shelf('shelf', ['left', 'right'])}
      </LazyBlock>
    </LazyScrollView>,
  )
  layOut('left', {x: 0})
  layOut('right', {x: width + 600})
  layOut('heading', {y: height + 900})
  expect(fetched()).toEqual(['outside'])
  scroll('page', {y: 500})
  expect(fetched()).toEqual(['outside', 'heading', 'left'])
  scroll('shelf', {x: 450})
  expect(fetched()).toEqual(['outside', 'heading', 'left', 'right'])
})

test('a shelf that runs from right to left fetches all that it has drawn', () => {
  jest.replaceProperty(I18nManager, 'isRTL', true)
  render(shelf('shelf', ['right', 'left']))
  fireEvent(screen.getByTestId('shelf'), 'contentSizeChange', 9000, 200)
  layOut('right', {x: 5000})
  layOut('left', {x: 4000})
  expect(fetched()).toEqual(['right', 'left'])
})
