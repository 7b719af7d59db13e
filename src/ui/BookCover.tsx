/*
 * Shows a book's picture in a box of 110 by 154 unless told otherwise. The drawn placeholder gets
 * the same size, so it fills the same box.
 */
import {StyleSheet} from 'react-native'
import {BookPlaceHolderSVG} from './BookPlaceHolderSVG'
import {Picture} from './Picture'

interface BookCoverProps {
  uri?: string
  width?: number
  height?: number
}

/** A book's whole cover, whatever its aspect ratio. */
export const BookCover = ({uri, width = 110, height = 154}: BookCoverProps) => (
  <Picture
    uri={uri}
    isWhole
    style={[styles.cover, {width, height}]}
    fallback={<BookPlaceHolderSVG width={width} height={height} />}
  />
)

const styles = StyleSheet.create({cover: {borderRadius: 4}})
