import {
  defaultHTMLElementModels,
  Element,
  isDomElement,
  isDomText,
  type NodeWithChildren,
  type Text,
} from '@native-html/render'

type Nodes = NodeWithChildren['children']

/** Changes what the package or a phone would render otherwise than a browser. Needs an element with all its children. */
export function adaptElement(element: Element) {
  const {name, children} = element
  // The package would leave out elements that it doesn't know, such as <font>, with all their text.
  if (!(name in defaultHTMLElementModels) && !HIDDEN.test(name))
    element.name = name === 'center' ? 'div' : 'span'
  if (/^(table|thead|tbody|tfoot)$/.test(name)) fillRows(children)
  if (name === 'ul' || name === 'ol') element.children = itemsOf(children)
  if (name === 'li') alignFirstLine(children)
  if (name === 'sup' || name === 'sub') shift(element, SHIFTED[name])
}
const HIDDEN = /^(html|noscript|template)$/

export const spanOf = (attribute?: string) => Math.max(1, Number.parseInt(attribute ?? '', 10) || 1)

/** Each row has a layout of its own, so a cell that reaches down into other rows leaves an empty one in each of them. */
function fillRows(rows: Nodes) {
  /** The cells that reach into the next row, by column. */
  let reaching = new Map<number, Element>()
  for (const row of rows) {
    if (!isDomElement(row) || row.name !== 'tr') continue
    const above = reaching
    const own = row.children.filter(isDomElement)
    reaching = new Map()
    row.children = []
    for (let column = 0; own.length || above.has(column); ) {
      const cell = goOn(above.get(column)) ?? own.shift()
      if (!cell) break
      row.children.push(cell)
      if (spanOf(cell.attribs.rowspan) > 1) reaching.set(column, cell)
      column += spanOf(cell.attribs.colspan)
    }
  }
  // None reaches beyond the last row.
  for (const cell of reaching.values()) cell.attribs.rowspan = '1'
}

const goOn = (cell?: Element) =>
  cell && new Element(cell.name, {...cell.attribs, rowspan: `${spanOf(cell.attribs.rowspan) - 1}`}, [])

/** Some editors write a list between the items of another one. It belongs to the item before it, and isn't counted. */
function itemsOf(children: Nodes) {
  const items: Nodes = []
  let last: Element | undefined
  for (const node of children) {
    if (isDomElement(node) && node.name === 'li') last = node
    if (last && last !== node && isDomElement(node)) last.children.push(node)
    else items.push(node)
  }
  return items
}

/** An item's marker is beside its first line, so a paragraph there can't begin with a margin. */
function alignFirstLine(children: Nodes) {
  const first = children.find(node => isDomElement(node) || (isDomText(node) && node.data.trim()))
  if (isDomElement(first) && first.name === 'p') first.attribs.class = 'flush'
}

const PLAIN = '0123456789+-−–()'
const SHIFTED = {sup: '⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁻⁻⁻⁽⁾', sub: '₀₁₂₃₄₅₆₇₈₉₊₋₋₋₍₎'}

/** Phones can't raise or lower a part of a line: 10⁵ would read 105. */
function shift(element: Element, shifted: string) {
  const texts = textsIn(element.children)
  if (!texts.every(({data}) => [...data.trim()].every(char => PLAIN.includes(char)))) return
  for (const text of texts) text.data = text.data.replace(/\S/g, char => shifted[PLAIN.indexOf(char)] ?? char)
  // Without the smaller font of the others.
  element.name = 'span'
}

const textsIn = (nodes: Nodes): Text[] =>
  nodes.flatMap(node => (isDomText(node) ? [node] : isDomElement(node) ? textsIn(node.children) : []))
