// Moves the clock of all tests, including the sandbox and the browser, to try them at another time:
//
//   TEST_TIME=2028-02-29T22:00 TZ=America/Los_Angeles npm test
const {TEST_TIME} = process.env
const clockOffset = TEST_TIME ? Date.parse(TEST_TIME) - Date.now() : 0
if (Number.isNaN(clockOffset)) throw new Error(`TEST_TIME is no date: ${TEST_TIME}`)

/** Also runs in pages. */
function moveClock(offset) {
  const {now} = Date
  Date.now = () => now() + offset
  globalThis.Date = new Proxy(Date, {
    construct: (RealDate, values, type) =>
      Reflect.construct(RealDate, values.length ? values : [Date.now()], type),
  })
}
if (clockOffset) moveClock(clockOffset)

module.exports = {clockOffset, moveClock}
