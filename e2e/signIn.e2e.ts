import assert from 'node:assert/strict'
import {test} from './harness'
import {askForCode, enterCode, enterNumber, numberWith, seeHome} from './signInSteps'

test('a student signs in with a number and a code, and stays signed in', async ({app, sandbox}) => {
  await askForCode(app, numberWith('complete profile'))
  await enterCode(app, '1111')
  await app.see('Entered OTP is incorrect or expired')
  // This tap puts the cursor before the digit.
  const third = app.page.getByLabel('Digit 3 of 4')
  await third.tap({position: {x: 10, y: 36}})
  await app.page.keyboard.press('Backspace')
  assert.equal(await third.inputValue(), '')

  // The right code is pasted, as from an SMS.
  await app.page.evaluate(() => navigator.clipboard.writeText('1234'))
  await app.page.keyboard.press('Control+V')
  await seeHome(app)
  assert.equal(sandbox.requests('/otp-send').length, 1)

  // The app checks whether the login is still valid, but only after the page shows.
  const check = app.page.waitForRequest(/\/auth\/user\//)
  await app.restart()
  await seeHome(app)
  assert.match((await check).headers().authorization ?? '', /^Bearer ./)
})

test('a missing e-mail address is confirmed', async ({app}) => {
  await askForCode(app, numberWith('confirmed'))
  await enterCode(app)
  await app.type('Enter your email id', 'kabir+exams@mail.in')
  await app.tap('Continue')
  await app.see('Do you want to proceed with this email id?')
  await app.tap('No')
  await app.tap('Continue')
  await app.tap('Yes')
  await seeHome(app)
})

test('a missing e-mail address is verified by an OTP', async ({app}) => {
  await askForCode(app, numberWith('verified by an OTP'))
  await enterCode(app)
  await app.type('Enter your email id', 'meera@mail.in')
  await app.tap('Continue')
  await app.see('email *****@mail.in')
  await enterCode(app, '4321')
  await app.see('Entered OTP is incorrect or expired')
  await app.tap('Back')
  await app.see('Enter email')
  await app.tap('Continue')
  await app.see('Verify Email')
  await enterCode(app)
  await seeHome(app)
})

test('a blocked number gets the reason and, if there is one, the link to the support page', async ({app}) => {
  await enterNumber(app, numberWith('with a link'))
  await app.see('This number is blocked')
  await app.tap('Contact support')
  await app.webPage.getByText('Write to grievance@example.com').waitFor()
  await app.dontSee('This number is blocked')
  await app.tap('Back')
  await app.see('This number is blocked')
  await app.tap('Close')
  await app.dontSee('This number is blocked')
  await app.type('Enter mobile number', numberWith('without a link'))
  await app.see('Please come back tomorrow')
  await app.tap('OK')
  await app.dontSee('Please come back tomorrow')
})

test('a refused OTP can be requested again after the waiting time', async ({app, sandbox}) => {
  sandbox.addFault({path: '/otp-send', status: 400, body: {data: {available_in: '2.6'}}, times: 1})
  await enterNumber(app, numberWith('complete profile'))
  await app.tap('Request OTP')
  // Shows for only three seconds, so it is checked first.
  await app.see(/^Please try again to resend OTP after\s+00:\d seconds$/)
  await app.see('Verify Mobile Number')
  await app.dontSee('Please try again to resend OTP after')
  await app.tap('Retry')
  await app.see('Retry in 00:2')
  await enterCode(app)
  await seeHome(app)
})

test('a new OTP can be requested if one is refused with a message', async ({app, sandbox}) => {
  const expired = 'This OTP has expired. Please request a new one.'
  // Otherwise, "Retry" shows only after 30 seconds.
  sandbox.addFault({path: '/otp-send', status: 400, body: {data: {available_in: 1}}, times: 1})
  sandbox.addFault({path: '/cus/login', status: 400, body: {data: {message: expired}}, times: 1})
  await askForCode(app, numberWith('complete profile'))
  await app.find('Retry').waitFor()
  await app.dontSee('Please try again to resend OTP after')
  await enterCode(app, '4321')
  await app.see(expired)
  await app.tap('Retry')
  await app.dontSee(expired)
  await enterCode(app)
  await seeHome(app)
})

test('a sign-in that can’t continue starts over, with the number filled in', async ({app, sandbox}) => {
  const unknown = {result: true, data: {otp_response: true, required_field: ['passport']}}
  sandbox.addFault({path: '/cus/login', body: unknown, times: 1})
  await askForCode(app, numberWith('complete profile'))
  await enterCode(app)
  await app.see('Mobile verification faild!')
  await app.tap('Login')
  await app.tap('Request OTP')
  await enterCode(app)
  await seeHome(app)
})

test('each failed request of the sign-in can be retried, and nothing has to be typed again', async ({
  app,
  sandbox,
}) => {
  const failOnce = (path: string) => sandbox.addFault({path, status: 503, times: 1})
  failOnce('/check-block-user')
  await enterNumber(app, numberWith('complete profile'))
  await app.tap('Try again')
  failOnce('/otp-send')
  await app.tap('Request OTP')
  await app.tap('Try again')
  await app.see('Retry in')
  failOnce('/cus/login')
  await enterCode(app)
  await app.tap('Try again')
  await seeHome(app)
})
