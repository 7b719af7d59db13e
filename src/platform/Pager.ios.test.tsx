import {fireEvent, render, screen} from '@testing-library/react-native'
import {type ReactElement, useState} from 'react'
import {Text} from 'react-native'
import PagerView from 'react-native-pager-view'
import {Pager} from './Pager'

function Page() {
  const [shown, setShown] = useState(0)
  return (
    <>
      <Text onPress={() => setShown(0)}>Exams</Text>
      <Pager shown={shown} onShow={setShown}>
        {[<Text key="exams">TEKNET</Text>, shown === 1 && <Text key="colleges">Tarunika University</Text>]}
      </Pager>
    </>
  )
}

test('a tab turns the pager; a swipe isn’t answered, since that would take back the next one', () => {
  render(<Page />)
  const pager = screen.UNSAFE_getByType(PagerView)
  const setPage = jest.spyOn(pager.instance, 'setPage')
  const views = () => pager.props.children.map(({key}: ReactElement) => key)
  const before = views()
  fireEvent(pager, 'pageSelected', {nativeEvent: {position: 1}})
  expect(setPage).not.toHaveBeenCalled()
  // A page that opens stays in its view, or the pager would go on to another one.
  screen.getByText('Tarunika University')
  expect(views()).toEqual(before)

  fireEvent.press(screen.getByText('Exams'))
  expect(setPage.mock.calls).toEqual([[0]])
})
