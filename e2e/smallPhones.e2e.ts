import assert from 'node:assert/strict'
import {cities} from '../sandbox/data/cities'
import {colleges} from '../sandbox/data/colleges'
import {test} from './harness'
import type {StudentApp} from './StudentApp'

const SMALL = {width: 320, height: 568}
const SMALL_WITH_OPEN_KEYBOARD = {width: 320, height: 308}

/** Names as long as real ones, which differ only in the last word. */
const alike = new Map(
  colleges.map(({row}, index) => [
    row.displayName,
    `National Institute of Technology ${cities[index % cities.length]?.city_name}`,
  ]),
)
const names = (app: StudentApp) =>
  app.page.getByText(/^National Institute of Technology [^,]+$/).filter({visible: true})

/** Returns the names that are cut off before their last word ends. */
const cutNames = (app: StudentApp) =>
  names(app).evaluateAll(elements =>
    elements.flatMap(element => {
      const text = element.textContent ?? ''
      const word = document.createRange()
      word.selectNodeContents(element)
      word.setStart(element.firstChild ?? element, text.lastIndexOf(' ') + 1)
      const {right, bottom} = word.getBoundingClientRect()
      const box = element.getBoundingClientRect()
      return right > box.right + 1 || bottom > box.bottom + 1 ? text : []
    }),
  )

const PLACES: [where: string, open: (app: StudentApp) => Promise<void>][] = [
  [
    'the home page',
    async app => {
      await app.open({signedIn: true})
      await app.scrollUntil(() => names(app).first().isVisible())
    },
  ],
  [
    'a questionnaire',
    async app => {
      await app.open({signedIn: {idp_type: 'mba_idp'}})
      await app.tap('Start')
      await app.tap("Let's Start")
      await app.tap('National Entrance Test for Management')
      await app.tap('Next')
      await app.see('National level colleges')
      await app.tap(names(app).first())
      await app.page.getByRole('button', {name: /^Remove National/}).waitFor()
    },
  ],
  [
    'the events of colleges',
    async app => {
      await app.open({signedIn: true})
      await app.tap('Calendar')
      await app.tap('College Events')
    },
  ],
  [
    'the start of a review',
    async app => {
      await app.open({signedIn: true, link: 'https://www.quillora.example/reviews/write'})
      await app.tap('Select your college: Search college')
      await app.tap(names(app).first())
      await app.page.getByTestId('sheet').waitFor({state: 'hidden'})
    },
  ],
]

for (const [where, open] of PLACES)
  test(`on a small phone, ${where} shows names of colleges up to the last word`, async ({app}) => {
    await app.page.setViewportSize(SMALL)
    await app.page.route('**/api/**', async route => {
      const response = await route.fetch()
      const body = (await response.text()).replace(/"([^"]+)"/g, (text, name) =>
        alike.has(name) ? `"${alike.get(name)}"` : text,
      )
      await route.fulfill({response, body})
    })
    await open(app)
    await names(app).first().waitFor()
    assert.deepEqual(await cutNames(app), [])
    // Requests may still be pending.
    await app.page.unrouteAll({behavior: 'ignoreErrors'})
  })

test('on a small phone, the results of a search show above the keyboard', async ({app, sandbox}) => {
  sandbox.addFault({path: 'education-preference/overview', body: {data: {response_json: []}}})
  await app.page.setViewportSize(SMALL)
  await app.open({signedIn: true})
  await app.tap('Profile')
  await app.tap('Edit profile')
  await app.tap('Edit my preferences')
  await app.tap('+ Add: Add your stream, course interest, specialisation & other details')
  await app.tap(app.page.getByRole('button', {name: /^Preferred cities for college/}))
  await app.page.setViewportSize(SMALL_WITH_OPEN_KEYBOARD)
  await app.tap('Search city')
  await app.type('Search city', 'indore')
  const result = app.page.getByRole('checkbox', {name: /^Indore/})
  await result.waitFor()
  // Not a test tap, which would scroll to the result.
  const [row, button] = await Promise.all([result.boundingBox(), app.find('Submit').boundingBox()])
  assert.ok(row && button && row.y + row.height < button.y)
})
