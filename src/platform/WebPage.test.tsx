import {act, render} from '@testing-library/react-native'
import {createRef} from 'react'
import type {WebView, WebViewProps} from 'react-native-webview'
import type {LoadStage, WebPageHandle} from './types'
import {WebPage} from './WebPage'

const mockView = {props: {} as WebViewProps, goBack: jest.fn()}
jest.mock('react-native-webview', () => ({
  WebView(props: WebViewProps & {ref: React.Ref<Partial<WebView>>}) {
    mockView.props = props
    require('react').useImperativeHandle(props.ref, () => ({goBack: mockView.goBack}))
    return null
  },
}))

const PAGE = 'https://www.quillora.example/page?a=1#fees'

function open() {
  const mayOpen = jest.fn(() => false)
  const stages: LoadStage[] = []
  const ref = createRef<WebPageHandle>()
  render(
    <WebPage
      ref={ref}
      address={PAGE}
      mayOpen={mayOpen}
      onMessage={() => {}}
      onStage={stage => stages.push(stage)}
    />,
  )
  const {props} = mockView
  /** What the phone reports, as far as the app reads it. */
  const tell = (
    event: 'onLoadStart' | 'onLoadProgress' | 'onHttpError' | 'onError' | 'onLoad',
    nativeEvent: object,
  ) => props[event]?.({nativeEvent} as never)
  const ask = (url: string, isTopFrame?: boolean) =>
    props.onShouldStartLoadWithRequest?.({url, isTopFrame} as never)
  return {mayOpen, stages, ref, tell, ask, props}
}

test('what stays within the page is nobody’s decision, everything else is', () => {
  const {ask, mayOpen, tell} = open()
  expect(ask('https://www.quillora.example/page?a=1#exams', true)).toBe(true)
  expect(ask('javascript:void(0)')).toBe(true)
  expect(mayOpen).not.toHaveBeenCalled()
  expect(ask('https://www.quillora.example/page?a=2', true)).toBe(false)
  expect(ask('https://maps.example/', false)).toBe(false)
  expect(mayOpen.mock.calls).toEqual([
    ['https://www.quillora.example/page?a=2', false],
    ['https://maps.example/', true],
  ])

  // A page that the view has gone on to has jumps of its own.
  tell('onLoadStart', {url: 'https://pay.example/', loading: true})
  expect(ask('https://pay.example/#end', true)).toBe(true)
  expect(ask(PAGE, true)).toBe(false)
})

test('the stages of a load, from a view that has nothing yet to a server that fails', () => {
  const {stages, tell} = open()
  tell('onLoadProgress', {progress: 0.10000000149})
  tell('onLoadStart', {url: PAGE, loading: true})
  tell('onLoadProgress', {progress: 0.4})
  tell('onLoadProgress', {progress: 1})
  // A jump loads nothing, so it would never end.
  tell('onLoadStart', {url: `${PAGE}2`, loading: false})
  tell('onHttpError', {statusCode: 404})
  tell('onHttpError', {statusCode: 500})
  expect(stages).toEqual(['asked', 'coming', 'there', 'failed'])
})

test('it goes back only where there is a page before', () => {
  const {ref, props} = open()
  expect(ref.current?.goBack()).toBe(false)
  act(() => props.onNavigationStateChange?.({canGoBack: true} as never))
  expect(ref.current?.goBack()).toBe(true)
  expect(mockView.goBack).toHaveBeenCalledTimes(1)
})
