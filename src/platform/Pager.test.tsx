import {fireEvent, render, screen} from '@testing-library/react-native'
import {useState} from 'react'
import {Text} from 'react-native'
import PagerView from 'react-native-pager-view'
import {Pager} from './Pager'

function Page() {
  const [shown, setShown] = useState(0)
  return (
    <>
      <Text onPress={() => setShown(0)}>Exams</Text>
      <Pager shown={shown} onShow={setShown}>
        {['TEKNET', 'Tarunika University']}
      </Pager>
    </>
  )
}

test('a tab turns the pager; a swipe isn’t answered, since that would take back the next one', () => {
  render(<Page />)
  const pager = screen.UNSAFE_getByType(PagerView)
  const setPage = jest.spyOn(pager.instance, 'setPage')
  fireEvent(pager, 'pageSelected', {nativeEvent: {position: 1}})
  expect(setPage).not.toHaveBeenCalled()

  fireEvent.press(screen.getByText('Exams'))
  expect(setPage.mock.calls).toEqual([[0]])
})
