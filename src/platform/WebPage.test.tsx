import {act, render} from '@testing-library/react-native'
import {createRef} from 'react'
import type {WebView, WebViewProps} from 'react-native-webview'
import {EmbeddedPage} from './EmbeddedPage'
import type {EmbeddedPageProps, LoadStage, WebPageHandle, WebPageProps} from './types'
import {WebPage} from './WebPage'

const mockView = {props: {} as WebViewProps, goBack: jest.fn(), injectJavaScript: jest.fn()}
jest.mock('react-native-webview', () => ({
  WebView(props: WebViewProps & {ref: React.Ref<Partial<WebView>>}) {
    mockView.props = props
    require('react').useImperativeHandle(props.ref, () => mockView)
    return null
  },
}))

const PAGE = 'https://www.quillora.example/page?a=1#fees'

function open(settings?: Partial<WebPageProps>) {
  const mayOpen = jest.fn((_: string, _isFrame?: boolean) => false)
  const pages: string[] = []
  const stages: LoadStage[] = []
  const ref = createRef<WebPageHandle>()
  render(
    <WebPage
      ref={ref}
      address={PAGE}
      mayOpen={mayOpen}
      onPage={page => pages.push(page)}
      onMessage={() => {}}
      onStage={stage => stages.push(stage)}
      {...settings}
    />,
  )
  const {props} = mockView
  /** Fires an event of the native web view. */
  const emit = (
    event: 'onLoadStart' | 'onLoadProgress' | 'onHttpError' | 'onError' | 'onLoad',
    nativeEvent: object,
  ) => props[event]?.({nativeEvent} as never)
  const ask = (url: string, isTopFrame?: boolean, navigationType?: string) =>
    props.onShouldStartLoadWithRequest?.({url, isTopFrame, navigationType} as never)
  return {mayOpen, pages, stages, ref, emit, ask, props}
}

test('`mayOpen` decides on every address, except for jumps within the page', () => {
  const {ask, mayOpen, emit} = open()
  expect(ask('https://www.quillora.example/page?a=1#exams', true)).toBe(true)
  expect(ask('javascript:void(0)')).toBe(true)
  expect(mayOpen).not.toHaveBeenCalled()
  expect(ask('https://www.quillora.example/page?a=2', true)).toBe(false)
  expect(ask('https://maps.example/', false)).toBe(false)
  expect(mayOpen.mock.calls).toEqual([
    ['https://www.quillora.example/page?a=2', false],
    ['https://maps.example/', true],
  ])

  // After a navigation, jumps are those within the new page.
  emit('onLoadStart', {url: 'https://pay.example/', loading: true})
  expect(ask('https://pay.example/#end', true)).toBe(true)
  expect(ask(PAGE, true)).toBe(false)
})

test('forms are sent in the view, except to other apps', () => {
  const {ask, mayOpen} = open()
  for (const navigationType of ['formsubmit', 'formresubmit', 'backforward'])
    expect(ask('https://bank.example/otp', true, navigationType)).toBe(true)
  expect(mayOpen).not.toHaveBeenCalled()
  expect(ask('upi://pay?am=100', true, 'formsubmit')).toBe(false)
  expect(ask('https://ads.example/', false, 'formsubmit')).toBe(false)
  expect(mayOpen.mock.calls).toEqual([
    ['upi://pay?am=100', false],
    ['https://ads.example/', true],
  ])
})

test('the stages of a load, up to a server error', () => {
  const {stages, emit} = open()
  emit('onLoadProgress', {progress: 0.10000000149})
  emit('onLoadStart', {url: 'https://other.example/', loading: true})
  emit('onLoadProgress', {progress: 0.4})
  emit('onLoadProgress', {progress: 1})
  // A jump within the page loads nothing, so it would never end, even if pictures of the page still load.
  for (const loading of [true, false]) emit('onLoadStart', {url: 'https://other.example/#fees', loading})
  emit('onHttpError', {statusCode: 404})
  emit('onHttpError', {statusCode: 500})
  expect(stages).toEqual(['requested', 'loading', 'loaded', 'failed'])
})

test('a server’s own error page shows if it is wanted', () => {
  const {stages, emit} = open({showsErrorPage: address => address.includes('bank')})
  emit('onHttpError', {statusCode: 503, url: 'https://bank.example/'})
  expect(stages).toEqual([])
  emit('onHttpError', {statusCode: 503, url: PAGE})
  emit('onError', {})
  expect(stages).toEqual(['failed', 'failed'])
})

test('the address of a new window may open in the view', () => {
  const {props} = open({onNewWindow: address => !address.endsWith('.pdf')})
  for (const targetUrl of ['https://a.example/1.pdf', 'https://a.example/"1"'])
    props.onOpenWindow?.({nativeEvent: {targetUrl}} as never)
  expect(mockView.injectJavaScript.mock.calls).toEqual([[String.raw`location = "https://a.example/\"1\""`]])
})

test('it goes back only if the view has a history', () => {
  const {ref, props, pages, emit} = open()
  expect(ref.current?.goBack()).toBe(false)
  emit('onLoadStart', {url: PAGE, loading: true})
  // Android also reports the links that `mayOpen` has refused.
  act(() => props.onNavigationStateChange?.({canGoBack: true, url: 'https://other.example/'} as never))
  expect(pages).toEqual([PAGE])
  expect(ref.current?.goBack()).toBe(true)
  expect(mockView.goBack).toHaveBeenCalledTimes(1)
})

test('an embedded page gets a referrer, and once it has loaded, its links open outside', () => {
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
