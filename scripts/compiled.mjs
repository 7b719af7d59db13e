// Lists the functions that React Compiler skips, with the reason. It does so silently, and such a component re-renders
// with its parent. Files without a problem are cached, since the check takes seconds.
import {createHash} from 'node:crypto'
import fs from 'node:fs'
import path from 'node:path'
import {transformSync} from '@babel/core'

const CACHE = path.join('.cache', 'compiled.json')
const cached = new Set(fs.existsSync(CACHE) ? JSON.parse(fs.readFileSync(CACHE, 'utf8')) : [])
const packages = fs.readFileSync('package-lock.json')

/** Returns the place, the function and the reason of each problem. */
function problemsIn(file, code) {
  const problems = []
  const logEvent = (_, {kind, fnLoc, detail, data}) => {
    if (kind !== 'CompileError' && kind !== 'PipelineError') return
    const line = fnLoc?.start.line ?? 1
    problems.push(`${file}:${line}  ${code.split('\n')[line - 1].trim()}\n  ${detail ?? data}`)
  }
  transformSync(code, {
    filename: file,
    configFile: false,
    code: false,
    parserOpts: {plugins: ['typescript', ...(file.endsWith('x') ? ['jsx'] : [])]},
    plugins: [['react-compiler', {target: '19', noEmit: true, panicThreshold: 'none', logger: {logEvent}}]],
  })
  return problems
}

const compiled = []
const problems = []
for (const name of fs.readdirSync('src', {recursive: true})) {
  if (!/(?<!\.test|\.d)\.tsx?$/.test(name)) continue
  const file = path.join('src', name)
  const code = fs.readFileSync(file, 'utf8')
  const hash = createHash('sha256').update(packages).update(code).digest('hex')
  const found = cached.has(hash) ? [] : problemsIn(file, code)
  if (found.length) problems.push(...found)
  else compiled.push(hash)
}
fs.mkdirSync('.cache', {recursive: true})
fs.writeFileSync(CACHE, JSON.stringify(compiled))
console.log(problems.join('\n'))
if (problems.length) process.exitCode = 1
