import {Image, StyleSheet, View} from 'react-native'
import {DeleteSVGIcon, DocumentIcon} from '#/ui/icons'
import {Picture} from '#/ui/Picture'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText, Heading4} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'
import type {NewPhoto, useReviewMedia} from './useReviewMedia'

function nameIn(address: string) {
  const name = address.split('/').pop() ?? ''
  try {
    return decodeURIComponent(name)
  } catch {
    return name
  }
}

/** Lets the student pick photos, and lists them with the state of their uploads. */
export function UploadFiles({media}: {media: ReturnType<typeof useReviewMedia>}) {
  const {images, photos, pick, retry, removePhoto, removeImage} = media
  const count = images.length + photos.length
  return (
    <View style={styles.block}>
      <PressableFade onPress={pick} accessibilityLabel="Click to upload your files here" style={styles.box}>
        <DocumentIcon size={32} color={THEME_COLORS.PURPLE_MAIN} />
        <CustomText style={styles.invitation}>Click to upload your files here</CustomText>
        {/* On a short screen, the list of files is below the fold. */}
        {count > 0 && (
          <CustomText role="status" style={styles.count}>
            {`${count} ${count === 1 ? 'file' : 'files'} added below`}
          </CustomText>
        )}
        <CustomText style={styles.rule}>Files supported: JPEG, PNG, PDF, DOC</CustomText>
        <CustomText style={styles.rule}>Total max size: 50MB</CustomText>
      </PressableFade>
      {count > 0 && <Heading4 text="Uploaded files" textStyle={styles.heading} />}
      {images.map(image => (
        <View key={`image ${image.id}`} style={styles.row}>
          <Picture uri={image.media_url} style={styles.picture} fallback={<View style={styles.picture} />} />
          <View style={styles.texts}>
            <Name text={nameIn(image.media_url)} />
            <CustomText>File Uploaded</CustomText>
          </View>
          <Bin name={nameIn(image.media_url)} onPress={() => removeImage(image)} />
        </View>
      ))}
      {photos.map(photo => (
        <View key={photo.file.name} style={styles.row}>
          <Image source={{uri: photo.file.uri}} style={styles.picture} />
          <View style={styles.texts}>
            <Name text={photo.file.name} />
            <Progress photo={photo} onRetry={() => retry(photo.file)} />
          </View>
          <Bin name={photo.file.name} onPress={() => removePhoto(photo)} />
        </View>
      ))}
    </View>
  )
}

const Name = ({text}: {text: string}) => (
  <CustomText numberOfLines={1} ellipsizeMode="middle" style={styles.name}>
    {text}
  </CustomText>
)

interface ProgressProps {
  photo: NewPhoto
  onRetry: () => void
}

function Progress({photo: {file, key, isLost}, onRetry}: ProgressProps) {
  const size = file.size ? `${file.size / 1_000_000} MB` : 'File Uploaded'
  if (key) return <CustomText>{size}</CustomText>
  if (!isLost) return <CustomText>Uploading…</CustomText>
  return (
    <View style={styles.lost}>
      <CustomText role="alert" style={styles.problem}>
        Upload failed
      </CustomText>
      <PressableFade onPress={onRetry} accessibilityLabel={`Try again: ${file.name}`} hitSlop={12}>
        <CustomText style={styles.retry}>Try again</CustomText>
      </PressableFade>
    </View>
  )
}

const Bin = ({name, onPress}: {name: string; onPress: () => void}) => (
  <PressableFade onPress={onPress} accessibilityLabel={`Remove ${name}`} hitSlop={12}>
    <DeleteSVGIcon />
  </PressableFade>
)

const styles = StyleSheet.create({
  block: {gap: 12},
  box: {
    alignItems: 'center',
    gap: 4,
    paddingVertical: 20,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: 8,
    borderColor: THEME_COLORS.PURPLE_MAIN,
    backgroundColor: THEME_COLORS.PURPLE_4,
  },
  invitation: {
    marginTop: 4,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.DARK_MAIN,
  },
  count: {fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.PURPLE_MAIN},
  rule: {fontSize: 11, lineHeight: 16},
  heading: {fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
  row: {flexDirection: 'row', alignItems: 'center', gap: 12},
  picture: {width: 44, height: 44, borderRadius: 6, backgroundColor: THEME_COLORS.PURPLE_1},
  texts: {flex: 1},
  name: {fontSize: 14, lineHeight: 20, color: THEME_COLORS.DARK_MAIN},
  lost: {flexDirection: 'row', gap: 12},
  problem: {color: COLORS.COLOR_RED_13},
  retry: {fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.BLUE_2},
})
