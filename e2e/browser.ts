import {execFileSync} from 'node:child_process'
import fs from 'node:fs'
import path from 'node:path'

const NAMES = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome.exe']
const PLACES = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
]

/** The path of Chromium or Chrome: from the setting CHROMIUM, or wherever it usually is. */
export function findBrowser() {
  const folders: string[] = (process.env.PATH ?? '').split(path.delimiter)
  const places = [...folders.flatMap(folder => NAMES.map(name => path.join(folder, name))), ...PLACES]
  return process.env.CHROMIUM || places.find(place => fs.existsSync(place))
}

/** Finds a browser, or gets one where that is possible without asking anybody. */
export function getBrowser() {
  const found = findBrowser()
  if (found) return found
  const isDebianRoot = fs.existsSync('/usr/bin/apt-get') && process.getuid?.() === 0
  if (isDebianRoot) {
    console.log('Installing Chromium …')
    const apt = (...args: string[]) =>
      execFileSync('apt-get', args, {
        env: {...process.env, DEBIAN_FRONTEND: 'noninteractive'},
        stdio: ['ignore', 'ignore', 'inherit'],
      })
    apt('update', '-qq')
    apt('install', '-y', '-qq', '--no-install-recommends', 'chromium')
  }
  const installed = findBrowser()
  if (!installed)
    throw new Error('The browser tests need Chromium or Chrome: install one, or set CHROMIUM to its path.')
  return installed
}
