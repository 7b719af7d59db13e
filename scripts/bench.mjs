// npm run bench: measures the app on a phone that is four times slower than this computer. The unit of most times is
// the first frame of an empty app, which is built and measured, too, so that results of different computers can be
// compared. Single frames and times that depend on the network are in milliseconds and seconds.
import fs from 'node:fs'
import path from 'node:path'
import {buildForBrowser, load, prepare, run, stop, TOOLS} from './project.mjs'

const SLOWDOWN = 4
const ROUNDS = 5
const PAGE = 15

/** Only Expo and React Native. */
const EMPTY_APP = {
  'package.json': '{"name": "empty-app", "version": "1.0.0", "main": "index.js"}',
  'app.json': '{"expo": {"name": "Empty", "slug": "empty", "web": {"bundler": "metro", "output": "single"}}}',
  'index.js': `
    import {registerRootComponent} from 'expo'
    import {Text, View} from 'react-native'
    registerRootComponent(() => <View><Text>Nothing here</Text></View>)`,
  'metro.config.js': `
    const config = require('expo/metro-config').getDefaultConfig(__dirname)
    config.watchFolders = [require('node:path').resolve(__dirname, '../../node_modules')]
    module.exports = config`,
}

async function buildEmptyApp() {
  const folder = path.join('.cache', 'emptyApp')
  fs.rmSync(folder, {recursive: true, force: true})
  fs.mkdirSync(folder, {recursive: true})
  for (const [name, content] of Object.entries(EMPTY_APP)) fs.writeFileSync(path.join(folder, name), content)
  const expo = [path.resolve(TOOLS.expo), 'export', '--platform', 'web', '--output-dir', 'build']
  const {ok, output} = await run(process.execPath, expo, {cwd: folder})
  return ok ? path.join(folder, 'build') : stop(`${output}\nThe empty app could not be built.`)
}

/* ---- Functions that run in the page ---- */

/** Runs before the page's own scripts, to measure the first frame that shows `firstText`. */
function watch(firstText) {
  const shows = text => document.body?.textContent.includes(text)
  /** Resolves to the time right after the first paint for which the condition holds. */
  const whenPainted = condition =>
    new Promise(resolve => {
      const check = () =>
        condition() ? setTimeout(() => resolve(performance.now())) : requestAnimationFrame(check)
      requestAnimationFrame(check)
    })
  /** Whether all these texts are shown, and the text `gone` isn't. */
  const isSeen = (texts, gone) => texts.every(shows) && !(gone && shows(gone))
  window.whenSeen = (texts, gone) => whenPainted(() => isSeen(texts, gone))
  /** As `whenSeen`, but also waits until all skeletons, pictures and fonts in the viewport have loaded. */
  window.whenComplete = (texts, gone) =>
    whenPainted(
      () =>
        isSeen(texts, gone) &&
        document.fonts.status === 'loaded' &&
        [...document.querySelectorAll('[aria-label^="Loading"], img')].every(element => {
          const {top, left} = element.getBoundingClientRect()
          const isVisible = element.checkVisibility({visibilityProperty: true})
          // Until a picture is fetched, it is a single pixel.
          const isLoaded = element.complete && element.naturalWidth !== 1
          return isLoaded || !isVisible || top > innerHeight || left > innerWidth
        }),
    )
  window.firstFrame = window.whenSeen([firstText])
  addEventListener('pointerdown', ({timeStamp}) => (window.lastTap = timeStamp), true)
}

/** Scrolls the longest list quickly until `isScrolledEnough` is set, and records the duration of each frame. */
function keepScrolling() {
  const lists = [...document.querySelectorAll('div')].filter(({clientHeight}) => clientHeight > 300)
  const list = lists.reduce((a, b) =>
    b.scrollHeight - b.clientHeight > a.scrollHeight - a.clientHeight ? b : a,
  )
  const frames = []
  let last = performance.now()
  const scroll = () => {
    const now = performance.now()
    frames.push(now - last)
    last = now
    const before = list.scrollTop
    list.scrollTop += 100
    window.isAtEnd = list.scrollTop === before
    if (!window.isScrolledEnough) requestAnimationFrame(scroll)
  }
  window.isScrolledEnough = false
  window.frameTimes = frames
  requestAnimationFrame(scroll)
}

/* ---- The measurements ---- */

await prepare()
const [build, emptyBuild] = [await buildForBrowser(), await buildEmptyApp()]
const {createSandbox} = await load('sandbox/server.ts')
const {controls} = await load('sandbox/controls.ts')
const {getBrowser} = await load('e2e/browser.ts')
const {PHONE, StudentApp} = await load('e2e/StudentApp.ts')
const {chromium} = await import('playwright-core')

const browser = await chromium.launch({executablePath: getBrowser()})
const serve = async (app, firstText) => {
  const server = createSandbox({app})
  return {server, firstText, origin: await server.listen({port: 0, host: '127.0.0.1'})}
}
const SPLASH = 'A Career is a life'
const [real, empty] = [await serve(build, SPLASH), await serve(emptyBuild, 'Nothing here')]

/** A round trip of 400 ms, and 1.6 Mbit/s. */
const SLOW_CONNECTION = {offline: false, latency: 400, downloadThroughput: 200_000, uploadThroughput: 200_000}

/** Opens the app on a slow phone with an empty cache. */
async function withPhone({origin, firstText, connection, link}, use) {
  const context = await browser.newContext(PHONE)
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send('Emulation.setCPUThrottlingRate', {rate: SLOWDOWN})
  if (connection) await devtools.send('Network.emulateNetworkConditions', connection)
  await page.addInitScript(watch, firstText)
  const app = new StudentApp(context, page, origin)
  try {
    await app.open({signedIn: true, splash: 'timed', link})
    return await use(app, devtools)
  } finally {
    await context.close()
  }
}

const median = numbers => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)]
const FIRST_BLOCK = 'good to see you'
const HOME_BLOCKS = [
  'Recommended Indian colleges',
  'Explore popular exams',
  'Stay updated with the latest news',
]
const LISTING = 'https://www.example.com/colleges?stream=18'
const ROWS = ['Download brochure', 'Showing ']
const LIBRARY = 'https://www.example.com/ebooks'

const firstFrame = site => withPhone(site, ({page}) => page.evaluate(() => window.firstFrame))

/** Measures the time from the end of the splash until these texts are shown, or the complete first screen. */
const sinceSplash = (page, texts, isComplete) =>
  page.evaluate(
    async ([splash, texts, isComplete]) => {
      await window.firstFrame
      // In parallel, since one paint may end the splash and show the texts.
      const whenShown = isComplete ? window.whenComplete : window.whenSeen
      const [gone, shown] = await Promise.all([window.whenSeen([], splash), whenShown(texts, splash)])
      return shown - gone
    },
    [SPLASH, texts, isComplete],
  )

/** Opens the home page, or the page of a deep link. */
const onSlowConnection = (texts, link) =>
  withPhone({...real, connection: SLOW_CONNECTION, link}, ({page}) => sinceSplash(page, texts, true))

/** Measures the time from the end of the splash until a deep link's page shows its rows. */
const openListing = ({page}) =>
  page.evaluate(
    async ([splash, rows]) => {
      await window.firstFrame
      const [gone, seen] = await Promise.all([window.whenSeen([], splash), window.whenSeen(rows)])
      return seen - gone
    },
    [SPLASH, ROWS],
  )

const listing = () =>
  withPhone({...real, link: LISTING}, async app => {
    const {page} = app
    const opened = await openListing(app)
    const before = await page
      .getByText(/^Showing/)
      .first()
      .textContent()
    const chip = app.find('Maharashtra')
    while (!(await chip.isVisible())) await app.scroll(300)
    await chip.scrollIntoViewIfNeeded()
    await page.waitForTimeout(1000)
    await chip.tap()
    const filtered = await page.evaluate(
      async ([rows, before]) => (await window.whenSeen(rows, before)) - window.lastTap,
      [ROWS, before],
    )
    return {opened, filtered}
  })

/** Scrolls past this number of rows, which ends with the request for the next page. */
async function scrollPast(rows, page) {
  await page.evaluate(keepScrolling)
  const next = `page=${rows / PAGE + 1}`
  while (!controls.requests('/institution/listing').some(({address}) => address.endsWith(next)))
    await page.waitForTimeout(200)
  return page.evaluate(() => {
    window.isScrolledEnough = true
    return window.frameTimes
  })
}

async function memory(devtools) {
  await devtools.send('HeapProfiler.collectGarbage')
  const {metrics} = await devtools.send('Performance.getMetrics')
  const value = name => metrics.find(metric => metric.name === name).value
  return {megabytes: value('JSHeapUsedSize') / 1e6, nodes: value('Nodes')}
}

const longScroll = () =>
  withPhone({...real, link: LISTING}, async (app, devtools) => {
    controls.forgetRequests()
    await devtools.send('Performance.enable')
    await openListing(app)
    const frames = await scrollPast(300, app.page)
    const after300 = await memory(devtools)
    await scrollPast(600, app.page)
    return {frames, after300, after600: await memory(devtools)}
  })

/** Measures the home page: the time until its first block, and the frames while it is scrolled to its end. */
const home = () =>
  withPhone(real, async ({page}) => {
    const opened = await sinceSplash(page, [FIRST_BLOCK])
    await page.evaluate(texts => window.whenSeen(texts), HOME_BLOCKS)
    await page.waitForTimeout(2000)
    await page.evaluate(keepScrolling)
    while (!(await page.evaluate(() => window.isAtEnd))) await page.waitForTimeout(200)
    return {opened, frames: await page.evaluate(() => window.frameTimes)}
  })

/** What a page loads before anybody scrolls. */
const firstPictures = (texts, link) =>
  withPhone({...real, link}, async app => {
    await app.page.evaluate(([texts, splash]) => window.whenComplete(texts, splash), [texts, SPLASH])
    await app.settled()
    const sizes = await app.page.evaluate(() =>
      performance
        .getEntriesByType('resource')
        .filter(({name}) => name.includes('/media/'))
        .map(({transferSize}) => transferSize),
    )
    return `${sizes.length} (${Math.round(sizes.reduce((sum, size) => sum + size, 0) / 1000)} KB)`
  })

/* ---- The report ---- */

const empties = []
const starts = []
const listings = []
const homes = []
const slowHomes = []
const slowListings = []
for (let round = 0; round < ROUNDS; round++) {
  empties.push(await firstFrame(empty))
  starts.push(await firstFrame(real))
  listings.push(await listing())
  homes.push(await home())
  slowHomes.push(await onSlowConnection([FIRST_BLOCK]))
  slowListings.push(await onSlowConnection(ROWS, LISTING))
}
const {frames, after300, after600} = await longScroll()
const pictures = [await firstPictures(HOME_BLOCKS), await firstPictures(['Engineering'], LIBRARY)]
await browser.close()
await Promise.all([real.server.close(), empty.server.close()])

const unit = median(empties)
const units = times => (median(times) / unit).toFixed(2)
// Not in units, since the simulated network takes equally long on every computer.
const seconds = times => `${(median(times) / 1000).toFixed(1)} s`
const amount = ({megabytes, nodes}) => `${megabytes.toFixed(1)} MB, ${nodes} nodes`
const longest = frames =>
  `${Math.round(Math.max(...frames))} ms, ${frames.filter(time => time > 100).length} over 100 ms`
console.table(
  [
    ['Opening the app to its first frame', units(starts), '1.5'],
    ['From the splash to the first block of the home page', units(homes.map(({opened}) => opened)), '0.5'],
    ['Longest frame down the home page', longest(homes.flatMap(({frames}) => frames)), '100 ms'],
    ['Opening the college listing to its first rows', units(listings.map(({opened}) => opened)), '0.7'],
    ['Tap on a chip to the new rows', units(listings.map(({filtered}) => filtered)), '0.7'],
    ['Slow connection: from the splash to the whole first screen', seconds(slowHomes), '0.1 s'],
    ['The same when a link opens the college listing', seconds(slowListings), '1.2 s'],
    ['Pictures in the first view of the home page, and of the e-library', pictures.join(', '), '15 each'],
    ['Longest frame in 300 rows', longest(frames), '100 ms'],
    ['Memory after 300 rows', amount(after300), ''],
    ['Memory after 600 rows', amount(after600), 'the same'],
  ].map(([what, measured, target]) => ({what, measured, target})),
)
console.log(
  `A unit is the first frame of an empty app: here ${Math.round(unit)} ms, slowed down ${SLOWDOWN} times.`,
)
