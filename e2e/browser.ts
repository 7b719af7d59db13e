import {execFileSync} from 'node:child_process'
import fs from 'node:fs'
import path from 'node:path'
import {chromium} from 'playwright-core'

const {registry} = require('playwright-core/lib/coreBundle').registry

/** The headless shell comes first, since the tests are faster with it. */
const NAMES = [
  'chromium-headless-shell',
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome.exe',
]
const PLACES = [
  // The place where `download` installs it.
  registry.findExecutable('chromium-headless-shell').executablePath(),
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  chromium.executablePath(),
]

/** Returns the path of Chromium or Chrome, from the environment variable CHROMIUM or from the usual places. */
function findBrowser() {
  const folders: string[] = (process.env.PATH ?? '').split(path.delimiter)
  const places = [...NAMES.flatMap(name => folders.map(folder => path.join(folder, name))), ...PLACES]
  return process.env.CHROMIUM || places.find(place => fs.existsSync(place))
}

/** Finds a browser, or installs one. */
export function getBrowser() {
  const found = findBrowser() ?? installPackage() ?? download()
  if (!found)
    throw new Error('The browser tests need Chromium or Chrome: install one, or set CHROMIUM to its path.')
  return found
}

/** Installs Debian's package: on a bare machine, such as a CI runner, a downloaded browser lacks shared libraries. */
function installPackage() {
  if (!fs.existsSync('/etc/debian_version') || process.getuid?.() !== 0) return
  console.log('Installing Chromium …')
  return afterRunning(
    ['apt-get', 'update', '-qq'],
    ['apt-get', 'install', '-y', '-qq', '--no-install-recommends', 'chromium-headless-shell'],
  )
}

function download() {
  console.log('Downloading Chromium …')
  const tool = path.join(path.dirname(require.resolve('playwright-core/package.json')), 'cli.js')
  return afterRunning([process.execPath, tool, 'install', '--only-shell', 'chromium'])
}

function afterRunning(...commands: [program: string, ...args: string[]][]) {
  const env = {...process.env, DEBIAN_FRONTEND: 'noninteractive'}
  try {
    for (const [program, ...args] of commands)
      execFileSync(program, args, {env, stdio: ['ignore', 'ignore', 'inherit']})
  } catch {}
  return findBrowser()
}
