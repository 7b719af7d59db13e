import {type CustomBlockRenderer, type TNode, useContentWidth} from '@native-html/render'
import {ScrollView, View} from 'react-native'
import {spanOf} from './adaptElement'

/** In narrower columns, words would break. */
const MIN_COLUMN_WIDTH = 96

const rowsOf = (node: TNode): TNode[] =>
  node.tagName === 'tr' ? [node] : node.children.flatMap(child => rowsOf(child))

/** A table as wide as the text. With many columns, it scrolls sideways. */
export const StoryTable: CustomBlockRenderer = ({TDefaultRenderer, ...table}) => {
  const width = useContentWidth()
  const columns = Math.max(1, ...rowsOf(table.tnode).map(({children}) => children.length))
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      <View style={{width: Math.max(width, columns * MIN_COLUMN_WIDTH)}}>
        <TDefaultRenderer {...table} />
      </View>
    </ScrollView>
  )
}

export const StoryCell: CustomBlockRenderer = ({TDefaultRenderer, style, ...cell}) => {
  const span = spanOf(cell.tnode.attributes.colspan)
  // With a basis of 0, the padding would shift the columns of rows with fewer cells.
  const width = {flexGrow: span, flexShrink: 1, flexBasis: span * MIN_COLUMN_WIDTH}
  return <TDefaultRenderer {...cell} style={{...style, ...width}} />
}
