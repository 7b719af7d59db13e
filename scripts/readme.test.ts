import fs from 'node:fs'
import path from 'node:path'
import {signInCases} from '../sandbox/signInCases'
import {PHONE_SETTINGS, SETTINGS, type Setting} from '../src/platform/settings'

const lines = fs.readFileSync(path.join(__dirname, '../README.md'), 'utf8').split('\n')

test('the README lists all build settings', () => {
  const rows = Object.entries<Setting>({...SETTINGS, ...PHONE_SETTINGS}).map(
    ([name, {purpose, fallback}]) =>
      `| \`${name}\` | ${purpose}${fallback === undefined ? '' : ' (optional)'} |`,
  )
  expect(lines.filter(line => /^\| `[A-Z_]+` \|/.test(line))).toEqual(rows)
})

test('the README lists the sandbox’s mobile numbers', () => {
  const rows = signInCases.map(({mobile, description}) => `| ${mobile} | ${description} |`)
  expect(lines.filter(line => /^\| \d+ \|/.test(line))).toEqual(rows)
})
