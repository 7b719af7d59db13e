/** Draws pictures as SVG. The name decides the subject, and is the seed for the details. */

import {iconsFor} from './icons'
import {wrap} from './pdf'
import {SeededRandom} from './random'

/**
 * A picture's source of random choices, seeded by its name. Painters take its members out by
 * destructuring, so these have to work without `this`.
 */
class Brush extends SeededRandom {
  /**
   * Calls `shape` with 0, 1, 2 and so on, and joins the markup without separators. Later shapes
   * cover earlier ones in SVG, so the index order is also the painting order. A count of 0 gives
   * an empty string.
   */
  many = (count: number, shape: (index: number) => string) =>
    Array.from({length: count}, (_, i) => shape(i)).join('')
}

/**
 * Escapes text for element content and double-quoted attributes: "A&B" becomes "A&#38;B". One pass
 * handles the four signs, so the & of its own output isn't escaped again. `write` applies it; the
 * other helpers insert their arguments as they are, so text from a name has to go through `write`.
 */
const safe = (text: string) => text.replace(/[<>&"]/g, sign => `&#${sign.charCodeAt(0)};`)
/**
 * `x` and `y` are the top left corner. `more` takes further attributes as raw markup.
 */
const rect = (x: number, y: number, width: number, height: number, fill: string, more = '') =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" fill="${fill}" ${more}/>`
/**
 * Unlike in `rect`, `x` and `y` are the centre here.
 */
const circle = (x: number, y: number, r: number, fill: string, more = '') =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}" ${more}/>`
const shape = (d: string, fill: string, more = '') => `<path d="${d}" fill="${fill}" ${more}/>`
/**
 * `y` is the baseline of the text, not its top. `x` is where the text starts, unless `more` sets
 * another text-anchor.
 */
const write = (text: string, x: number, y: number, size: number, fill: string, more = '') =>
  `<text x="${x}" y="${y}" font-size="${size}" fill="${fill}" font-family="Lora" ${more}>${safe(text)}</text>`
/** Places an icon with its centre at the given point. */
const place = (sign: string, x: number, y: number, size: number, color: string) =>
  `<g color="${color}" transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 24})">${sign.replace('stroke-width="2"', 'stroke-width="1.6"')}</g>`
/**
 * The gradient runs from top to bottom, because x2 is 0 and y2 is 1, and stretches over the shape
 * that uses it. Shapes refer to it as url(#id), so an id must be unique within a picture.
 */
const fade = (id: string, from: string, to: string) =>
  `<linearGradient id="${id}" x2="0" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`

/** Turns "Kaveri Institute of Technology" into "KIT". */
const initials = (name: string, most = 3) =>
  (name.match(/\b[A-Z\d]/g) ?? [...name.toUpperCase()]).slice(0, most).join('')

/**
 * Draws a tree that stands on the line y = `ground`. Its parts scale with the height: at 50, the
 * trunk is 25 high, and the main crown has its centre 36 above the ground and a radius of 15,
 * which hides the trunk's upper end.
 */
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

/**
 * Lays out a grid row by row: the remainder of i gives the column, the quotient the row. With x
 * 102, y 166, 4 columns and step 22, window 5 is in column 1 of row 1, at 124, 192. Rows are 4
 * further apart than columns, because windows are taller than wide.
 */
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

/**
 * Painters of the main building in a 480 by 320 scene. Their walls end at y = 260, just below the
 * lawn's upper edge at 258, so that the lawn covers the foot and no gap shows. A new building has
 * to keep to this line.
 */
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
      // The floors are at 218, 176 and 134, stacked without gaps from the base line at 260
      // upwards.
      const y = 218 - floor * 42
      // The left edge moves in by 34 per floor while the right edge stays at 384, so walls are
      // 288, 254 and 220 wide. This leaves a step on the left for the plants, and is why a higher
      // floor has one window less.
      const x = 96 + floor * 34
      return (
        rect(x, y, 384 - x, 42, wall) +
        rect(x - 6, y - 5, 396 - x, 6, dark) +
        brush.many(7 - floor, i => rect(x + 14 + i * 38, y + 10, 26, 22, '#bfe0f2', 'rx="2"')) +
        brush.many(4, i => circle(x + 4 + i * 9, y - 8, 6, i % 2 ? '#57a56a' : '#3f8f5b'))
      )
    }) + rect(226, 226, 34, 34, dark, 'rx="2"'),
]

/**
 * Paints from back to front: sky, sun, clouds, hill, building, lawn, path, trees. The random
 * choices come in a sequence, so adding or moving one can change the details of existing pictures
 * that are chosen after it.
 */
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
  // Chosen before the markup because two parts need the same value: the building and the path on
  // the lawn move sideways together.
  const shift = between(-30, 30)
  const isMirrored = chance() < 0.5
  // Mirroring maps x to 480 - x, and the translation by 480 brings the result back into view: a
  // wall that starts at 90 then ends at 390, and the middle stays at 240. The shift is added
  // afterwards, so it has the same direction either way. The lawn comes after the building to
  // cover its foot, and the trees keep to the sides, with trunks at about 10 to 90 and 400 to 471.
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

/** The landmarks of some cities. */
const LANDMARKS: [cities: RegExp, paint: (brush: Brush, wall: string, dark: string) => string][] = [
  [
    /Delhi|Lucknow|Nagpur/,
    (_, wall, dark) =>
      rect(172, 92, 136, 168, wall) +
      rect(160, 84, 160, 14, dark) +
      rect(176, 122, 128, 5, dark, 'opacity="0.5"') +
      shape('M208 260 V182 a32 36 0 0 1 64 0 V260 Z', '#f4efe4'),
  ],
  [
    /Hyderabad|Bhopal/,
    ({many}, wall, dark) =>
      rect(170, 150, 140, 110, wall) +
      many(2, side => {
        // The towers start at 152 and 300 and are 28 wide, so both overlap the body, which spans
        // 170 to 310, by 10. Domes and bands stick out by 5 on both sides.
        const x = 152 + side * 148
        return (
          rect(x, 84, 28, 176, wall) +
          shape(`M${x - 5} 84 a19 24 0 0 1 38 0 Z`, dark) +
          rect(x - 5, 130, 38, 6, dark)
        )
      }) +
      shape('M206 260 V196 q34 -44 68 0 V260 Z', dark),
  ],
  [
    /Mumbai|Kolkata/,
    ({many}, _, dark) =>
      rect(0, 226, 480, 94, '#8fc3dc') +
      rect(0, 208, 480, 9, dark) +
      many(2, side => {
        // The pylons stand at 140 and 340. Their cables reach up to 94 sideways (16 + 6 * 13), so
        // the inner ones end at 234 and 246 and don't cross those of the other pylon.
        const x = 140 + side * 200
        return (
          rect(x - 5, 78, 10, 160, dark) +
          many(7, i =>
            shape(
              `M${x} ${84 + i * 4} L${x - 16 - i * 13} 210 M${x} ${84 + i * 4} L${x + 16 + i * 13} 210`,
              'none',
              `stroke="${dark}" stroke-width="1.6"`,
            ),
          )
        )
      }),
  ],
  [
    /Jaipur|Indore|Bhubaneswar/,
    ({many}, wall, dark) =>
      many(4, floor => {
        // The widths are 260, 204, 148 and 92, centred on 240.
        const width = 260 - floor * 56
        const x = 240 - width / 2
        // Floors are 42 apart but 46 high, so each overlaps the one below by 4 and no sky shows
        // between them.
        const y = 214 - floor * 42
        // The numbers of arches and domes follow from the width: 10 arches and 6 domes on the
        // lowest floor, 3 and 2 on the top one. Painting goes upwards, so the next floor hides
        // most of the domes behind it and leaves those near the edges.
        return (
          rect(x, y, width, 46, wall) +
          many(Math.floor(width / 26), i =>
            shape(`M${x + 8 + i * 26} ${y + 40} v-18 a6 9 0 0 1 12 0 v18 Z`, dark, 'opacity="0.75"'),
          ) +
          many(Math.floor(width / 52) + 1, i => circle(x + 12 + i * 50, y - 2, 8, dark))
        )
      }),
  ],
  [
    /Chennai|Kochi|Visakhapatnam/,
    ({many}, wall, dark) =>
      rect(0, 222, 480, 98, '#7dbbd6') +
      shape('M0 262 Q160 226 300 268 T480 262 V320 H0 Z', '#f0dcae') +
      shape('M318 250 L328 104 H356 L366 250 Z', wall) +
      rect(322, 160, 40, 20, dark) +
      rect(320, 204, 45, 20, dark) +
      rect(324, 82, 36, 24, dark) +
      shape('M318 84 L342 62 L366 84 Z', wall) +
      many(2, i => {
        const x = 110 + i * 62
        // The second palm is 26 shorter. The trunk's upper end, at x + 16 and this height, is also
        // the point around which the leaves turn.
        const top = 130 + i * 26
        // A leaf is drawn to the right of the trunk's end and then rotated around it. The angles
        // -200, -145, -90, -35 and 20 make a fan: the middle leaf points straight up, the outer
        // two hang slightly.
        return (
          shape(
            `M${x} 270 Q${x + 4} ${top + 60} ${x + 16} ${top}`,
            'none',
            'stroke="#8a6546" stroke-width="8"',
          ) +
          many(
            5,
            leaf =>
              `<ellipse cx="${x + 46}" cy="${top}" rx="32" ry="8" fill="#3f8f5b" transform="rotate(${-200 + leaf * 55} ${x + 16} ${top})"/>`,
          )
        )
      }),
  ],
  [
    /Pune|Chandigarh|Coimbatore/,
    ({many}, wall, dark) =>
      shape('M0 240 L110 110 L200 210 L300 90 L480 250 V320 H0 Z', '#8fb59b') +
      shape('M0 262 L150 180 L290 250 L400 190 L480 240 V320 H0 Z', '#6fa27f') +
      many(6, i => rect(90 + i * 52, 214 - (i % 3) * 16, 36, 60 + (i % 3) * 16, i % 2 ? wall : dark)),
  ],
  [
    /Bengaluru|Ahmedabad/,
    brush =>
      brush.many(7, i => {
        // As 5 and 7 have no common factor, the remainders 0, 5, 3, 1, 6, 4, 2 don't repeat. The
        // heights are 70, 170, 130, 90, 190, 150 and 110: uneven, but the same in each picture.
        const height = 70 + ((i * 5) % 7) * 20
        // Towers end at 262. The rows of windows follow from the height, with 2 for 70 and 8 for
        // 190, and stay inside the tower. The fallback to '' is for the type checker, since i % 3
        // is a valid index.
        return (
          rect(50 + i * 56, 262 - height, 46, height, ['#5a5695', '#7fa9d0', '#8f8ad6'][i % 3] ?? '') +
          windows(brush, 57 + i * 56, 270 - height, 3, Math.floor(height / 20) - 1, 13, '#e3eefb')
        )
      }),
  ],
]

/**
 * Puts a landmark before a faint skyline. The skyline's blocks are 90 high and start at 182 to
 * 238, so they reach below 258, where the ground covers their uneven ends. The landmark comes
 * last, so that one by the sea can paint water over the ground.
 */
const city = (brush: Brush, landmark: (typeof LANDMARKS)[number][1]) => {
  const [high, low] = brush.one(['#8ec5f0', '#e6f4fd'], ['#f7c9a0', '#fff1df'], ['#b9b4ee', '#fde6dc'])
  const [wall, dark] = brush.one(['#e7c9a2', '#b0603f'], ['#e9b79a', '#8c3b34'], ['#f0dcc3', '#8a4f4f'])
  return (
    `<defs>${fade('sky', high, low)}</defs>${rect(0, 0, 480, 320, 'url(#sky)')}` +
    brush.many(12, i => rect(i * 42 - 8, 262 - brush.between(24, 80), 36, 90, '#5a5695', 'opacity="0.14"')) +
    rect(0, 258, 480, 62, '#a9cfae') +
    landmark(brush, wall, dark)
  )
}

/** Draws one or two icons. */
const emblem = ({one, many, between}: Brush, signs: string[]) => {
  const [ground, light, line] = one(
    ['#ece9fb', '#d9d4f5', '#5a5695'],
    ['#fdeadf', '#fbd3bf', '#c85f2e'],
    ['#e2f1f0', '#c3e2df', '#257268'],
    ['#e6eefb', '#c8daf6', '#2b5c9e'],
    ['#fdf3d7', '#f7e2a4', '#96700f'],
    ['#fbe9f1', '#f5cfe0', '#993b78'],
  )
  // The caller passes at least one icon; the second is optional and changes the layout below.
  const [main = '', other] = signs
  // A single icon is centred at 240. With two, the large disc moves to 195 and the small one
  // overlaps it at the lower right. Together they span 103 to 379, which is again about the
  // middle. The icons' squares of 112 and 62 fit into the discs, corners included.
  return (
    rect(0, 0, 480, 320, ground) +
    shape(
      `M0 ${between(190, 250)} Q140 ${between(150, 220)} 260 ${between(210, 270)} T480 ${between(170, 240)} V320 H0 Z`,
      light,
    ) +
    many(9, () => circle(between(10, 470), between(10, 310), between(3, 8), '#fff', 'opacity="0.8"')) +
    circle(other ? 195 : 240, 160, 92, '#fff') +
    place(main, other ? 195 : 240, 160, 112, line) +
    (other ? circle(325, 208, 54, line) + place(other, 325, 208, 62, '#fff') : '')
  )
}

/** Pictures for names that match no icon. */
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
  // Books
  ({many, one}: Brush) =>
    rect(0, 0, 480, 320, one('#fdf1e3', '#eef3fb', '#f3eefb')) +
    many(3, row =>
      many(11, i => {
        // Heights are 58, 65, 72 or 79. For book 2 in row 1, 19 % 4 is 3, so it is 79 high and
        // stands from 117 to 196, on its shelf. The tallest still fits below the shelf above,
        // which ends at 108 there.
        const height = 58 + ((i * 7 + row * 5) % 4) * 7
        const color = one('#5a5695', '#e7776a', '#f2b950', '#4fa69b', '#8fb5e0', '#2d2a4a')
        return rect(34 + i * 38, 100 + row * 96 - height, 28, height, color, 'rx="2"')
      }),
    ) +
    many(3, row => rect(20, 100 + row * 96, 440, 8, '#b98a63')),
]

/**
 * Picks the most specific subject that the name allows: a city's landmark, then up to two matching
 * icons, then a campus or one of the scenes at random. All of them have to fill 480 by 320, the
 * size that the `photo` entry declares.
 */
const photo = (brush: Brush) => {
  // The city may be anywhere in the name, in this exact case. If a name has two cities, the order
  // of `LANDMARKS` decides, not that of the name: "Jaipur to Delhi" gets Delhi's. The patterns
  // must not have the g flag, with which `test` would remember its position between calls.
  const landmark = LANDMARKS.find(([cities]) => cities.test(brush.name))
  if (landmark) return city(brush, landmark[1])
  const signs = iconsFor(brush.name, 2)
  return signs.length ? emblem(brush, signs) : brush.one(campus, ...SCENES)(brush)
}

/**
 * The name isn't drawn and serves as the seed only.
 */
const portrait = ({one, chance}: Brush) => {
  const skin = one('#8d5b3e', '#a56f4b', '#c08a63', '#d9a67e')
  const hair = one('#1d1712', '#2b211b', '#3a2a20')
  const shirt = one('#5a5695', '#e7776a', '#4fa69b', '#f2b950', '#3f6fa8', '#b35a86')
  // Needed twice below: long hair has a part behind the head, and its fringe has another shape.
  const isLong = chance() < 0.5
  // The order makes the layers: long hair lies behind shirt, neck and face, while the fringe comes
  // after the face to cover the forehead. Glasses, for about three in ten, go on top of the eyes.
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
  // A shield, a circle and a badge. The circle's arc ends 0.1 beside its start, because SVG leaves
  // out an arc whose two ends are the same point; Z closes the gap.
  const outline = one(
    'M100 12 L178 38 V104 Q176 160 100 190 Q24 160 22 104 V38 Z',
    'M100 10 a90 90 0 1 0 .1 0 Z',
    'M30 24 H170 V120 Q168 164 100 188 Q32 164 30 120 Z',
  )
  // At most three letters. A name without a capital or digit at the start of a word gives its
  // first characters instead: "kaveri" becomes "KAV".
  const letters = initials(name)
  // The outline is painted twice. Scaling by 0.9 and moving by 10 keeps the centre at 100, 100, so
  // the light line runs inside the edge at an even distance. Three letters get a smaller size than
  // two, to stay within the outline.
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
  // The part before the first space or hyphen, cut to eight characters: "NEET-UG 2026" gives
  // "NEET".
  const word = (name.split(/[\s-]/)[0] ?? '').slice(0, 8)
  // Keeps a first word that is an abbreviation already. Otherwise takes up to four initials:
  // "Common Law Admission Test" becomes "CLAT".
  const letters = /^[A-Z\d]+$/.test(word) ? word : initials(name, 4)
  // The font shrinks with the number of letters: three get the maximum of 64, four get 62.5 and
  // eight get 31.25.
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
  // The only pale ground needs dark text. The colour is compared as a string, so a change in the
  // list above has to be made here too.
  const ink = ground === '#f5e9d3' ? '#3a2a20' : '#fff'
  // The options are functions, so that only the chosen one runs and makes random choices. Each
  // keeps to y = 230 and below, clear of the title, whose fourth line is at 170.
  const art = one(
    () => many(6, i => circle(150, 400, 150 - i * 24, i % 2 ? ground : light, 'opacity="0.85"')),
    () =>
      many(9, i =>
        shape(
          `M${i * 40 - 40} 400 L${i * 40 + between(10, 50)} ${between(240, 320)} L${i * 40 + 90} 400 Z`,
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
  // The art has to follow the ground, which would hide it. The dark strip at the left comes after
  // both and shades them like a spine. Title lines beyond the fourth are dropped.
  return (
    rect(0, 0, 300, 400, ground) +
    art() +
    rect(0, 0, 12, 400, '#000', 'opacity="0.18"') +
    wrap(name, 15)
      .slice(0, 4)
      .map((line, i) => write(line, 30, 62 + i * 36, 29, ink, 'font-weight="bold"'))
      .join('') +
    rect(30, 26, 48, 5, warm)
  )
}

const icon = ({name, one}: Brush) => {
  const [ground, line] = one(
    ['#ece9fb', '#5a5695'],
    ['#fdeadf', '#c85f2e'],
    ['#e2f1f0', '#257268'],
    ['#e6eefb', '#2b5c9e'],
  )
  // Without a matching icon, the picture is just the coloured tile.
  const [sign = ''] = iconsFor(name)
  return rect(0, 0, 112, 112, ground, 'rx="34"') + place(sign, 56, 56, 60, line)
}

const banner = ({name, one, many, between}: Brush) => {
  const [from, to, light] = one(
    ['#6f69c9', '#454080', '#b9b6e9'],
    ['#ee8a6f', '#b8474f', '#ffd9c9'],
    ['#3d9c90', '#1f5f57', '#bfe8df'],
    ['#4f86c9', '#27508a', '#c5dcf6'],
  )
  // The text starts at the left and the ornaments keep to the right, from x = 300 on. Baselines at
  // 52, 86 and 120 are what fits into a height of 150, so further lines are dropped. Inside these
  // callbacks `place` is the index and hides the helper of that name.
  return (
    `<defs>${fade('ground', from, to)}</defs>` +
    rect(0, 0, 492, 150, 'url(#ground)') +
    many(3, place => circle(430, 130, 130 - place * 38, light, 'opacity="0.22"')) +
    many(5, () => circle(between(330, 480), between(10, 130), between(2, 5), light, 'opacity="0.8"')) +
    wrap(name, 25)
      .slice(0, 3)
      .map((line, place) => write(line, 28, 52 + place * 34, 27, '#fff', 'font-weight="bold"'))
      .join('')
  )
}

/** The kinds of pictures. */
export const DRAWINGS = {
  /** A campus, 3:2. */
  college: {width: 480, height: 320, paint: campus},
  /** A scene for news, articles, events and banners, 3:2. */
  photo: {width: 480, height: 320, paint: photo},
  /** A college's crest, square. */
  logo: {width: 200, height: 200, paint: crest},
  exam: {width: 200, height: 200, paint: examLogo},
  /** An icon on a light background, for a shortcut. */
  icon: {width: 112, height: 112, paint: icon},
  /** A banner with its text. */
  banner: {width: 492, height: 150, paint: banner},
  portrait: {width: 200, height: 200, paint: portrait},
  /** A book's cover with its title, 3:4. */
  book: {width: 300, height: 400, paint: cover},
}

/**
 * Follows the keys of `DRAWINGS`, so a new entry there is a valid kind at once.
 */
export type Picture = keyof typeof DRAWINGS

/**
 * Makes a new `Brush` for each picture, so that no random state carries over from one to the next
 * and the order of requests doesn't matter.
 */
export function draw(kind: Picture, name: string) {
  const {width, height, paint} = DRAWINGS[kind]
  // The viewBox has the size that the painter's coordinates assume. If the picture is shown in a
  // box of another shape, "slice" fills the box and crops what sticks out, evenly on both sides,
  // instead of leaving margins.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">${paint(new Brush(name))}</svg>`
}
