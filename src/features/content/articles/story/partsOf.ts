import {Element, isDomElement, isDomText, type NodeWithChildren} from '@native-html/render'

type Node = NodeWithChildren['children'][number]

/** The number of nodes from which a part is full: more than a screenful, and little enough to render between two taps. */
const FULL = 300

const BLOCK = /^(p|h\d|[uod]l|table|div|section|article|blockquote|figure|iframe|hr|pre)$/
const DIVISION = /^(body|div|section|article)$/
const isBlock = (node: Node) => isDomElement(node) && BLOCK.test(node.name)
const isInline = (node: Node) => (isDomText(node) ? !!node.data.trim() : isDomElement(node) && !isBlock(node))

/** Returns the blocks of a story. Divisions have no look of their own, but they separate lines of text. */
const blocksOf = ({children}: NodeWithChildren): Node[] =>
  children.flatMap(child =>
    isDomElement(child) &&
    DIVISION.test(child.name) &&
    (children.length === 1 || !child.children.some(isInline))
      ? blocksOf(child)
      : [child],
  )

const sizeOf = (node: Node): number =>
  isDomElement(node) ? node.children.reduce((size, child) => size + sizeOf(child), 1) : 1

/** Cuts a story into documents that can be rendered one after the other. Lines of text stay whole. */
export function partsOf(story: NodeWithChildren) {
  const parts: Node[][] = []
  let size = FULL
  for (const block of blocksOf(story)) {
    if (size >= FULL && (isBlock(block) || !parts.length)) {
      parts.push([])
      size = 0
    }
    parts.at(-1)?.push(block)
    size += sizeOf(block)
  }
  return parts.map(nodes => new Element('html', {}, nodes))
}
