// Shared by all commands: installs the packages, and builds the app. Imports no package, since none may be there yet.
import {spawn} from 'node:child_process'
import {createHash} from 'node:crypto'
import fs from 'node:fs'
import net from 'node:net'
import path from 'node:path'
import {fileURLToPath} from 'node:url'
import {parseArgs} from 'node:util'

const [major, minor] = process.versions.node.split('.').map(Number)
if (major < 20 || (major === 20 && minor < 19))
  stop(`Node.js 20.19 or later is needed; this is ${process.version}.`)

process.chdir(fileURLToPath(new URL('..', import.meta.url)))
// Turns off Expo's telemetry and its questions. Ignores .env.local, since that has the settings of the stores' apps,
// and these commands are for the sandbox.
Object.assign(process.env, {EXPO_NO_TELEMETRY: '1', EXPO_OFFLINE: '1', EXPO_NO_DOTENV: '1'})
process.env.SANDBOX_URL ||= 'http://localhost:8080'

/** Exits with an error message of one line. */
export function stop(line) {
  console.error(line)
  process.exit(1)
}

/** Returns the options as `values`, such as {port: '9000', fresh: true}, and the other arguments as `positionals`. */
export function readArguments(options) {
  try {
    return parseArgs({options, allowPositionals: true})
  } catch (error) {
    return stop(error.message)
  }
}

/** Exits if the port is taken, so that the user learns it before a long build. */
export async function checkPort(port) {
  if (!(port > 0 && port < 65536)) stop(`--port takes a number up to 65535, not "${port}".`)
  const listen = host =>
    new Promise(resolve => {
      const server = net.createServer().once('error', resolve)
      server.listen({port, host}, () => server.close(resolve))
    })
  // On a Mac, listening on all addresses works even if another program listens on "localhost".
  const error = (await listen()) ?? (await listen('localhost'))
  if (error) stopWithoutPort(port, error)
}

export function stopWithoutPort(port, {code, message}) {
  const command = process.env.npm_lifecycle_event ?? 'start'
  const another = `npm run ${command} -- --port ${Number(port) + 1}`
  stop(code === 'EADDRINUSE' ? `Port ${port} is taken. Choose another: ${another}` : message)
}

/** Runs a program and returns its output instead of printing it. */
export function run(program, args, options = {}) {
  return new Promise(resolve => {
    const child = spawn(program, args, {stdio: ['ignore', 'pipe', 'pipe'], ...options})
    let output = ''
    for (const stream of [child.stdout, child.stderr]) stream?.on('data', text => (output += text))
    child.on('error', error => resolve({ok: false, output: error.message}))
    child.on('close', code => resolve({ok: code === 0, output}))
  })
}

/** The packages' command-line programs. Their links in node_modules/.bin can't be run by Node.js on Windows. */
export const TOOLS = {
  biome: 'node_modules/@biomejs/biome/bin/biome',
  expo: 'node_modules/expo/bin/cli',
  jest: 'node_modules/jest/bin/jest.js',
  'patch-package': 'node_modules/patch-package/index.js',
  tsc: 'node_modules/typescript/bin/tsc',
  tsx: 'node_modules/tsx/dist/cli.mjs',
}
export const tool = (name, args) => run(process.execPath, [TOOLS[name], ...args])

const readJson = file => JSON.parse(fs.readFileSync(file, 'utf8'))

/** Written by npm. */
const INSTALLED = 'node_modules/.package-lock.json'

function isInstalled() {
  if (!fs.existsSync(INSTALLED)) return false
  const installed = readJson(INSTALLED).packages
  return Object.entries(readJson('package-lock.json').packages).every(
    ([name, {version, optional}]) => !name || optional || installed[name]?.version === version,
  )
}

/** Installs missing packages and checks the build settings. Every command begins with this. */
export async function prepare() {
  await install()
  const {readPhoneSettings, readSettings} = await load('src/platform/settings.ts')
  try {
    readSettings(process.env)
    readPhoneSettings(process.env)
  } catch (error) {
    stop(error.message)
  }
}

async function install() {
  if (isInstalled()) return
  console.log('Installing packages …')
  const installed = await run('npm', ['ci'], {shell: process.platform === 'win32'})
  // npm applies the patches too, but not if its setting `ignore-scripts` is on.
  const {ok, output} = installed.ok ? await tool('patch-package', ['--error-on-fail']) : installed
  if (ok) return
  // Otherwise the next command would go on with packages that lack our fixes.
  fs.rmSync(INSTALLED, {force: true})
  stop(`${output}\nThe packages could not be installed. On Windows, stop the app first if it runs elsewhere.`)
}

const INPUTS = [
  'src',
  'assets',
  'public',
  'index.ts',
  'app.config.ts',
  'tsconfig.json',
  'babel.config.js',
  'metro.config.js',
]

function* filesIn(place) {
  if (!fs.existsSync(place)) return
  if (!fs.statSync(place).isDirectory()) return yield place
  for (const name of fs.readdirSync(place).sort()) yield* filesIn(path.join(place, name))
}

/** Returns a hash of these files and folders, the packages and the build settings. */
async function fingerprint(places) {
  const hash = createHash('sha256')
  for (const file of [...places, 'package-lock.json'].flatMap(place => [...filesIn(place)]))
    if (!/\.test\.tsx?$/.test(file)) hash.update(`${file}\0`).update(fs.readFileSync(file))
  const {readPhoneSettings, readSettings} = await load('src/platform/settings.ts')
  hash.update(JSON.stringify([readSettings(process.env), readPhoneSettings(process.env)]))
  return hash.digest('hex').slice(0, 16)
}

/** Returns the folder of the browser build. Builds only if something has changed. */
export async function buildForBrowser() {
  const builds = path.join('.cache', 'browser')
  const folder = path.join(builds, await fingerprint(INPUTS))
  if (fs.existsSync(folder)) {
    fs.utimesSync(folder, new Date(), new Date())
    return folder
  }
  console.log('Building the app …')
  // Built in another folder and renamed, so that an interrupted build is never used.
  const unfinished = `${folder}.${process.pid}`
  const {ok, output} = await tool('expo', ['export', '--platform', 'web', '--output-dir', unfinished])
  if (!ok) {
    fs.rmSync(unfinished, {recursive: true, force: true})
    stop(`${output}\nThe app could not be built.`)
  }
  if (fs.existsSync(folder)) fs.rmSync(unfinished, {recursive: true})
  else fs.renameSync(unfinished, folder)
  removeOldBuilds(builds)
  return folder
}

function removeOldBuilds(builds) {
  const age = name => Date.now() - fs.statSync(path.join(builds, name)).mtimeMs
  const old = fs.readdirSync(builds).sort((a, b) => age(a) - age(b))
  for (const name of old.slice(20)) fs.rmSync(path.join(builds, name), {recursive: true})
}

/** Generates the folder `android` or `ios`, unless it is up to date. */
export async function generateNativeProject(platform) {
  const hashFile = path.join(platform, 'made-from.txt')
  const source = await fingerprint([
    'assets',
    'app.config.ts',
    'src/platform/settings.ts',
    'package.json',
    'react-native.config.js',
  ])
  if (fs.existsSync(hashFile) && fs.readFileSync(hashFile, 'utf8') === source) return
  fs.rmSync(platform, {recursive: true, force: true})
  const {ok} = await run(process.execPath, [TOOLS.expo, 'prebuild', '--platform', platform], {
    stdio: 'inherit',
  })
  if (!ok) stop(`The folder "${platform}" could not be made.`)
  fs.writeFileSync(hashFile, source)
}

/** Loads a TypeScript file of the project. */
export async function load(file) {
  const {require} = await import('tsx/cjs/api')
  return require(path.resolve(file), import.meta.url)
}
