// Converts Lucide icons to code for src/ui/icons.tsx:
//
//   node scripts/icon.mjs log-out trash-2
//
// The names are those of lucide.dev/icons. An icon becomes a single path, since a phone creates a view for each shape.
import {createRequire} from 'node:module'

const {icons, aliases} = createRequire(import.meta.url)('@iconify-json/lucide/icons.json')

const numbers = text => text.trim().split(/[\s,]+/)

const toPath = {
  // A path that begins with "m" would be relative to the end of the previous shape.
  path: ({d}) => d.replace(/^m/, 'M0 0m'),
  line: ({x1, y1, x2, y2}) => `M${x1} ${y1}L${x2} ${y2}`,
  polyline: ({points}) => `M${numbers(points).join(' ')}`,
  polygon: ({points}) => `M${numbers(points).join(' ')}Z`,
  circle: ({cx, cy, r}) => toPath.ellipse({cx, cy, rx: r, ry: r}),
  ellipse: ({cx, cy, rx, ry}) =>
    `M${cx - rx} ${cy}a${rx} ${ry} 0 1 0 ${2 * rx} 0a${rx} ${ry} 0 1 0 ${-2 * rx} 0Z`,
  rect({x = 0, y = 0, width, height, rx = 0, ry = rx}) {
    const corner = (dx, dy) => (Number(rx) ? `a${rx} ${ry} 0 0 1 ${dx} ${dy}` : '')
    return [
      `M${Number(x) + Number(rx)} ${y}h${width - 2 * rx}${corner(rx, ry)}`,
      `v${height - 2 * ry}${corner(-rx, ry)}h${2 * rx - width}${corner(-rx, -ry)}`,
      `v${2 * ry - height}${corner(rx, -ry)}Z`,
    ].join('')
  },
}

const attributes = text =>
  Object.fromEntries([...text.matchAll(/([\w-]+)="([^"]*)"/g)].map(([, name, value]) => [name, value]))

for (const name of process.argv.slice(2)) {
  const {body} = icons[aliases[name]?.parent ?? name] ?? {}
  if (!body) {
    console.error(`There is no icon "${name}".`)
    process.exitCode = 1
    continue
  }
  const shapes = [...body.matchAll(/<(path|line|polyline|polygon|circle|ellipse|rect)\b([^>]*)>/g)]
  const path = shapes.map(([, shape, text]) => toPath[shape](attributes(text))).join('')
  const title = name.replace(/(^|-)(\w)/g, (_, _dash, letter) => letter.toUpperCase())
  console.log(`export const ${title}Icon = sign('${path}')`)
}
