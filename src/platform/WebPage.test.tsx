import {act, render} from '@testing-library/react-native'
import {createRef} from 'react'
import type {WebView, WebViewProps} from 'react-native-webview'
import {EmbeddedPage} from './EmbeddedPage'
import type {EmbeddedPageProps, LoadStage, WebPageHandle} from './types'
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

test('a piece of another page learns where it is shown, and its links lead out of it once it is there', () => {
  const onLeave = jest.fn()
  const style: EmbeddedPageProps['style'] = {
    width: 320,
    height: 180,
    transform: [{scale: 1}],
    transformOrigin: 'top left',
  }
  render(<EmbeddedPage address="https://videos.example/embed/a" onLeave={onLeave} style={style} />)
  const {source, onLoad, onShouldStartLoadWithRequest: ask} = mockView.props
  expect(source).toMatchObject({headers: {Referer: expect.stringContaining('quillora')}})

  const link = {url: 'https://videos.example/watch/a', isTopFrame: true} as never
  expect(ask?.(link)).toBe(true)
  onLoad?.({} as never)
  expect(ask?.(link)).toBe(false)
  expect(onLeave).toHaveBeenCalledWith('https://videos.example/watch/a')
})
