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
  if (/^(table|thead|tbody|tfoot)$/.test(name)) fillRows(children)
  if (name === 'ul' || name === 'ol') element.children = itemsOf(children)
  if (name === 'li') alignFirstLine(children)
  if (name === 'sup' || name === 'sub') shift(element, SHIFTED[name])

  // The package leaves out these and all that it doesn't know, such as <font>, with all their text.
  if (/^(center|details|fieldset|form|legend|summary)$/.test(name)) element.name = 'div'
  else if (/^(button|label)$/.test(name) || !isKnown(name)) element.name = 'span'
}
const isKnown = (name: string) =>
  Object.hasOwn(defaultHTMLElementModels, name) || /^(html|noembed|noframes|noscript|template)$/.test(name)

const isContent = (node: Nodes[number]) => isDomElement(node) || (isDomText(node) && !!node.data.trim())

/** Returns the value of "colspan" or "rowspan", with the limit that browsers have. */
export const spanOf = (attribute?: string) =>
  Math.min(1000, Math.max(1, Number.parseInt(attribute ?? '', 10) || 1))

/** Each row has a layout of its own, so a cell that reaches down into other rows leaves an empty one in each of them. */
function fillRows(rows: Nodes) {
  /** The cells that reach into the next row, by column. */
  let reaching: Element[] = []
  for (const row of rows) {
    if (!isDomElement(row) || row.name !== 'tr') continue
    const above = reaching
    const own = row.children.filter(isContent)
    const cells: Nodes = []
    reaching = []
    for (let column = 0; own.length || column < above.length; ) {
      const cell = continued(above[column]) ?? own.shift() ?? new Element('td', {})
      const {colspan, rowspan} = isDomElement(cell) ? cell.attribs : {}
      if (isDomElement(cell) && spanOf(rowspan) > 1) reaching[column] = cell
      cells.push(cell)
      column += spanOf(colspan)
    }
    // A row without cells of its own has no height.
    if (row.children.some(isContent)) row.children = cells
  }
  // None reaches beyond the last row.
  for (const cell of reaching) if (cell) cell.attribs.rowspan = '1'
}

const continued = (cell?: Element) =>
  cell && new Element(cell.name, {...cell.attribs, rowspan: `${spanOf(cell.attribs.rowspan) - 1}`})

/** Some editors write a list between the items of another one. It belongs to the item before it, and isn't counted. */
function itemsOf(children: Nodes) {
  const items: Nodes = []
  let last: Element | undefined
  for (const node of children) {
    if (last && isDomElement(node) && /^[uo]l$/.test(node.name)) last.children.push(node)
    else items.push(node)
    if (isDomElement(node) && node.name === 'li') last = node
  }
  return items
}

/** An item's marker is beside its first line, so a paragraph or a heading there can't begin with a margin. */
function alignFirstLine(children: Nodes) {
  const first = children.find(isContent)
  if (!isDomElement(first)) return
  first.attribs.class = 'flush'
  alignFirstLine(first.children)
}

const PLAIN = '0123456789+()-−–‐‑'
const SHIFTED = {sup: '⁰¹²³⁴⁵⁶⁷⁸⁹⁺⁽⁾⁻⁻⁻⁻⁻', sub: '₀₁₂₃₄₅₆₇₈₉₊₍₎₋₋₋₋₋'}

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
