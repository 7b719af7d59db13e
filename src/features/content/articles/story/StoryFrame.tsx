import {type CustomBlockRenderer, useContentWidth} from '@native-html/render'
import {StyleSheet, View} from 'react-native'
import {hostOf} from '#/core/ownSites'
import {EmbeddedPage} from '#/platform/EmbeddedPage'
import {decide, detailRules} from '../../web/linkRules'
import {useStoryLink} from './useStoryLink'

const isAllowed = (address: string) =>
  !!hostOf(address) && decide(detailRules, address, '', {isFrame: true}) === 'load'

/** An iframe, such as a video or a map. It keeps the width that it was made for, and is scaled down to fit. */
export const StoryFrame: CustomBlockRenderer = ({tnode}) => {
  const available = useContentWidth()
  const openLink = useStoryLink()
  const {src = '', title, ...size} = tnode.attributes
  const address = withScheme(src)
  if (!isAllowed(address)) return null

  const width = Number(size.width) || available
  const height = Number(size.height) || (width * 9) / 16
  const scale = Math.min(1, available / width)
  return (
    <View style={[styles.frame, {width: width * scale, height: height * scale}]}>
      <EmbeddedPage
        address={address}
        title={title}
        onLeave={openLink}
        style={{width, height, transform: [{scale}], transformOrigin: 'top left'}}
      />
    </View>
  )
}

/** Adds the scheme to addresses like "//www.youtube.com/embed/…". */
const withScheme = (address: string) => (address.startsWith('//') ? `https:${address}` : address)

const styles = StyleSheet.create({frame: {marginVertical: 10, overflow: 'hidden', borderRadius: 8}})
