import RenderHTML, {
  type CustomTagRendererRecord,
  HTMLContentModel,
  HTMLElementModel,
  isDomElement,
  type MixedStyleDeclaration,
} from '@native-html/render'
import {BREVANT_BASE_URL} from '#/core/serviceUrls'
import {FONTS} from '#/ui/theme'
import {articleClassesStyles, baseStyle} from './articleTagsStyles'
import {StoryFrame} from './StoryFrame'
import {StoryImage} from './StoryImage'
import {StoryCell, StoryTable} from './StoryTable'
import {useStoryLink} from './useStoryLink'

export interface RenderHtmlProps {
  /** An HTML document. */
  data: string
  tagStyle: Record<string, MixedStyleDeclaration>
  /** The maximum width of pictures. */
  width: number
}

/**
 * Renders HTML from a server as native texts and pictures. In a browser, too, none of it becomes part of the app's own
 * page, where its scripts could read the login.
 */
export function RenderHtml({data, tagStyle, width}: RenderHtmlProps) {
  const openLink = useStoryLink()
  return (
    <RenderHTML
      source={{html: data, baseUrl: BREVANT_BASE_URL}}
      contentWidth={width}
      baseStyle={baseStyle}
      tagsStyles={tagStyle}
      classesStyles={articleClassesStyles}
      systemFonts={FACES}
      ignoreDomNode={isEmptyImage}
      // Ignores inline styles, since pasted text has the fonts and widths of other programs.
      enableCSSInlineProcessing={false}
      customHTMLElementModels={MODELS}
      renderers={RENDERERS}
      renderersProps={{
        a: {onPress: (_, address, {href}) => openLink(address, href)},
        // Wide enough for the text that replaces a picture.
        img: {initialDimensions: {width, height: 50}},
      }}
      defaultTextProps={TEXT}
    />
  )
}

/** Without an address, the package would request the site's home page as a picture. */
const isEmptyImage = (node: object) => isDomElement(node) && node.name === 'img' && !node.attribs.src
const FACES = Object.values(FONTS)
const TEXT = {allowFontScaling: false}
const MODELS = {
  iframe: HTMLElementModel.fromCustomModel({
    tagName: 'iframe',
    contentModel: HTMLContentModel.block,
    isOpaque: true,
  }),
}
const RENDERERS: CustomTagRendererRecord = {
  iframe: StoryFrame,
  img: StoryImage,
  table: StoryTable,
  th: StoryCell,
  td: StoryCell,
}
