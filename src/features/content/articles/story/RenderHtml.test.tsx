import {NavigationContainer} from '@react-navigation/native'
import {fireEvent, render, screen, within} from '@testing-library/react-native'
import {Profiler} from 'react'
import {Text} from 'react-native'
import {DeepLinkHandler} from '#/navigation/DeepLinkHandler'
import {openOutside} from '#/platform/links'
import type {EmbeddedPageProps} from '#/platform/types'
import {articleTagsStyles} from './articleTagsStyles'
import {RenderHtml} from './RenderHtml'

jest.mock('#/platform/links', () => ({openOutside: jest.fn()}))
const mockFrames: string[] = []
jest.mock('#/platform/EmbeddedPage', () => ({
  EmbeddedPage({address, style}: EmbeddedPageProps) {
    mockFrames.push(`${address} at ${style.transform[0].scale}`)
    return null
  },
}))
const follow = jest.spyOn(DeepLinkHandler, 'HandleInitialUrl').mockResolvedValue()

const onRender = jest.fn()

const show = (story: string) =>
  render(
    <NavigationContainer>
      <Profiler id="story" onRender={onRender}>
        <RenderHtml
          data={`<html><body><div>${story}</div></body></html>`}
          tagStyle={articleTagsStyles}
          width={300}
        >
          <Text>What follows</Text>
        </RenderHtml>
      </Profiler>
    </NavigationContainer>,
  )

test('a story’s links open like those of the web pages, and scripts open nothing', () => {
  const links = {
    Colleges: 'https://www.quillora.example/colleges',
    Loans: 'https://partner.example/loans',
    Mail: 'mailto:editors@example.com',
    Script: 'javascript:alert(1)',
    Broken: 'java\nscript:alert(1)',
    File: 'file:///data/login',
    Advertisement: 'https://ad.doubleclick.net/buy',
    Below: '#table',
  }
  show(
    Object.entries(links)
      .map(([name, address]) => `<p><a href="${address}">${name}</a></p>`)
      .join(''),
  )
  for (const name of Object.keys(links)) fireEvent.press(screen.getByText(name))
  expect(follow.mock.calls.map(([address]) => address)).toEqual([links.Colleges])
  expect(jest.mocked(openOutside).mock.calls.flat()).toEqual([links.Loans, links.Mail])
})

test('a story shows tables, videos and unknown tags, but no scripts', () => {
  show(`<script>stolen</script><table><tr><th>Week</th><th colspan="2">Plan</th></tr><tr><td>1</td></tr></table>
    <iframe src="//www.youtube.com/embed/1" width="600" height="300"></iframe>
    <iframe src="https://maps.example/delhi"></iframe>
    <iframe src="javascript:alert(1)"></iframe><iframe></iframe><iframe src="https://x.doubleclick.net"></iframe>
    <blockquote>Still there</blockquote>`)
  for (const text of ['Week', 'Plan', '1', 'Still there']) screen.getByText(text)
  expect(screen.queryByText('stolen')).toBeNull()
  expect(mockFrames).toEqual(['https://www.youtube.com/embed/1 at 0.5', 'https://maps.example/delhi at 1'])
})

test('a story shows what the package or phones have no layout for', () => {
  show(`<table><caption>Fees</caption><tr><th>Round</th><th>Fee</th><th rowspan="3">Until</th></tr>
    <tr><td colspan="-1">1</td></tr><tr><td>2</td><td>200</td></tr><tr></tr><tr>In rupees</tr></table>
    <ol><li>One</li><ul><li>Inner</li></ul><span><li>Two</li></span><br><li>Three</li></ol>
    <center>Middle</center><constructor>Odd</constructor>
    <p><font color="red">3 × 10<sup><b>−8</b></sup> m, 5<sup>th</sup></font></p>`)
  const cells = screen.getAllByTestId('tr').map(row => within(row).queryAllByTestId(/^t[dh]$/).length)
  expect(cells).toEqual([3, 3, 3, 0, 0])
  for (const text of ['Fees', 'In rupees', 'Inner', '3.', 'Middle', 'Odd', '⁻⁸']) screen.getByText(text)
  screen.getByText(/m, 5th/)
  expect(screen.queryByText('4.')).toBeNull()
})

test('only a long story renders part by part, and what follows waits for the last one', () => {
  for (const [length, renders] of [
    [3, 1],
    [500, 6],
  ] as const) {
    onRender.mockClear()
    const texts = Array.from({length}, (_, index) => `Text ${index}`)
    const lines = '<div><div>Line 1</div></div><div><div>Line 2</div></div>'
    show(`A <b>bold</b> word${lines}${texts.map(text => `<section><p>${text}</p></section>`).join('')}`)
    expect(screen.getAllByText(/^(Text|What)/).map(text => text.props.children)).toEqual([
      ...texts,
      'What follows',
    ])
    screen.getByText('Line 2')
    expect(onRender.mock.calls.length).toBe(renders)
  }
})
