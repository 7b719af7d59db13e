import {Element, isDomElement, type NodeWithChildren} from '@native-html/render'

type Node = NodeWithChildren['children'][number]

/** The number of nodes from which a part is full: more than a screenful, and little enough to render between two taps. */
const FULL = 300

const DIVISION = /^(body|div|section|article|main)$/
const BLOCK = /^(p|h\d|[uod]l|table|blockquote|figure|iframe|hr|pre)$/

const sizeOf = (node: Node): number =>
  isDomElement(node) ? node.children.reduce((size, child) => size + sizeOf(child), 1) : 1

/**
 * Cuts a story into parts that can be rendered one after the other. Each is a copy of the element with some of its
 * children. The cuts are before blocks, since lines of text have to stay whole.
 */
export function partsOf({name, attribs, children}: Element): Element[] {
  const parts: Node[][] = [[]]
  let size = 0
  for (const child of children) {
    const isDivision = isDomElement(child) && DIVISION.test(child.name)
    const isBlock = isDivision || (isDomElement(child) && BLOCK.test(child.name))
    for (const node of isDivision ? partsOf(child) : [child]) {
      if (isBlock && size >= FULL) {
        parts.push([])
        size = 0
      }
      parts.at(-1)?.push(node)
      size += sizeOf(node)
    }
  }
  return parts.map(nodes => new Element(name, attribs, nodes))
}
