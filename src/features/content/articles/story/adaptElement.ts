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
  const {name, children, attribs} = element
  // A width, not a number of columns. As a number, it would squeeze the cells beside it.
  if (attribs.colspan?.endsWith('%')) attribs.colspan = ''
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
function fillRows(nodes: Nodes) {
  const rows = nodes.filter(isDomElement).filter(({name}) => name === 'tr')
  /** The cells that reach into the next row, by column, and the index of the first row below them. */
  let reaching: {cell: Element; end: number}[] = []
  for (const [index, row] of rows.entries()) {
    const own = row.children.filter(isContent)
    // It has no height.
    if (!own.length) continue
    const above = reaching
    reaching = []
    row.children = []
    for (let column = 0; own.length || column < above.length; ) {
      const from = above[column]
      const cell =
        (from ? new Element(from.cell.name, from.cell.attribs) : own.shift()) ?? new Element('td', {})
      row.children.push(cell)
      if (!isDomElement(cell)) continue
      const end = from?.end ?? index + spanOf(cell.attribs.rowspan)
      const isOpen = rows.slice(index + 1, end).some(hasCells)
      if (isOpen) reaching[column] = {cell, end}
      cell.attribs = {...cell.attribs, class: isOpen ? 'open' : ''}
      column += spanOf(cell.attribs.colspan)
    }
  }
}
const hasCells = ({children}: Element) => children.some(isContent)

/** Some editors write lists or line breaks between the items. They belong to the item before them, and aren't counted. */
function itemsOf(children: Nodes) {
  const items: Nodes = []
  let last: Element | undefined
  for (const node of children) {
    if (last && isDomElement(node) && !isItem(node)) last.children.push(node)
    else items.push(node)
    if (isItem(node)) last = node
  }
  return items
}
/** Whether it is an item, or one that is wrapped in another element. */
const isItem = (node: Nodes[number]): node is Element =>
  isDomElement(node) && (node.name === 'li' || (!/^[uo]l$/.test(node.name) && node.children.some(isItem)))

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
