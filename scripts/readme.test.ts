import fs from 'node:fs'
import path from 'node:path'
import {PHONE_SETTINGS, SETTINGS, type Setting} from '../src/app/settings'

test('the README lists every build setting as it is', () => {
  const rows = Object.entries<Setting>({...SETTINGS, ...PHONE_SETTINGS}).map(
    ([name, {role, otherwise}]) => `| \`${name}\` | ${role}${otherwise === undefined ? '' : ' (optional)'} |`,
  )
  const readme = fs.readFileSync(path.join(__dirname, '../README.md'), 'utf8')
  expect(readme.split('\n').filter(line => /^\| `[A-Z_]+` \|/.test(line))).toEqual(rows)
})
