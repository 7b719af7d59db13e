import {StyleSheet, View} from 'react-native'
import {YesOrNo} from '#/ui/form/YesOrNo'
import {Heading3} from '#/ui/Text'
import {FONTS} from '#/ui/theme'
import {UploadFiles} from '../media/UploadFiles'
import type {useReviewMedia} from '../media/useReviewMedia'

interface InputSectionProps {
  anonymous: boolean
  setAnonymous: (anonymous: boolean) => void
  media: ReturnType<typeof useReviewMedia>
}

export const InputSection = ({anonymous, setAnonymous, media}: InputSectionProps) => (
  <View style={styles.block}>
    <View>
      <Heading3 text="Post review anonymously" textStyle={styles.title} />
      <YesOrNo value={anonymous} onChange={setAnonymous} />
    </View>
    <Heading3 text="Would you like add an image" textStyle={styles.title} />
    <UploadFiles media={media} />
  </View>
)

const styles = StyleSheet.create({
  block: {gap: 12},
  title: {fontFamily: FONTS.POPPINS_MEDIUM},
})
