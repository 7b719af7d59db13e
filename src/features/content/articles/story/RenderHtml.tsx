import {
  type CustomTagRendererRecord,
  Element,
  HTMLContentModel,
  HTMLElementModel,
  isDomElement,
  type MixedStyleDeclaration,
  RenderHTMLConfigProvider,
  RenderHTMLSource,
  TRenderEngineProvider,
  useAmbientTRenderEngine,
} from '@native-html/render'
import {type ReactNode, startTransition, useEffect, useState} from 'react'
import {type StyleProp, View, type ViewStyle} from 'react-native'
import {BREVANT_BASE_URL} from '#/core/serviceUrls'
import {FONTS} from '#/ui/theme'
import {adaptElement} from './adaptElement'
import {articleClassesStyles, baseStyle} from './articleTagsStyles'
import {partsOf} from './partsOf'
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
  style?: StyleProp<ViewStyle>
  /** What follows the text. It waits until the text is complete. */
  children?: ReactNode
}

/**
 * Renders HTML from a server as native texts and pictures. In a browser, too, none of it becomes part of the app's own
 * page, where its scripts could read the login.
 */
export function RenderHtml({data, tagStyle, ...story}: RenderHtmlProps) {
  const openLink = useStoryLink()
  return (
    <TRenderEngineProvider
      baseStyle={baseStyle}
      tagsStyles={tagStyle}
      classesStyles={articleClassesStyles}
      systemFonts={FACES}
      ignoreDomNode={isEmptyImage}
      domVisitors={VISITORS}
      // Ignores inline styles, since pasted text has the fonts and widths of other programs.
      enableCSSInlineProcessing={false}
      customHTMLElementModels={MODELS}
    >
      <RenderHTMLConfigProvider
        renderers={RENDERERS}
        renderersProps={{
          a: {onPress: (_, address, {href}) => openLink(address, href)},
          // Wide enough for the text that replaces a picture.
          img: {initialDimensions: {width: story.width, height: 50}},
        }}
        defaultTextProps={TEXT}
      >
        <Story key={data} html={data} {...story} />
      </RenderHTMLConfigProvider>
    </TRenderEngineProvider>
  )
}

/** A long story would freeze a slow phone for seconds, so it renders part by part, each as a transition. */
function Story({html, width, style, children}: Omit<RenderHtmlProps, 'data' | 'tagStyle'> & {html: string}) {
  const engine = useAmbientTRenderEngine()
  const [parts] = useState(() => partsOf(new Element('html', {}, engine.parseDocument(html).children)))
  const [shown, setShown] = useState(1)
  const isWhole = shown >= parts.length
  useEffect(() => {
    if (!isWhole) startTransition(() => setShown(shown + 1))
  }, [isWhole, shown])

  return (
    <>
      <View style={style}>
        {parts.slice(0, shown).map((dom, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts never change their order
          <RenderHTMLSource key={index} source={{dom, baseUrl: BREVANT_BASE_URL}} contentWidth={width} />
        ))}
      </View>
      {isWhole && children}
    </>
  )
}

/** Without an address, the package would request the site's home page as a picture. */
const isEmptyImage = (node: object) => isDomElement(node) && node.name === 'img' && !node.attribs.src
const FACES = Object.values(FONTS)
const TEXT = {allowFontScaling: false}
const VISITORS = {onElement: adaptElement}
const MODELS = {
  caption: HTMLElementModel.fromCustomModel({tagName: 'caption', contentModel: HTMLContentModel.block}),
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
