import {type CustomBlockRenderer, useContentWidth} from '@native-html/render'
import {StyleSheet, View} from 'react-native'
import {EmbeddedPage} from '#/platform/EmbeddedPage'
import {decide, detailRules} from '../../web/linkRules'
import {useStoryLink} from './useStoryLink'

const isAllowed = (address: string) =>
  /^https?:/i.test(address) && decide(detailRules, address, '', true) === 'load'

/** A video, a map or the like. Its page is as wide as it was made, and scaled to the room that there is. */
export const StoryFrame: CustomBlockRenderer = ({tnode}) => {
  const room = useContentWidth()
  const openLink = useStoryLink()
  const {src = '', title, ...size} = tnode.attributes
  const address = absolute(src)
  if (!isAllowed(address)) return null

  const width = Number(size.width) || room
  const height = Number(size.height) || (width * 9) / 16
  const scale = Math.min(1, room / width)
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

/** Some addresses leave the scheme to the page: "//www.youtube.com/embed/…". */
const absolute = (address: string) => (address.startsWith('//') ? `https:${address}` : address)

const styles = StyleSheet.create({frame: {marginVertical: 10, overflow: 'hidden', borderRadius: 8}})
