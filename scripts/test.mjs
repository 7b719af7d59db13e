// npm test: all checks and tests. The tests run after the builds, which use all cores.
//
// npm test -- NAME …: only the unit and browser tests with one of the names in their path.
// TEST_TIME=… npm test: at another time, see moveClock.cjs.
import fs from 'node:fs'
import os from 'node:os'
import path from 'node:path'
import {buildForBrowser, load, prepare, readArguments, run, stop, tool} from './project.mjs'

// In such a folder, Expo's preset for Jest doesn't find its own files.
if (/[()]/.test(process.cwd()))
  stop('The tests can’t run in a folder with parentheses in its path. Rename or move it.')
const {positionals: names} = readArguments({})
await prepare()
const scratch = fs.mkdtempSync(path.join(os.tmpdir(), 'app-test-'))
process.on('exit', () => fs.rmSync(scratch, {recursive: true, force: true}))

const results = []
const started = Date.now()
const seconds = since => `${Math.round((Date.now() - since) / 1000)} s`

/** Runs a check, and prints its result with the number of tests, if there are several. */
async function check(name, run) {
  const start = Date.now()
  const {ok, output, passed = ok ? 1 : 0, failed = 0} = await run()
  const result = {name, passed, failed: ok ? failed : Math.max(failed, 1), output}
  results.push(result)
  const count = passed + result.failed > 1 ? `  ${passed} passed, ${result.failed} failed` : ''
  console.log(`${ok ? '✓' : '✗'} ${name}  ${seconds(start)}${count}`)
  return ok
}

const bundle = platform => () =>
  tool('expo', ['export', '--platform', platform, '--output-dir', path.join(scratch, platform)])

const jest =
  (name, ...args) =>
  async () => {
    const report = path.join(scratch, `${name}.json`)
    const {ok, output} = await tool('jest', [...args, '--json', `--outputFile=${report}`, '--silent'])
    if (!fs.existsSync(report)) return {ok: false, output}
    const {numPassedTests, numFailedTests, numRuntimeErrorTestSuites} = JSON.parse(
      fs.readFileSync(report, 'utf8'),
    )
    return {ok, output, passed: numPassedTests, failed: numFailedTests + numRuntimeErrorTestSuites}
  }

// Loaded before a test, whose imports may read the clock.
const MOVE_CLOCK = './scripts/moveClock.cjs'

const browserFiles = () =>
  fs
    .readdirSync('e2e')
    .filter(file => file.endsWith('.e2e.ts'))
    .map(file => path.join('e2e', file))
    .filter(file => !names.length || names.some(name => file.includes(name)))

async function browserTests() {
  try {
    process.env.CHROMIUM = (await load('e2e/browser.ts')).getBrowser()
  } catch (error) {
    return {ok: false, output: error.message}
  }
  // The longest file first. If it started last, all others would end long before it.
  const files = browserFiles().sort((a, b) => fs.statSync(b).size - fs.statSync(a).size)
  const runs = []
  const runNext = async () => {
    const file = files.shift()
    if (!file) return
    runs.push(await tool('tsx', ['--require', MOVE_CLOCK, '--test', '--test-reporter=spec', file]))
    await runNext()
  }
  // At least two in parallel even on a single core, since they mostly wait.
  await Promise.all(Array.from({length: Math.max(2, os.availableParallelism())}, runNext))

  const count = word =>
    runs.reduce(
      (sum, {output}) => sum + Number(output.match(new RegExp(`^ℹ ${word} (\\d+)`, 'm'))?.[1] ?? 0),
      0,
    )
  const failed = runs.filter(({ok}) => !ok)
  return {
    ok: !failed.length,
    output: failed.map(({output}) => output).join('\n'),
    passed: count('pass'),
    failed: count('fail'),
  }
}

async function everything() {
  console.log('Checking types, style and builds …')
  await Promise.all([
    check('Types', () => tool('tsc', ['--noEmit', '--project', '.'])),
    check('Types of the browser build', () => tool('tsc', ['--noEmit', '--project', 'tsconfig.web.json'])),
    check('Lint and format', () => tool('biome', ['check', '--error-on-warnings'])),
    check('React Compiler', () => run(process.execPath, ['scripts/compiled.mjs'])),
    check('Android bundle', bundle('android')),
    check('iOS bundle', bundle('ios')),
    check('Browser build', async () => {
      process.env.BROWSER_BUILD = await buildForBrowser()
      return {ok: true}
    }),
  ])
  console.log('Running tests …')
  await Promise.all([
    check('Unit tests', jest('unit', '--maxWorkers=50%')),
    check('Browser tests', browserTests),
  ])
}

async function chosen() {
  const unitFiles = (await tool('jest', ['--listTests', ...names])).output.trim()
  if (!unitFiles && !browserFiles().length) stop(`No test has ${names.join(' or ')} in its path.`)
  if (unitFiles) await check('Unit tests', jest('unit', ...names))
  if (browserFiles().length) await check('Browser tests', browserTests)
}

await (names.length ? chosen() : everything())

const failed = results.filter(result => result.failed > 0)
for (const {name, output} of failed) console.log(`\n── ${name} ──\n${output.trim()}`)
const sum = count => results.reduce((total, result) => total + result[count], 0)
console.log(
  `\nDone in ${seconds(started)}${failed.length ? `. Failed: ${failed.map(({name}) => name).join(', ')}` : ''}`,
)
console.log(`${sum('passed')} passed, ${sum('failed')} failed`)
if (failed.length) process.exitCode = 1
