/**
 * Pictures, drawn from what they show: `picture('college', 'Kaveri Institute of Technology')` is the address of a
 * campus that looks the same every time. The kinds are the keys of `DRAWINGS`.
 *
 * Files that users send are kept by `keepUpload`, which answers their address.
 */
import {randomUUID} from 'node:crypto'
import path from 'node:path'
import {type ResvgRenderOptions, renderAsync} from '@resvg/resvg-js'
import type {FastifyInstance} from 'fastify'
import {Chance} from './chance'
import {open, Refusal} from './service'
import {kept} from './state'

type Picture = keyof typeof DRAWINGS

export const picture = (kind: Picture, name: string) => `/media/${kind}/${encodeURIComponent(name)}.png`

const uploads = kept<Record<string, {type: string; content: string}>>('uploads', {})
/** A browser must never run what somebody sent, so anything but these is a plain download. */
const SHOWN = /^(image\/(png|jpeg|gif|webp|heic)|video\/(mp4|quicktime)|application\/pdf)$/

export async function keepUpload(file: File) {
  const name = randomUUID()
  uploads[name] = {type: file.type, content: Buffer.from(await file.arrayBuffer()).toString('base64')}
  return `/media/uploads/${name}`
}

export function addMedia(app: FastifyInstance) {
  app.get<{Params: {name: string}}>('/media/uploads/:name', open, async ({params}, reply) => {
    const upload = uploads[params.name]
    if (!upload) throw new Refusal(404, 'No such file')
    const type = SHOWN.test(upload.type) ? upload.type : 'application/octet-stream'
    return reply.type(type).send(Buffer.from(upload.content, 'base64'))
  })
  // Pictures that the app knows by their own names.
  app.get<{Params: {name: string}}>('/media/idp_icon/Medical/:name', open, ({params}, reply) =>
    reply.redirect(picture('photo', params.name.replace(/\.png$/, ''))),
  )
  app.get<{Params: {kind: string; name: string}}>('/media/:kind/:name', open, async ({params}, reply) => {
    const {kind, name} = params
    if (!Object.hasOwn(DRAWINGS, kind)) throw new Refusal(404, 'No such picture')
    const picture = await renderAsync(draw(kind as Picture, name.replace(/\.png$/, '')), RENDERING)
    return reply.type('image/png').header('cache-control', 'max-age=3600').send(picture.asPng())
  })
}

/** Real services send photos. A drawing in their place would cost a phone more than those. */
const RENDERING: ResvgRenderOptions = {
  fitTo: {mode: 'zoom', value: 1.5},
  font: {
    loadSystemFonts: false,
    fontFiles: [path.join(__dirname, '../node_modules/@expo-google-fonts/lora/700Bold/Lora_700Bold.ttf')],
  },
}

class Brush extends Chance {
  many = (count: number, shape: (index: number) => string) =>
    Array.from({length: count}, (_, i) => shape(i)).join('')
}

const safe = (text: string) => text.replace(/[<>&"]/g, sign => `&#${sign.charCodeAt(0)};`)
const rect = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${more}/>`
const circle = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`
const shape = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`
const write = (text: string, x: number, y: number, size: number, fill: string, more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" font-family="Lora" ${more}>${safe(text)}</text>`
const fade = (id: string, from: string, to: string) =>
  `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`

/** "Kaveri Institute of Technology" becomes "KIT". */
const initials = (name: string, most = 3) =>
  (name.match(/\b[A-Z\d]/g) ?? [...name.toUpperCase()]).slice(0, most).join('')

function wrap(text: string, width: number, most: number) {
  const lines = ['']
  for (const word of text.split(' ')) {
    const line = lines.at(-1) ?? ''
    if (line && `${line} ${word}`.length > width) lines.push(word)
    else lines[lines.length - 1] = `${line} ${word}`.trim()
  }
  return lines.slice(0, most)
}

const tree = ({between, one}: Brush, x: number, ground: number) => {
  const height = between(34, 62)
  const green = one('#3f8f5b', '#57a56a', '#2f7a55', '#6fae5c')
  return (
    rect(x - 2, ground - height / 2, 4, height / 2, '#7a5a44') +
    circle(x, ground - height * 0.72, height * 0.3, green) +
    circle(x - height * 0.17, ground - height * 0.55, height * 0.22, green) +
    circle(x + height * 0.18, ground - height * 0.52, height * 0.2, green)
  )
}

const windows = (
  {many}: Brush,
  x: number,
  y: number,
  columns: number,
  rows: number,
  step: number,
  fill: string,
) =>
  many(columns * rows, i =>
    rect(
      x + (i % columns) * step,
      y + Math.floor(i / columns) * (step + 4),
      step * 0.55,
      step * 0.8,
      fill,
      'rx="1.5"',
    ),
  )

const BUILDINGS = [
  // A hall with columns and a gable
  (brush: Brush, wall: string, dark: string) =>
    rect(90, 150, 300, 110, wall) +
    windows(brush, 102, 166, 4, 2, 22, dark) +
    windows(brush, 302, 166, 4, 2, 22, dark) +
    rect(190, 146, 100, 114, '#fffaf0') +
    shape('M180 146 L240 106 L300 146 Z', dark) +
    brush.many(5, i => rect(197 + i * 20, 152, 8, 108, wall)) +
    rect(228, 212, 24, 48, dark, 'rx="12"'),
  // Domes and arches
  (brush: Brush, wall: string, dark: string) =>
    rect(100, 170, 280, 90, wall) +
    shape('M196 150 a44 44 0 0 1 88 0 Z', dark) +
    rect(238, 92, 4, 18, dark) +
    rect(188, 150, 104, 110, '#fff6e6') +
    [118, 342]
      .map(x => shape(`M${x - 16} 170 a18 20 0 0 1 36 0 Z`, dark) + rect(x, 140, 3, 12, dark))
      .join('') +
    brush.many(4, i => rect(112 + i * 19, 190, 11, 52, dark, 'rx="5.5" opacity="0.75"')) +
    brush.many(4, i => rect(302 + i * 19, 190, 11, 52, dark, 'rx="5.5" opacity="0.75"')) +
    rect(222, 196, 36, 64, dark, 'rx="18"'),
  // Glass and concrete
  (brush: Brush, wall: string, dark: string) =>
    rect(110, 120, 96, 140, wall) +
    windows(brush, 120, 130, 4, 5, 21, '#cfe8f5') +
    rect(206, 160, 180, 100, '#f6f4ff') +
    brush.many(8, i => rect(214 + i * 21, 168, 16, 56, '#a9d3ea', 'rx="1"')) +
    rect(200, 152, 196, 10, dark) +
    rect(270, 230, 44, 30, dark, 'rx="2"'),
  // A clock tower between low wings
  (brush: Brush, wall: string, dark: string) =>
    rect(84, 186, 312, 74, wall) +
    rect(78, 178, 324, 9, dark) +
    brush.many(5, i => rect(98 + i * 22, 200, 13, 60, dark, 'rx="6.5" opacity="0.6"')) +
    brush.many(5, i => rect(280 + i * 22, 200, 13, 60, dark, 'rx="6.5" opacity="0.6"')) +
    rect(212, 104, 56, 156, '#fff6e6') +
    shape('M204 106 L240 70 L276 106 Z', dark) +
    circle(240, 132, 15, dark) +
    circle(240, 132, 12, '#fff') +
    shape('M240 124 V132 H246', 'none', `stroke="${dark}" stroke-width="2.5"`) +
    rect(226, 210, 28, 50, dark, 'rx="14"'),
  // Terraces with plants
  (brush: Brush, wall: string, dark: string) =>
    brush.many(3, floor => {
      const y = 218 - floor * 42
      const x = 96 + floor * 34
      return (
        rect(x, y, 384 - x, 42, wall) +
        rect(x - 6, y - 5, 396 - x, 6, dark) +
        brush.many(7 - floor, i => rect(x + 14 + i * 38, y + 10, 26, 22, '#bfe0f2', 'rx="2"')) +
        brush.many(4, i => circle(x + 4 + i * 9, y - 8, 6, i % 2 ? '#57a56a' : '#3f8f5b'))
      )
    }) + rect(226, 226, 34, 34, dark, 'rx="2"'),
]

const campus = (brush: Brush) => {
  const {between, chance, one, many} = brush
  const [high, low] = one(
    ['#8ec5f0', '#e6f4fd'],
    ['#f7c9a0', '#fff1df'],
    ['#a8d8f0', '#f4fbff'],
    ['#b9b4ee', '#fde6dc'],
  )
  const [wall, dark] = one(
    ['#e7c9a2', '#b0603f'],
    ['#f0dcc3', '#8a4f4f'],
    ['#d9dcec', '#4d5a8f'],
    ['#e9b79a', '#8c3b34'],
    ['#f3e3bd', '#2f7a6b'],
    ['#d6806a', '#6f2f3f'],
  )
  const shift = between(-30, 30)
  const isMirrored = chance() < 0.5
  return `
    <defs>${fade('sky', high, low)}${fade('lawn', '#8cc474', '#5f9f58')}</defs>
    ${rect(0, 0, 480, 320, 'url(#sky)')}
    ${circle(between(50, 430), between(92, 120), 18, '#fff5cf', 'opacity="0.9"')}
    ${many(3, () => {
      const x = between(20, 440)
      const y = between(84, 130)
      return `<g fill="#fff" opacity="0.75">${circle(x, y, 12, '#fff')}${circle(x + 15, y - 4, 15, '#fff')}${circle(x + 32, y, 11, '#fff')}</g>`
    })}
    ${shape(`M0 240 Q120 ${between(170, 215)} 260 235 T480 ${between(195, 225)} V320 H0 Z`, '#a9cfae')}
    <g transform="translate(${shift + (isMirrored ? 480 : 0)}) scale(${isMirrored ? -1 : 1} 1)">${one(...(BUILDINGS as [(typeof BUILDINGS)[0]]))(brush, wall, dark)}</g>
    ${rect(0, 258, 480, 62, 'url(#lawn)')}
    ${shape(`M${228 + shift} 258 h24 l60 62 h-150 Z`, '#eadfc9')}
    ${many(3, i => tree(brush, between(10, 70) + i * 10, 272))}
    ${many(3, i => tree(brush, between(400, 455) + i * 8, 276))}`
}

const SCENES = [
  // A desk by the window
  ({one}: Brush) =>
    rect(0, 0, 480, 320, one('#ece9fb', '#e2f1f0', '#fbeede')) +
    rect(290, 36, 130, 130, '#bfe0f2', 'rx="6"') +
    rect(353, 36, 4, 130, '#fff') +
    rect(0, 236, 480, 84, '#c89b74') +
    rect(120, 130, 170, 106, '#3e3a5c', 'rx="8"') +
    rect(130, 140, 150, 86, '#8f8ad6') +
    rect(142, 154, 70, 8, '#fff', 'rx="4"') +
    rect(142, 170, 110, 6, '#d9d6f7', 'rx="3"') +
    rect(142, 184, 92, 6, '#d9d6f7', 'rx="3"') +
    rect(96, 236, 218, 9, '#2d2a4a', 'rx="4"') +
    ['#e7776a', '#f2b950', '#4fa69b']
      .map((color, i) => rect(346, 216 - i * 18, 96 - i * 8, 17, color, 'rx="2"'))
      .join(''),
  // Graduation
  ({many, between, one}: Brush) =>
    rect(0, 0, 480, 320, one('#5a5695', '#2f6f8f', '#8a4f6f')) +
    many(26, () =>
      circle(between(0, 480), between(0, 320), between(2, 5), one('#f2b950', '#fff', '#e7776a', '#9fd8cb')),
    ) +
    shape('M240 92 L400 152 L240 212 L80 152 Z', '#1f1c38') +
    shape('M160 186 V236 Q240 280 320 236 V186 L240 216 Z', '#332f57') +
    shape('M240 152 L372 172 V236', 'none', 'stroke="#f2b950" stroke-width="5"') +
    circle(372, 242, 9, '#f2b950'),
  // Off to other countries
  ({many, between, one}: Brush) =>
    `<defs>${fade('air', one('#79b8e8', '#8f9fe0'), '#fdeedd')}</defs>` +
    rect(0, 0, 480, 320, 'url(#air)') +
    circle(240, 420, 210, '#4fa69b') +
    shape('M110 270 Q190 220 240 262 T390 262 L400 320 H100 Z', '#7cc3a2') +
    many(
      4,
      () => `<g opacity="0.8">${circle(between(30, 440), between(40, 170), between(12, 22), '#fff')}</g>`,
    ) +
    shape(
      'M150 150 L340 96 q26 -4 18 12 L236 150 L210 204 l-18 4 l8 -46 l-36 8 l-12 18 l-12 2 l6 -28 Z',
      '#fff',
    ) +
    shape('M40 230 Q110 190 150 168', 'none', 'stroke="#fff" stroke-width="3" stroke-dasharray="8 8"'),
  // Books
  ({many, one}: Brush) =>
    rect(0, 0, 480, 320, one('#fdf1e3', '#eef3fb', '#f3eefb')) +
    many(3, row =>
      many(11, i => {
        const height = 58 + ((i * 7 + row * 5) % 4) * 7
        const color = one('#5a5695', '#e7776a', '#f2b950', '#4fa69b', '#8fb5e0', '#2d2a4a')
        return rect(34 + i * 38, 100 + row * 96 - height, 28, height, color, 'rx="2"')
      }),
    ) +
    many(3, row => rect(20, 100 + row * 96, 440, 8, '#b98a63')),
]

const portrait = ({one, chance}: Brush) => {
  const skin = one('#8d5b3e', '#a56f4b', '#c08a63', '#d9a67e')
  const hair = one('#1d1712', '#2b211b', '#3a2a20')
  const shirt = one('#5a5695', '#e7776a', '#4fa69b', '#f2b950', '#3f6fa8', '#b35a86')
  const isLong = chance() < 0.5
  return (
    rect(0, 0, 200, 200, one('#ece9fb', '#e2f1f0', '#fbeede', '#e6eefb')) +
    (isLong ? shape('M52 92 a48 52 0 0 1 96 0 V168 H52 Z', hair) : '') +
    shape('M28 200 Q32 150 76 146 H124 Q168 150 172 200 Z', shirt) +
    rect(84, 118, 32, 40, skin, 'rx="14"') +
    `<ellipse cx="100" cy="94" rx="35" ry="42" fill="${skin}"/>` +
    shape(
      isLong
        ? 'M62 92 Q66 44 104 48 Q142 50 138 92 Q126 66 98 68 Q74 70 62 92 Z'
        : 'M63 88 Q56 40 102 42 Q146 42 137 88 Q130 68 100 66 Q72 66 63 88 Z',
      hair,
    ) +
    circle(87, 96, 3.6, '#241a14') +
    circle(113, 96, 3.6, '#241a14') +
    shape('M88 114 Q100 124 112 114', 'none', 'stroke="#5b2f22" stroke-width="3" stroke-linecap="round"') +
    (chance() < 0.3
      ? '<g fill="none" stroke="#2d2a4a" stroke-width="2.5"><circle cx="86" cy="96" r="11"/><circle cx="114" cy="96" r="11"/><path d="M97 96h6"/></g>'
      : '')
  )
}

const crest = ({one, name}: Brush) => {
  const [dark, light] = one(
    ['#5a3d8a', '#f2b950'],
    ['#8c2f39', '#f6d9a8'],
    ['#1f4e79', '#9fd0ee'],
    ['#1e6b52', '#e8d48a'],
  )
  const outline = one(
    'M100 12 L178 38 V104 Q176 160 100 190 Q24 160 22 104 V38 Z',
    'M100 10 a90 90 0 1 0 .1 0 Z',
    'M30 24 H170 V120 Q168 164 100 188 Q32 164 30 120 Z',
  )
  const letters = initials(name)
  return (
    rect(0, 0, 200, 200, '#fff') +
    shape(outline, dark) +
    shape(outline, 'none', `stroke="${light}" stroke-width="5" transform="translate(10 10) scale(0.9)"`) +
    shape('M58 132 Q80 120 100 134 Q120 120 142 132 V152 Q120 140 100 154 Q80 140 58 152 Z', light) +
    write(letters, 100, 108, letters.length > 2 ? 46 : 58, '#fff', 'text-anchor="middle" font-weight="bold"')
  )
}

const examLogo = ({one, name}: Brush) => {
  const [from, to] = one(
    ['#6f69c9', '#454080'],
    ['#ee8a6f', '#c44f4f'],
    ['#4fb0a5', '#257268'],
    ['#5b9be0', '#2b5c9e'],
  )
  const word = (name.split(/[\s-]/)[0] ?? '').slice(0, 8)
  const letters = /^[A-Z\d]+$/.test(word) ? word : initials(name, 4)
  return (
    `<defs>${fade('ground', from, to)}</defs>` +
    rect(0, 0, 200, 200, 'url(#ground)') +
    shape('M52 40 H120 L148 68 V164 H52 Z', '#fff', 'opacity="0.16"') +
    write(
      letters,
      100,
      116,
      Math.min(64, 250 / letters.length),
      '#fff',
      'text-anchor="middle" font-weight="bold"',
    ) +
    rect(70, 134, 60, 6, '#fff', 'rx="3" opacity="0.8"')
  )
}

const cover = ({one, many, between, name}: Brush) => {
  const [ground, light, warm] = one(
    ['#3b3768', '#b9b6e9', '#f2b950'],
    ['#14505c', '#9fd8cb', '#f7c59f'],
    ['#7a2e3f', '#f3b8a5', '#f6e2b3'],
    ['#f5e9d3', '#c98a4b', '#7a4b2a'],
    ['#1f3f6b', '#8fb5e0', '#f4d06f'],
  )
  const ink = ground === '#f5e9d3' ? '#3a2a20' : '#fff'
  const art = one(
    () => many(6, i => circle(150, 300, 150 - i * 24, i % 2 ? ground : light, 'opacity="0.85"')),
    () =>
      many(9, i =>
        shape(
          `M${i * 40 - 40} 400 L${i * 40 + between(10, 50)} ${between(210, 300)} L${i * 40 + 90} 400 Z`,
          i % 2 ? light : warm,
          'opacity="0.7"',
        ),
      ),
    () =>
      many(18, i =>
        rect(
          30 + (i % 6) * 42,
          230 + Math.floor(i / 6) * 46,
          30,
          34,
          one(light, warm, ground),
          'rx="15" opacity="0.85"',
        ),
      ),
  )
  return (
    rect(0, 0, 300, 400, ground) +
    art() +
    rect(0, 0, 12, 400, '#000', 'opacity="0.18"') +
    wrap(name, 15, 4)
      .map((line, i) => write(line, 30, 62 + i * 36, 29, ink, 'font-weight="bold"'))
      .join('') +
    rect(30, 26, 48, 5, warm)
  )
}

/** Outlines on a field of 24 by 24, by what they stand for. */
const SIGNS: [about: RegExp, outline: string][] = [
  [
    /fame/i,
    'M12 3l2.700 5.600 6.100.800-4.5 4.200 1.100 6.100L12 16.700l-5.400 3 1.100-6.100-4.5-4.200 6.100-.800Z',
  ],
  [/college/i, 'M3 9.5 12 4.5l9 5M5 10v8M9.5 10v8M14.5 10v8M19 10v8M3 20h18'],
  [/exam/i, 'M6 3h9l4 4v14H6ZM9.5 11h6M9.5 14.5h6M9.5 18h3'],
  [/abroad/i, 'M12 3a9 9 0 1 0 0 18 9 9 0 0 0 0-18ZM3 12h18M12 3c5 5 5 13 0 18M12 3c-5 5-5 13 0 18'],
  [/olympiad/i, 'M12 9a6 6 0 1 0 0 12 6 6 0 0 0 0-12ZM9 9.700 6 3h4l2 4 2-4h4l-3 6.700'],
  [/scholarship/i, 'M2 9l10-5 10 5-10 5ZM6 11.5V17c3.5 3 8.5 3 12 0v-5.5M22 9v6'],
  [/book/i, 'M12 6c-2.5-2-6-2-9-1.5V18c3-.5 6.5-.5 9 1.5 2.5-2 6-2 9-1.5V4.5C18 4 14.5 4 12 6ZM12 6v13.5'],
  [/news/i, 'M4 5h13v14H5.5A1.5 1.5 0 0 1 4 17.5ZM17 9h3v8.5a1.5 1.5 0 0 1-3 0M7 9h7M7 12.5h7M7 16h4'],
  [/question/i, 'M4 4h16v12H10l-5 4v-4H4ZM10 8.5c.5-2 4-2 4 0 0 1.5-2 1.5-2 3M12 13.5v.100'],
  [/review/i, 'M4 20l1-4.5L16 4.5l3.5 3.5L8.5 19ZM14 6.5l3.5 3.5'],
  [/./, 'M4 8l8-4.5L20 8v8.5L12 21l-8-4.5ZM4 8l8 4.5L20 8M12 12.5V21'],
]

const icon = ({name, one}: Brush) => {
  const [ground, line] = one(
    ['#ece9fb', '#5a5695'],
    ['#fdeadf', '#c85f2e'],
    ['#e2f1f0', '#257268'],
    ['#e6eefb', '#2b5c9e'],
  )
  const [, outline = ''] = SIGNS.find(([about]) => about.test(name)) ?? []
  return (
    rect(0, 0, 112, 112, ground, 'rx="34"') +
    shape(
      outline,
      'none',
      `stroke="${line}" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round" transform="translate(26 26) scale(2.5)"`,
    )
  )
}

const banner = ({name, one, many, between}: Brush) => {
  const [from, to, light] = one(
    ['#6f69c9', '#454080', '#b9b6e9'],
    ['#ee8a6f', '#b8474f', '#ffd9c9'],
    ['#3d9c90', '#1f5f57', '#bfe8df'],
    ['#4f86c9', '#27508a', '#c5dcf6'],
  )
  return (
    `<defs>${fade('ground', from, to)}</defs>` +
    rect(0, 0, 492, 150, 'url(#ground)') +
    many(3, place => circle(430, 130, 130 - place * 38, light, 'opacity="0.22"')) +
    many(5, () => circle(between(330, 480), between(10, 130), between(2, 5), light, 'opacity="0.8"')) +
    wrap(name, 25, 3)
      .map((line, place) => write(line, 28, 52 + place * 34, 27, '#fff', 'font-weight="bold"'))
      .join('')
  )
}

const DRAWINGS = {
  /** A campus, 3:2. */
  college: {width: 480, height: 320, paint: campus},
  /** A scene for news, articles, events and banners, 3:2. */
  photo: {width: 480, height: 320, paint: (brush: Brush) => brush.one(campus, ...SCENES)(brush)},
  /** A college's crest, square. */
  logo: {width: 200, height: 200, paint: crest},
  exam: {width: 200, height: 200, paint: examLogo},
  /** A sign on a soft ground, for a shortcut. */
  icon: {width: 112, height: 112, paint: icon},
  /** A strip that says where it leads. */
  banner: {width: 492, height: 150, paint: banner},
  portrait: {width: 200, height: 200, paint: portrait},
  /** A book's cover with its title, 3:4. */
  book: {width: 300, height: 400, paint: cover},
}

function draw(kind: Picture, name: string) {
  const {width, height, paint} = DRAWINGS[kind]
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">${paint(new Brush(name))}</svg>`
}
