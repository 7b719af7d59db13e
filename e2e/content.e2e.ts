import assert from 'node:assert/strict'
import {newsIn} from '../sandbox/data/news'
import {test} from './harness'
import {PHONE, type StudentApp} from './StudentApp'

const SEARCH = 'Search for Colleges, Exams, Schools & more'

const openNews = (app: StudentApp) => app.open({signedIn: true, link: `${app.origin}/www.quillora.com/news`})

async function openSearch(app: StudentApp) {
  await openNews(app)
  await app.tap('Search..')
  await app.see('Trending Searches')
}

test('a search shows results while the student types, and opens them', async ({app, sandbox}) => {
  await openSearch(app)
  sandbox.addFault({path: '/ip/', hang: true})
  const releaseEarly = await app.holdBack('search?q=de')
  const early = app.page.waitForRequest(/search\?q=de$/)
  await app.type(SEARCH, 'de')
  await early
  await app.type(SEARCH, 'delhi')
  const found = app.page.getByRole('link', {name: /Delhi/}).first()
  const name = `${await found.locator('> *').first().textContent()}`
  // The answer for the first letters arrives after the one for the whole word.
  releaseEarly()
  await app.settled()
  await app.see('Ask Question : "delhi"')

  // While a link is looked up, a notice shows, and another link can be tapped instead.
  const release = await app.holdBack('identify-deeplink/**')
  await app.tap(app.page.getByRole('link', {name: /Delhi/}).nth(1))
  await app.see('Opening…')
  await app.until(() => sandbox.requests('search-report').length > 0)
  await app.tap(found)
  await app.webPage.getByRole('heading', {name}).waitFor()
  await app.dontSee('Opening…')
  release()
  await app.until(() => sandbox.requests('search-report').length > 1)
  const {body, status} = sandbox.requests('search-report')[1] ?? {}
  assert.equal(status, 201)
  const {query, ranking, source_page, ip} = body as Record<string, unknown>
  assert.deepEqual(
    {query, ranking, source_page, ip},
    {query: 'delhi', ranking: 1, source_page: 'news_landing', ip: null},
  )

  // The old results stay while they reload.
  sandbox.addFault({path: '/api/1/search?', hang: true, times: 1})
  await app.tap('Back')
  await app.see('Ask Question : "delhi"')
  sandbox.clearFaults()

  // Another search doesn't replace them either.
  await app.openLink('exams')
  await app.tap('Search Exams..')
  await app.type(SEARCH, 'pune')
  await app.see('Ask Question : "pune"')
  await app.tap('Back')
  sandbox.addFault({path: '/api/1/search?', hang: true, times: 1})
  await app.tap('Back')
  await app.see('Ask Question : "delhi"')
  sandbox.clearFaults()
  await app.tap('Clear')
  await app.see('Trending Searches')

  // Going back cancels a link that is still looked up.
  const news = app.page.getByText('Search..')
  const releaseLink = await app.holdBack('identify-deeplink/**')
  await app.tap(app.page.getByRole('link').filter({visible: true}).first())
  await app.tap('Back')
  await news.waitFor()
  releaseLink()
  await app.settled()
  assert.equal(await news.isVisible(), true)
})

test('the search text can be posted as a question', async ({app, sandbox}) => {
  await openSearch(app)
  await app.type(SEARCH, '   ')
  await app.settled()
  await app.see('Trending Searches')
  sandbox.addFault({path: '/api/1/search?', status: 500, times: 1})
  await app.type(SEARCH, 'x')
  await app.tap('Try again')
  await app.type(SEARCH, 'xyzzy')
  await app.see('Search not found')
  await app.tap('Ask a Question')
  const question = app.page.getByRole('textbox').filter({visible: true})
  await app.see('Ask Question')
  assert.equal(await question.inputValue(), 'xyzzy')
  await question.fill('')
  await app.tap('Back')
  await app.tap('Ask a Question')
  await app.see('Ask Question')
  assert.equal(await question.inputValue(), 'xyzzy')
  await app.tap('Back')

  await app.type(SEARCH, 'exam')
  await app.tap('Ask Question : "exam"')
  // The row has a link of its own, which must not replace the form.
  await app.until(() => sandbox.requests('search-report').length > 0)
  await app.see('Ask Question')
  assert.equal(await question.inputValue(), 'exam')
  assert.equal(sandbox.requests('questions%2Fask').length, 0)
})

test('news are listed by category, and each category loads page by page', async ({app, sandbox}) => {
  sandbox.addFault({path: 'news-homepage', status: 500, times: 1})
  const releaseCategories = await app.holdBack('header-footer*')
  await openNews(app)
  await app.tap('Try again')
  await app.see('Latest news')
  // The categories were requested twice, and the first answer arrives last.
  releaseCategories()
  await app.scroll(1300)
  await app.tap('Award and Accreditions')
  await app.tap('View All: Colleges')

  // The category chosen on the first page is selected, and the chips scroll to it.
  const chosen = app.page.getByRole('tab', {selected: true}).filter({visible: true})
  await chosen.filter({hasText: 'Award and Accreditions'}).waitFor()
  await app.until(async () => {
    const {x, width} = (await chosen.boundingBox()) ?? {x: Infinity, width: 0}
    return x + width <= PHONE.viewport.width
  })
  await app.tap('Back')
  await app.tap('Admission')
  await app.tap('View All: Colleges')
  const heading = (name: string) => app.page.getByRole('heading', {name}).filter({visible: true}).waitFor()
  await heading('Admission')

  // Pulling down resets the category. The old rows stay until the answer arrives.
  await app.tap('On Campus')
  await heading('On Campus')
  const [report] = newsIn('college-university/on-campus')
  const releaseAdmission = await app.holdBack('*admission*')
  await app.pullDown()
  await app.find('Refreshing').waitFor()
  assert.ok(await app.page.getByRole('link', {name: `${report?.title}`}).isVisible())
  releaseAdmission()
  await heading('Admission')

  // After quick taps on two chips, the last one counts, and its paging starts at its own first page.
  const releaseCampus = await app.holdBack('*on-campus*')
  sandbox.addFault({path: 'college-university&Domain=news_domain&page=2', status: 500})
  await app.tap('On Campus')
  await app.tap('All')
  await heading('Colleges')
  releaseCampus()
  await app.settled()
  await heading('Colleges')
  await app.scroll(3000)
  await app.see('The next results could not be loaded.')
  sandbox.clearFaults()
  await app.tap('Try again')
  await app.scrollUntil(() => sandbox.requests('page=3').length > 0)
  const pages = sandbox.requests('college-university&Domain=news_domain&page=')
  const answered = pages.filter(({status}) => status === 200).map(({address}) => address.at(-1))
  assert.deepEqual(answered.slice(0, 2), ['2', '3'])
})

test('a news report opens from its card, and is shared with the URL of the live site', async ({app}) => {
  await app.open({signedIn: true, link: `${app.origin}/news.quillora.com/school/school-boards?from=mail`})
  const report = app.page.getByRole('link', {name: /syllabus/}).first()
  const name = `${await report.getAttribute('aria-label')}`
  await app.tap(`Share ${name}`)
  const copied = await app.page.evaluate('navigator.clipboard.readText()')
  assert.match(`${copied}`, / Read more at \S+\/news\.quillora\.com\/what-changes-in-/)
  await app.tap(report)
  await app.webPage.getByRole('heading', {name}).waitFor()
})

const openArticle = (app: StudentApp) =>
  app.open({signedIn: true, link: `${app.origin}/www.quillora.com/articles/4002`})

test('an article shows pictures, a table and a video, and its bookmark shows in every list', async ({
  app,
}) => {
  const title = 'What you can become with a degree in Engineering'
  const release = await app.holdBack('ArticleBody-*.js')
  await openArticle(app)
  await app.see(title)
  // What follows the text waits for it, or else it would jump.
  assert.equal(await app.page.getByText('FAQs').count(), 0)
  release()
  await app.see('FAQs')
  await app.find('A day of a student').waitFor()
  await app.see('First salary')
  await app.page.frameLocator('iframe[title="Lesson"]').getByText('Play the lesson').waitFor()

  await app.tap(`Shortlist ${title}`)
  await app.see('Saved article updated! You can view in My activity')
  await app.tap('Law')
  await app.see('Latest informative reads')
  await app.see('Search Article..')
  await app.see('Showing 7 results')

  // The first article's screen is still mounted, and must not be reused with its old content.
  const other = 'What you can become with a degree in Law'
  await app.tap(other)
  await app.see('Synopsis')
  await app.see(other)
  await app.tap('Engineering')
  await app.find(`Remove ${title} from shortlist`).waitFor()
})

test('an article that fails to load can be retried, and scripts in its HTML don’t run', async ({
  app,
  sandbox,
}) => {
  sandbox.addFault({path: 'app-article-detail', status: 500, times: 1})
  const story = `<script>window.hacked = 1</script><img src="x" onerror="window.hacked = 2">
    <p onclick="window.hacked = 3">A plain text</p><p><a href="javascript:window.hacked = 4">A strange link</a></p>
    <iframe src="javascript:parent.hacked = 5"></iframe><iframe src="https://"></iframe>
    <iframe src="/www.quillora.com/about-us" title="Own page" width="300" height="200"></iframe>
    <p><a href="/www.quillora.com/colleges">All colleges</a></p>`
  const article = {id: 1, title: 'Odd', story, author_name: null, updated: null, synopsis: null}
  await openArticle(app)
  await app.see('Something went wrong')
  sandbox.addFault({
    path: 'app-article-detail',
    body: {
      data: {
        article,
        faqs: [{question: null}, {question: 'Why?', answer: null}],
        related_categories: [null],
        related_articles: null,
      },
    },
  })
  await app.tap('Try again')
  await app.see('1. Why?')
  await app.tap('A plain text')
  await app.tap('A strange link')
  const frames = app.page.locator('iframe')
  await frames.waitFor()
  assert.equal(await frames.count(), 1)
  assert.doesNotMatch(`${await frames.getAttribute('sandbox')}`, /same-origin|top-navigation/)
  assert.equal(await app.page.evaluate('window.hacked'), undefined)
  await app.tap('All colleges')
  await app.see('Best Indian Colleges')
})
