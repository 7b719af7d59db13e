import {execFileSync} from 'node:child_process'
import fs from 'node:fs'
import path from 'node:path'
import {chromium} from 'playwright-core'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe']
const PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
  // The place where `download` installs it.
  chromium.executablePath(),
]

/** Returns the path of Chromium or Chrome, from the environment variable CHROMIUM or from the usual places. */
function findBrowser() {
  const folders: string[] = (process.env.PATH ?? '').split(path.delimiter)
  const places = [...folders.flatMap(folder => NAMES.map(name => path.join(folder, name))), ...PLACES]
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
    ['apt-get', 'install', '-y', '-qq', '--no-install-recommends', 'chromium'],
  )
}

function download() {
  console.log('Downloading Chromium …')
  const tool = path.join(path.dirname(require.resolve('playwright-core/package.json')), 'cli.js')
  return afterRunning([process.execPath, tool, 'install', '--no-shell', 'chromium'])
}

function afterRunning(...commands: [program: string, ...args: string[]][]) {
  const env = {...process.env, DEBIAN_FRONTEND: 'noninteractive'}
  try {
    for (const [program, ...args] of commands)
      execFileSync(program, args, {env, stdio: ['ignore', 'ignore', 'inherit']})
  } catch {}
  return findBrowser()
}
