/*
 * Plays a student who asks questions and reads, likes, comments on, shares and reports answers,
 * and compares the screen with the requests the sandbox recorded. Many tests hold back a request,
 * let it fail or lose its response, since the main rule is that nothing typed gets lost and
 * nothing is posted twice. The recorded requests add up within a test until they are forgotten, so
 * a later count includes the earlier attempts. A fault without a number of times stays until it is
 * cleared.
 */
import assert from 'node:assert/strict'
import {test} from './harness'
import type {StudentApp} from './StudentApp'

const LIST = 'https://www.quillora.com/questions'
const FORM = 'https://www.quillora.com/questions/ask'
const QUESTION = 'Ask your question about college'
/** 30 characters, the minimum. */
const SHORTEST = 'Which college is near my home?'

/**
 * The role query matches either enabled or disabled buttons, so this waits for the state as well
 * as for the button. Only visible ones count, because waiting fails if several elements match.
 */
const seeButton = (app: StudentApp, name: string, isEnabled = true) =>
  app.page.getByRole('button', {name, disabled: !isEnabled}).filter({visible: true}).waitFor()

/** Restarts the app at the form, as after the phone has killed it. */
const reopenForm = (app: StudentApp) => app.page.goto(`${app.origin}/?${new URLSearchParams({link: FORM})}`)
/**
 * Reads the field once and doesn't wait for a certain text, so the page has to be ready before the
 * call.
 */
const typed = (app: StudentApp, field = QUESTION) =>
  app.page.getByPlaceholder(field).filter({visible: true}).inputValue()

/** Opens a list with one answer, and returns its number of likes. */
async function openAnswer(app: StudentApp) {
  await app.open({signedIn: {questions: 1}, link: LIST})
  await app.see('Read More')
  // The parsing stops at the space, so “12 Like” gives 12. Callers compare with this number
  // instead of a fixed one.
  return Number.parseInt(await app.page.getByText(/^\d+ Like$/).innerText(), 10)
}

test('a student asks, and likes, comments on, shares and reports the answer', async ({app, sandbox}) => {
  // Has to come before the app opens, as such a script runs only in pages loaded afterwards. It
  // replaces the system's share dialog and keeps what was shared on the window, where the test can
  // read it.
  await app.page.addInitScript(() => {
    navigator.share = async shared => void Object.assign(window, {shared})
  })
  await app.open({signedIn: {questions: 2, questions_this_week: 2}, link: 'https://www.quillora.com/exams'})
  await app.see('Top Exams in India')
  await app.tap('Ask a question')
  // Two leading spaces and 29 characters: the counter shows 29, so the spaces don't help to reach
  // the minimum of 30.
  await app.type(QUESTION, `  ${SHORTEST.slice(0, 29)}`)
  await app.see('29/300')
  await app.see('Minimum 30 characters required')
  await seeButton(app, 'Ask', false)
  await app.type(QUESTION, SHORTEST)
  await app.dontSee('Minimum 30 characters required')
  // Looks at every frame, since each number shows for only a second.
  const countdown = app.page.waitForFunction(() =>
    document.body.textContent.includes("You'll be redirected in 8 seconds"),
  )
  // The wait for the countdown is already running at this point. If it began after the tap, the
  // second in which the 8 shows could have passed.
  await app.tap('Ask')
  await countdown
  const [asked] = sandbox.requests('/qna-ask-question')
  // The source is the exam list because the form was opened from there.
  assert.deepEqual(asked?.body, {title: SHORTEST, source_page_type: 'exam_listing', uid: 1001})

  await app.see('My QnA')
  await app.tap(SHORTEST)
  await app.see('Thank you for asking!')
  await app.tap('0 Like')
  await app.see('1 Like')
  await app.tap('0 Comment')
  await app.type('Add a comment...', '  That helps')
  // Moves the caret six places back, to just after “That”. The next words are typed key by key: if
  // the field moved the caret to its end after a key, the letters would land behind “helps”. The
  // leading spaces are gone in what is posted.
  for (const _ of ' helps') await app.page.keyboard.press('ArrowLeft')
  await app.page.keyboard.type(' really')
  await app.tap('Send the comment')
  await app.see('Your comment was posted successfully')
  // Requests without a body are dropped, so the comparison also proves that just one comment was
  // sent.
  const comments = sandbox.requests('comment').flatMap(({body}) => body ?? [])
  assert.deepEqual(comments, [
    {comment_text: 'That really helps', user: 1001, answer: 10010, modified_by: 1001},
  ])

  await app.tap('More options')
  await app.tap('Share')
  await app.page.waitForFunction(() => 'shared' in window)
  // JSON writes a line break as an escape sequence, so the pattern below can match across the
  // lines of the shared text.
  const shared = await app.page.evaluate(() => JSON.stringify((window as {shared?: object}).shared))
  assert.match(
    shared,
    /Exciting news! Which college is near my home\? solution revealed.*questions\/1001 Boost/,
  )

  await app.tap('More options')
  // Another page opens over the open menu. The menu must not show there, but is still open after
  // going back, so “Report” can be tapped directly.
  await app.openLink('colleges')
  await app.see('Best Indian Colleges')
  await app.dontSee('Report')
  await app.back()
  // Until the reasons have loaded, the report can't be submitted.
  const releaseReasons = await app.holdBack('qna/report*')
  await app.tap('Report')
  await seeButton(app, 'Submit', false)
  releaseReasons()
  await app.tap('Rude or hurtful')
  await app.type('Anything else', 'Hm… 2 words')
  // Only letters and digits count: two in “Hm”, the 2, and five in “words” make 8. The spaces and
  // the ellipsis are left out.
  await app.see('8/500')
  // The second tap must not send a second report, which the comparison with a single one below
  // proves.
  await app.doubleTap('Submit')
  await app.see('Thanks! Your report is submitted')
  await app.settled()
  const report = {answer: 10010, user: 1001, additional_text: 'Hm… 2 words', report_reason: 3}
  // The reasons come from the same path, so only the POST requests are reports.
  const reports = sandbox.requests('/qna/report').filter(({method}) => method === 'POST')
  assert.deepEqual(
    reports.map(({body}) => body),
    [report],
  )

  // Three questions are the week's maximum. The list shows the new counts.
  await app.tap('Back')
  await app.tap('Have more doubts? Ask now')
  await app.see('You have asked the maximum no. of questions allowed for this week')
  await app.tap('Back')
  await app.see('1 Like')
  await app.see('1 Comment')
})

test('after three questions in a week, the form is disabled', async ({app}) => {
  await app.open({signedIn: {questions: 3, questions_this_week: 3}, link: FORM})
  await app.type(QUESTION, SHORTEST)
  await app.see('You have already asked the maximum number of questions allowed for this week.')
  // The text is long enough, so it is the weekly maximum alone that disables the button.
  await seeButton(app, 'Ask', false)
})

test('a question needs the weekly count, and is kept when posting fails or the page is left', async ({
  app,
  sandbox,
}) => {
  sandbox.addFault({path: '/my-qna', status: 500})
  await app.open({signedIn: true, link: FORM})
  await app.type(QUESTION, SHORTEST)
  await app.see('how many questions you have asked this week')
  // The text is valid, but without the weekly count the app can't know whether another question is
  // allowed.
  await seeButton(app, 'Ask', false)
  // The home page below requests the count too. Its late answer would remove the message during the tap.
  await app.until(() => sandbox.requests('/my-qna').length > 1)
  await app.settled()
  sandbox.clearFaults()
  await app.tap('Try again')
  await seeButton(app, 'Ask')

  sandbox.addFault({path: '/qna-ask-question', status: 500, times: 1})
  await app.tap('Ask')
  await app.see('Nothing you typed is lost')
  await app.tap('Back')
  await app.see('Leaving the page?')
  await app.tap('Cancel')
  await app.dontSee('Leaving the page?')
  assert.equal(await typed(app), SHORTEST)
  // The server saves it now, but the response is lost.
  await app.loseAnswer('qna-ask-question/')
  await app.tap('Try again')
  await app.see('We couldn’t get through')
  // A retry finds the question, and doesn't post it again.
  await app.tap('Ask')
  await app.see('Question posted')
  // The first request failed with 500 and the second was saved without its response arriving. The
  // last tap on “Ask” added none.
  assert.equal(sandbox.requests('/qna-ask-question').length, 2)
  // Going back cancels the redirect to the list, and the form is empty.
  await app.tap('Back')
  await app.see('0/300')
  // Longer than the eight seconds of the countdown, so a redirect that is still pending would have
  // happened by now.
  await app.page.waitForTimeout(8500)
  await app.see('0/300')

  // If the text changes after a lost response, posting it would create a second question.
  const another = 'Which colleges are near the sea?'
  await app.type(QUESTION, another)
  await app.loseAnswer('qna-ask-question/')
  await app.tap('Ask')
  await app.see('We couldn’t get through')
  await app.type(QUESTION, `${another}!`)
  await app.tap('Ask')
  await app.see('Your question was posted already, as you first wrote it.')
  // Only the first wording was sent. The changed one is still in the field, for the student to
  // decide about.
  assert.equal(sandbox.requests('/qna-ask-question').length, 3)
  assert.equal(await typed(app), `${another}!`)

  // The same question from before doesn't count as this one.
  await app.type(QUESTION, SHORTEST)
  // This wording was posted at the start of the test. The app must not take that older question
  // for the new one, so it has to send a request.
  sandbox.addFault({path: '/qna-ask-question', status: 500, times: 1})
  await app.tap('Ask')
  await app.see('Nothing you typed is lost')
  // A question that is too short by now can't be posted by "Try again", either.
  await app.type(QUESTION, 'Hm')
  await app.dontSee('Try again')
  await app.type(QUESTION, SHORTEST)
  await app.loseAnswer('qna-ask-question/')
  await app.tap('Try again')
  await app.see('We couldn’t get through')
  // Two more than before: the one that failed with 500, and the retry whose response was lost.
  assert.equal(sandbox.requests('/qna-ask-question').length, 5)
  // The phone kills the app. The question was saved, so the form is empty again.
  await reopenForm(app)
  await app.see('Your question was posted successfully')
  await app.see('0/300')
})

test('a question is posted once, also if the form couldn’t load the older ones and the response is lost', async ({
  app,
  sandbox,
}) => {
  await app.open({signedIn: {questions: 2, questions_this_week: 2}, link: LIST})
  await app.see('Read More')
  // Comes after the list has loaded, since a form that never got the weekly count keeps “Ask”
  // disabled, as the test above shows.
  sandbox.addFault({path: '/my-qna', status: 500})
  await app.tap('Have more doubts? Ask now')
  await app.type(QUESTION, SHORTEST)
  await app.loseAnswer('qna-ask-question/')
  await app.tap('Ask')
  await app.see('We couldn’t get through')
  // Lets the failing requests finish first. One still under way when the fault is cleared could
  // succeed, and the form would know the older questions too early.
  await app.settled()
  sandbox.clearFaults()
  // From here on, a request for the count can only be a new one, and the last check can expect no
  // post at all.
  sandbox.forgetRequests()
  // The form now loads the weekly count, which includes this question.
  await app.loseConnection()
  await app.regainConnection()
  await app.until(() => sandbox.requests('/my-qna').length > 0)
  await app.settled()
  // The count has now reached three, the weekly maximum, but one of the three is this very
  // question. The button has to work, and to find the question instead of posting it.
  await app.tap('Ask')
  await app.see('Question posted')
  assert.deepEqual(sandbox.requests('/qna-ask-question'), [])
})

test('leaving a form while it is sent shows a notice if that fails, and the form keeps its text', async ({
  app,
  sandbox,
}) => {
  await app.open({signedIn: {questions: 1}, link: LIST})
  await app.tap('Have more doubts? Ask now')
  await app.type(QUESTION, SHORTEST)
  sandbox.addFault({path: '/qna-ask-question', status: 500, times: 1})
  // Keeps the request under way while the student leaves, so that the failure arrives when the
  // form is no longer on the screen.
  const releaseQuestion = await app.holdBack('qna-ask-question/')
  await app.tap('Ask')
  await app.back()
  releaseQuestion()
  await app.see(/^Your question wasn’t posted. .*Nothing you typed is lost.$/)
  await app.tap('Have more doubts? Ask now')
  assert.equal(await typed(app), SHORTEST)
  await app.tap('Back')
  // The form still holds the text, so leaving it asks for a confirmation.
  await app.tap('Leave anyway')

  // Waits for a reason to show, so the reasons have loaded before the test holds back requests to
  // the same path.
  const openReport = async () => {
    await app.tap('More options')
    await app.tap('Report')
    await app.see('Rude or hurtful')
  }
  await openReport()
  await app.tap('Rude or hurtful')
  await app.type('Anything else', 'The last line')
  // An answer without data means that the server hasn't taken the report.
  sandbox.addFault({path: '/qna/report', method: 'POST', body: {}, times: 1})
  const releaseReport = await app.holdBack('qna/report*')
  await app.tap('Submit')
  await app.back()
  releaseReport()
  await app.see(/^Your report wasn’t sent. /)
  await openReport()
  // The description and the chosen reason both have to survive, though the page was left before
  // the failure was known.
  assert.equal(await typed(app, 'Provide description (optional)'), 'The last line')
  await app.page.getByRole('radio', {name: 'Rude or hurtful', checked: true}).waitFor()
})

test('an expired login leads to the sign-in with a notice, and the question is kept', async ({
  app,
  sandbox,
}) => {
  const body = {messages: [{message: 'Token is invalid or expired'}]}
  sandbox.addFault({path: '/qna-ask-question', status: 403, body})
  await app.open({signedIn: true, link: FORM})
  await app.type(QUESTION, SHORTEST)
  await app.tap('Ask')
  await app.see('Login again to post question')
  await app.see('Enter mobile number')
  // The expired login must be gone from the storage, or the app would start with it again.
  assert.equal(await app.page.evaluate(() => localStorage.getItem('user_obj')), null)
  await app.type('Enter mobile number', '9876543210')
  await app.tap('Request OTP')
  // All four digits go into the first field, and the app has to spread them and sign in without a
  // further tap.
  await app.type('Digit 1 of 4', '1234')
  await app.see('Discover')
  // The text has to outlast the sign-in as well as a fresh start of the app.
  await reopenForm(app)
  await app.see('30/300')
  assert.equal(await typed(app), SHORTEST)
})

test('45 questions load page by page without duplicates, and can be sorted', async ({app, sandbox}) => {
  await app.open({signedIn: {questions: 45}, link: LIST})
  await app.see('My QnA')
  sandbox.addFault({path: 'page=3', status: 500, times: 1})
  // Collects the rows over time, as a long list doesn't keep all of them rendered. The line with
  // the author's name tells the rows apart, so it has to differ from one to the next.
  const seen = new Set<string>()
  const heads = app.page.getByText(/^By Asha Verma/)
  await heads.first().waitFor()
  await app.until(async () => {
    const shown = await heads.allInnerTexts()
    // Compares the rows shown at the same time: a set drops duplicates, so a smaller size means
    // that a question appears twice.
    assert.equal(new Set(shown).size, shown.length)
    for (const head of shown) seen.add(head)
    // Tap only if the button is on the screen: a test tap would scroll to it, past rows that aren't rendered yet.
    const again = app.find('Try again')
    const place = (await again.isVisible()) && (await again.boundingBox())
    if (place && place.y < 750) await app.tap(again)
    await app.scroll(400)
    return seen.size >= 45
  })
  assert.equal(seen.size, 45)
  // The parameter itemsOnPage also ends in “page”, and the pattern ignores case, so it has to be
  // cut out first. A request without a page number adds nothing, which is why the expected list
  // begins with 2. Page 3 occurs twice, for the failure and the retry.
  const pages = sandbox
    .requests('/my-qna?')
    .flatMap(({address}) => /page=(\d)/i.exec(address.replace('itemsOnPage', ''))?.[1] ?? [])
  assert.deepEqual(pages, ['2', '3', '3', '4', '5'])

  // The rows of the previous sort order disappear at once.
  const releaseAnswered = await app.holdBack('*filter_by=answered*')
  await app.tap('Sort')
  await app.tap('Answered')
  await heads.first().waitFor({state: 'hidden'})
  releaseAnswered()
  await app.see('2 Answers')
  await app.tap('Sort')
  await app.tap('Unanswered')
  await app.see('Can I change my branch')
  sandbox.forgetRequests()
  // Choosing the current order again reloads the list, with a single request, and must not empty
  // it for good.
  await app.tap('Sort')
  await app.tap('Unanswered')
  await app.settled()
  assert.equal(sandbox.requests('filter_by=unanswered').length, 1)
  await app.see('Can I change my branch')
  await app.dontSee(/[1-9] Answers/)
  // Opening a question and returning has to keep the chosen order.
  await app.tap('Can I change my branch after the first year at a private college?')
  await app.see('Our team will post the answer shortly!')
  await app.tap('Back')
  await app.see('Can I change my branch')
  await app.dontSee(/[1-9] Answers/)
})

test('a related question replaces the first one, also after a failed request', async ({app, sandbox}) => {
  await app.open({signedIn: {questions: 3}, link: LIST})
  await app.tap('How many hours a day should I study for TEKNET if I also go to school?')
  await app.see('#time table')
  sandbox.addFault({path: 'question_id=2', status: 500, times: 1})
  await app.tap('Is a drop year worth it if I missed the cut-off for computer engineering by a few marks?')
  await app.see('Something went wrong')
  await app.tap('Try again')
  await app.see('#drop year')
  await app.dontSee('#time table')
  // Leads to the list and not to the first question, since the related one took its place.
  await app.tap('Back')
  await app.see('My QnA')
})

test('a like that was taken back on another device disappears with the next refresh', async ({
  app,
  sandbox,
}) => {
  const likes = await openAnswer(app)
  await app.tap(`${likes} Like`)
  await app.see(`${likes + 1} Like`)
  // The request has to be recorded before it can be copied below.
  await app.settled()

  const [like] = sandbox.requests('/qna/upvote')
  // Repeats the app's own request with the same login but the opposite value, straight from the
  // test. The app doesn't learn of it, just as with another device.
  await fetch(`${app.origin}${like?.address.replace('is_upvote=1', 'is_upvote=0')}`, {
    method: 'POST',
    headers: {...(like?.headers as Record<string, string>), 'content-type': 'application/json'},
    body: JSON.stringify(like?.body),
  })
  await app.pullDown()
  await app.see(`${likes} Like`)
})

test('a like that fails is rolled back, and a comment that fails stays in its field', async ({
  app,
  sandbox,
}) => {
  const likes = await openAnswer(app)
  sandbox.addFault({path: '/qna/upvote', status: 500, times: 1})
  const releaseLike = await app.holdBack('qna/upvote*')
  await app.tap(`${likes} Like`)
  await app.see(`${likes + 1} Like`)
  releaseLike()
  await app.see(`${likes} Like`)
  // After quick taps, the server gets the last state last.
  const releaseAgain = await app.holdBack('qna/upvote*')
  await app.tap(`${likes} Like`)
  await app.tap(`${likes + 1} Like`)
  releaseAgain()
  await app.settled()
  // The address ends with the value of is_upvote. The three are the failed like, the second like,
  // and its withdrawal.
  const posted = sandbox.requests('/qna/upvote').map(({address}) => address.at(-1))
  assert.deepEqual(posted, ['1', '1', '0'])

  await app.tap('Read More')
  await app.see('#exams')
  await app.tap(
    app.page
      .getByRole('button', {name: /Comment$/})
      .filter({visible: true})
      .first(),
  )
  const comment = app.page.getByLabel('Add a comment...').filter({visible: true}).first()
  sandbox.addFault({path: '/qna/comment', status: 500, times: 1})
  await app.type('Add a comment...', 'Good to know')
  const release = await app.holdBack('qna/comment')
  await app.tap('Send the comment')
  // What is typed now wouldn't be sent.
  await comment.press('!')
  release()
  await app.see('Something went wrong. Try again')
  assert.equal(await comment.inputValue(), 'Good to know')
  await app.tap('Send the comment')
  await app.see('Your comment was posted successfully')

  // A comment whose response was lost may have been saved: the app warns before a retry, also after a restart.
  await app.type('Add a comment...', 'One more thing')
  await app.loseAnswer('qna/comment')
  await app.tap('Send the comment')
  const uncertain = 'We can’t tell whether your comment was posted. It may be there already.'
  await app.see(uncertain)
  // This attempt surely failed, but it says nothing about the one before. The warning therefore
  // has to be there again after the restart.
  sandbox.addFault({path: '/qna/comment', status: 500, times: 1})
  await app.tap('Send the comment')
  await app.see('Something went wrong. Try again')
  await app.page.goto(`${app.origin}/?${new URLSearchParams({link: LIST})}`)
  await app.tap('Read More')
  await app.see('#exams')
  await app.tap(
    app.page
      .getByRole('button', {name: /Comment$/})
      .filter({visible: true})
      .first(),
  )
  await app.see(uncertain)
  // A different text can't be the comment that may have been posted, so the warning no longer
  // applies.
  await app.type('Add a comment...', 'Something else')
  await app.dontSee(uncertain)
})

test('an empty list invites to ask, and a link to an unknown question opens the list', async ({app}) => {
  await app.open({signedIn: {questions: 0}, link: LIST})
  await app.see('Ask your first question')
  await app.tap('Ask')
  await app.see('Minimum 30 characters required')

  // Signs in anew in the same test, this time at a question whose address matches nothing in the
  // list.
  await app.open({signedIn: true, link: 'https://www.quillora.com/questions/what-is-a-cut-off'})
  await app.see('My QnA')
  await app.tap('Back')
  await app.see('Discover')
})

test('answers with missing fields crash no page', async ({app, sandbox}) => {
  // Three degrees of damage: no row at all, a row whose fields are null, and a row with numbers as
  // text and an answer that is null. The text “0” in is_upvoted is truthy in JavaScript, but has
  // to count as not liked.
  const results = [
    null,
    {question_id: '7', question: null, answers: null, keyword: null, view_count: null},
    {
      question_id: 8,
      question: 'Half a question',
      answer_count: '1',
      answers: [null, {answer_id: 80, comment: null, user_badges: 'many', is_upvoted: '0'}],
    },
  ]
  sandbox.addFault({path: '/my-qna', body: {data: {results, next: null, questions_asked_this_week: '1'}}})
  sandbox.addFault({path: '/qna/report', body: {data: null}})
  // The response confirms nothing, yet the like stays on the screen.
  sandbox.addFault({path: '/qna/upvote', body: {}})
  await app.open({signedIn: true, link: LIST})
  await app.tap('0 Like')
  await app.see('1 Like')
  await app.tap('Half a question')
  await app.see('Our team will post the answer shortly!')
  await app.tap('Back')
  await app.tap('More options')
  await app.dontSee('Share')
  await app.tap('Report')
  await app.see('Select your reason of reporting')
  // Reasons that came back empty must not block the report, unlike reasons that are still loading.
  await seeButton(app, 'Submit')
})
