// React Compiler passes over what it can't follow, without a word: such a component is drawn anew whenever anything near
// it changes. This names them, and why. It remembers the files that it has found right, since it takes them seconds.
import {createHash} from 'node:crypto'
import fs from 'node:fs'
import path from 'node:path'
import {transformSync} from '@babel/core'

const NOTE = path.join('.cache', 'compiled.json')
const known = new Set(fs.existsSync(NOTE) ? JSON.parse(fs.readFileSync(NOTE, 'utf8')) : [])
const packages = fs.readFileSync('package-lock.json')

/** Tells where the compiler gave up, in which function, and its reason. */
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

const right = []
const problems = []
for (const name of fs.readdirSync('src', {recursive: true})) {
  if (!/(?<!\.test|\.d)\.tsx?$/.test(name)) continue
  const file = path.join('src', name)
  const code = fs.readFileSync(file, 'utf8')
  const print = createHash('sha256').update(packages).update(code).digest('hex')
  const found = known.has(print) ? [] : problemsIn(file, code)
  if (found.length) problems.push(...found)
  else right.push(print)
}
fs.mkdirSync('.cache', {recursive: true})
fs.writeFileSync(NOTE, JSON.stringify(right))
console.log(problems.join('\n'))
if (problems.length) process.exitCode = 1
