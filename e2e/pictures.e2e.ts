import assert from 'node:assert/strict'
import type {Locator} from 'playwright-core'
import {test} from './harness'
import type {StudentApp} from './StudentApp'

const PICTURE = 'img[data-src]'

/** Until it is fetched, a picture is a single pixel. */
const isFetched = (picture: Locator) =>
  picture.evaluate((image: HTMLImageElement) => image.complete && image.naturalWidth > 1)

/** Waits for every picture in view. */
const seePictures = (app: StudentApp) =>
  app.page.waitForFunction(selector => {
    const inView = [...document.querySelectorAll<HTMLImageElement>(selector)].filter(image => {
      const {top, bottom, left, right, width} = image.getBoundingClientRect()
      return width && bottom > 0 && top < innerHeight && right > 0 && left < innerWidth
    })
    return inView.length > 0 && inView.every(image => image.complete && image.naturalWidth > 1)
  }, PICTURE)

test('only pictures near the window are fetched, down the page and along a shelf', async ({app, sandbox}) => {
  const requests = () => sandbox.requests('/media/').length
  await app.open({signedIn: true})
  const news = app.page.getByText('Stay updated with the latest news')
  await news.waitFor({state: 'attached'})
  await seePictures(app)
  await app.settled()
  const onPage = await app.page.locator(PICTURE).count()
  assert.ok(requests() < onPage / 2, `${requests()} of ${onPage} pictures`)
  await news.scrollIntoViewIfNeeded()
  await app.scroll(400)
  await seePictures(app)

  await app.tap('eLibrary')
  await app.see('Engineering')
  await seePictures(app)
  await app.settled()
  const farBook = app.page.locator(`${PICTURE}[data-src*="/book/"]`).nth(8)
  assert.equal(await isFetched(farBook), false)
  await farBook.scrollIntoViewIfNeeded()
  await seePictures(app)
  assert.equal(await isFetched(farBook), true)
})

test('in the frame of a wide window, too, the next pictures are fetched before they come into view', async ({
  app,
}) => {
  await app.page.setViewportSize({width: 1280, height: 900})
  await app.open({signedIn: true})
  const phone = app.page.frame({url: /[?&]phone/})
  assert.ok(phone)
  await phone.waitForFunction(
    selector =>
      [...document.querySelectorAll<HTMLImageElement>(selector)].some(
        image => image.getBoundingClientRect().top > innerHeight && image.naturalWidth > 1,
      ),
    PICTURE,
  )
})

test('a picture in an overlay is fetched, too', async ({app}) => {
  await app.open({signedIn: true, isFirstVisit: true})
  await app.tap('Skip')
  await app.tap('eLibrary')
  await app.tap('Okay, got it')
  await app.see(/^Tap on the/)
  await seePictures(app)
  assert.equal(await isFetched(app.page.getByRole('dialog').locator(PICTURE)), true)
})

test('the home page has its pictures before the splash ends', async ({app, sandbox}) => {
  // The splash can't end by itself.
  sandbox.change({appVersion: {latest_version: '2.0.0', force_update: true}})
  const icon = app.page.waitForRequest(/\/media\/icon\//)
  await app.open({signedIn: true})
  await app.see('A new version of the app is available.')
  await icon
})
