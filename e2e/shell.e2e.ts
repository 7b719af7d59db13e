import assert from 'node:assert/strict'
import {test} from './harness'
import {enterCode, numberWith} from './signInSteps'

test('the first start shows the onboarding slides before the sign-in, the second one skips them', async ({
  app,
}) => {
  await app.open({splash: 'held'})
  await app.see('A Career is a life')
  await app.endSplash()
  await app.see('Explore over')
  await app.tap('Next')
  await app.tap('Next')
  await app.tap("Let's start")
  await app.see('Enter mobile number')

  await app.restart()
  await app.see('A Career is a life')
  await app.endSplash()
  await app.see('Enter mobile number')
  assert.equal(await app.page.getByText('Explore over').count(), 0)
})

test('a signed-in student starts at Discover, with five tabs', async ({app}) => {
  await app.open({signedIn: true})
  await app.see('Colleges in India')
  for (const tab of ['eLibrary', 'Products', 'Calendar', 'Profile', 'Discover']) {
    await app.tap(tab)
    await app.page.getByRole('button', {name: tab, pressed: true}).waitFor()
    // The other tabs' pages stay mounted, but must be hidden from keyboards and screen readers.
    assert.equal(await app.page.getByText('Colleges in India').isVisible(), tab === 'Discover')
    assert.equal(await app.page.title(), `${tab} – Quillora`)
  }
})

test('the home page loads behind the splash, and only once', async ({app, sandbox}) => {
  await app.open({signedIn: true, splash: 'held'})
  await app.page.getByText(/good to see you/).waitFor({state: 'attached'})
  assert.ok(await app.page.getByText('A Career is a life').isVisible())
  await app.endSplash()
  await app.see(/good to see you/)
  await app.settled()
  for (const path of ['user/detail/overview', 'user/intro', 'discover/filters', 'exams/listing'])
    assert.equal(sandbox.requests(path).length, 1, path)
})

test('a wide window shows the app in a phone-sized frame, with the layout of a phone', async ({app}) => {
  await app.page.setViewportSize({width: 1280, height: 900})
  await app.open({signedIn: true})
  const phone = app.page.frameLocator('iframe[title="The app"]')
  await phone.getByText('Catch up on the latest updates!').waitFor()
  const news = await phone
    .getByRole('link', {name: /^(LIVE)?\w+ \d+, \d{4}/})
    .first()
    .boundingBox()
  assert.equal(news?.width, 150)
})

test('a phone that starts in landscape gets no frame, and the usual sizes once it is turned', async ({
  app,
}) => {
  await app.page.setViewportSize({width: 812, height: 375})
  await app.open({signedIn: true})
  await app.see('Catch up on the latest updates!')
  await app.page.setViewportSize({width: 375, height: 812})
  const news = app.page.getByRole('link', {name: /^(LIVE)?\w+ \d+, \d{4}/}).first()
  assert.equal((await news.boundingBox())?.width, 150)
})

test('an optional update can be declined, a forced one blocks the app', async ({app, sandbox}) => {
  sandbox.change({appVersion: {latest_version: '1.0.1'}})
  await app.open({onboarded: true})
  await app.see('A new version of the app is available.')
  await app.tap('Cancel')
  await app.see('Enter mobile number')

  sandbox.change({appVersion: {force_update: true, version_message: 'This version no longer works.'}})
  await app.restart()
  await app.see('This version no longer works.')
  assert.equal(await app.page.getByText('Cancel').count(), 0)
  await app.back()
  const store = app.context.waitForEvent('page')
  await app.tap('Update Now')
  assert.match((await store).url(), /\/app$/)
  await app.see('This version no longer works.')
})

test('an expired login doesn’t get past a forced update', async ({app, sandbox}) => {
  sandbox.change({appVersion: {latest_version: '2.0.0', force_update: true}})
  await app.open({signedIn: true, splash: 'held'})
  sandbox.expireLogins()
  // Logging out removes this entry last, so that its absence shows that the log-out is complete.
  await app.page.evaluate(() => localStorage.setItem('showIdpPopup', 'true'))
  await app.restart()
  await app.see('Your session has expired.')
  await app.endSplash()
  await app.see('A new version of the app is available.')
  await app.dontSee('Your session has expired.')
  await app.page.waitForFunction(() => !localStorage.getItem('showIdpPopup'))
  await app.see('A new version of the app is available.')
  assert.equal(await app.page.getByText('Enter mobile number').count(), 0)
})

test('without a connection the app says so, in a sheet that can’t be closed', async ({app}) => {
  await app.open({signedIn: true})
  await app.see('Discover')
  await app.loseConnection()
  await app.see('No internet connection')
  await app.back()
  await app.page.touchscreen.tap(187, 200)
  await app.see('No internet connection')
  await app.regainConnection()
  await app.dontSee('No internet connection')
  await app.tap('Profile')
})

test('a sheet that closes itself while it is dragged disappears, and unblocks the app', async ({app}) => {
  await app.open({signedIn: true})
  await app.see('Discover')
  await app.loseConnection()
  await app.see('No internet connection')
  const {x, y} = await app.placeOf(app.page.getByTestId('sheet'))
  const meanwhile = async () => {
    await app.regainConnection()
    await app.dontSee('No internet connection')
  }
  await app.drag([x, y], [x, y + 60], {meanwhile})
  await app.tap('Profile')
  await app.see('Edit Profile')
})

test('a login that the backend rejects leads to the sign-in', async ({app, sandbox}) => {
  // Rejected by a page's first request.
  sandbox.addFault({path: '/exams/listing', status: 401, times: 1})
  await app.open({signedIn: true, link: 'https://www.quillora.example/exams'})
  await app.see('Your session has expired.')
  await app.dontSee('Your session has expired.')
  await app.see('Enter mobile number')

  // Rejected by the check at the start.
  await app.open({splash: 'held', signedIn: true})
  sandbox.expireLogins()
  await app.restart()
  await app.see('Your session has expired.')
  await app.endSplash()
  await app.see('Enter mobile number')
})

test('a deep link opens its page, and back leads to Discover', async ({app, sandbox}) => {
  const link = 'https://www.quillora.example/exams?stream=18'
  await app.open({signedIn: true, link})
  await app.see(/^Showing/)
  await app.page.getByRole('button', {name: 'Discover'}).waitFor({state: 'hidden'})
  assert.equal(sandbox.requests('identify-deeplink').length, 1)
  await app.back()
  await app.see('Discover')
})

test('on a slow connection, a link opens whatever else is tapped', async ({app}) => {
  await app.open({signedIn: true})
  const release = await app.holdBack('identify-deeplink/*')
  await app.tap(app.page.getByRole('link', {name: / University, /}).first())
  await app.see('Opening…')
  await app.tap('Opinion')
  await app.see('Opening…')
  release()
  await app.webPage.getByRole('heading').first().waitFor()
})

test('"Back" cancels a link that is being opened, and does nothing else', async ({app}) => {
  const release = await app.holdBack('identify-deeplink/*')
  await app.open({signedIn: true, link: 'https://www.quillora.example/exams'})
  await app.see('Opening…')
  await app.back()
  await app.dontSee('Opening…')
  assert.equal(await app.page.getByText('Press back again to exit').count(), 0)
  release()
  await app.settled()
  await app.back()
  await app.see('Press back again to exit')
})

test('a link doesn’t open after the student has left its page', async ({app}) => {
  await app.open({signedIn: true, link: 'https://www.quillora.example/articles/4001'})
  const link = app.page.getByRole('link', {name: /^Colleges for/})
  await link.waitFor()
  // A related article replaces the first one on the same screen.
  for (const exit of [app.page.getByText(/^The first year of/).first(), 'Back']) {
    const release = await app.holdBack('identify-deeplink/*')
    await app.tap(link)
    await app.see('Opening…')
    await app.tap(exit)
    release()
    await app.settled()
  }
  assert.equal(await app.find('Discover').isVisible(), true)
})

for (const isSlow of [false, true])
  test(`a link opens after the next sign-in if the login has expired, and its request ${
    isSlow ? 'takes longer than the log-out' : 'is refused'
  }`, async ({app, sandbox}) => {
    await app.open({signedIn: true})
    await app.see('Read popular articles')
    if (isSlow) await app.holdBack('identify-deeplink/*')
    else sandbox.addFault({path: 'identify-deeplink', status: 401, times: 1})
    await app.openLink('exams')
    if (isSlow) {
      await app.see('Opening…')
      // Not `expireLogins`: a late request of the home page could be refused before the tap, which the notice would block.
      sandbox.addFault({path: 'user/detail/overview', status: 401, times: 1})
      await app.tap('Profile')
    }
    await app.see('Your session has expired.')
    await app.type('Enter mobile number', numberWith('complete profile'))
    await app.tap('Request OTP')
    await app.see('Verify Mobile Number')
    await enterCode(app)
    await app.see(/^Showing/)
  })

for (const [page, content] of [
  ['colleges', 'Download brochure'],
  ['questions', 'Have more'],
  ['ebooks/1', 'Description'],
])
  test(`${page}: Tab focuses only controls with a name, and screen readers skip decorative images`, async ({
    app,
  }) => {
    await app.open({signedIn: true, link: `https://www.quillora.example/${page}`})
    await app.see(new RegExp(`${content}`))
    await app.settled()
    for (let stop = 0; stop < 20; stop++) {
      await app.page.keyboard.press('Tab')
      const {role, name, html} = await app.page.evaluate(() => {
        const {activeElement: control} = document
        return {
          role: control?.getAttribute('role') || control?.matches('a, button, input, textarea, body'),
          name: control?.getAttribute('aria-label') || control?.textContent,
          html: control?.outerHTML.slice(0, 300),
        }
      })
      assert.ok(role && name, html)
    }
    const tree = await app.page.locator('body').ariaSnapshot()
    assert.match(tree, /- heading "/)
    assert.doesNotMatch(tree, /- (img|progressbar|dialog)$/m)
  })

test('a keyboard opens a college from the home page, and the focus returns to it on the way back', async ({
  app,
}) => {
  await app.open({signedIn: true})
  await app.find('Colleges in India').press('Enter')
  await app.see('Best Indian Colleges')
  const college = app.page.getByRole('link').filter({visible: true}).first()
  await college.press('Enter')
  await app.webPage.getByRole('heading').first().waitFor()
  await app.back()
  await app.page.locator('[role=link]:focus').waitFor()
  assert.ok(await college.evaluate(link => link === document.activeElement))
})
