import fs from 'node:fs'
import path from 'node:path'
import {signInCases} from '../sandbox/signInCases'
import {PHONE_SETTINGS, SETTINGS, type Setting} from '../src/platform/settings'

const lines = fs.readFileSync(path.join(__dirname, '../README.md'), 'utf8').split('\n')

test('the README lists every build setting as it is', () => {
  const rows = Object.entries<Setting>({...SETTINGS, ...PHONE_SETTINGS}).map(
    ([name, {role, otherwise}]) => `| \`${name}\` | ${role}${otherwise === undefined ? '' : ' (optional)'} |`,
  )
  expect(lines.filter(line => /^\| `[A-Z_]+` \|/.test(line))).toEqual(rows)
})

test('the README lists the numbers that the sandbox knows', () => {
  const rows = signInCases.map(({mobile, description}) => `| ${mobile} | ${description} |`)
  expect(lines.filter(line => /^\| \d+ \|/.test(line))).toEqual(rows)
})
