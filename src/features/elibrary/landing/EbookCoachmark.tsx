import {useIsFocused} from '@react-navigation/native'
import {type RefObject, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {keyValueStore} from '#/platform/keyValueStore'
import {quietly} from '#/platform/quietly'
import type {Book} from '#/services/ELibraryService'
import {BookButton} from '#/shared/books/BookButton'
import {BookCover} from '#/ui/BookCover'
import {type Frame, frameOf} from '#/ui/frameOf'
import {useAndroidBar} from '#/ui/insets'
import {SCREEN} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {Tour, type TourStep} from '#/ui/Tour'
import {FONTS, THEME_COLORS} from '#/ui/theme'

const SEEN = 'isElibraryCoachMarkShown'

/** The elements that the tour points at. */
export interface Landmarks {
  download: RefObject<View | null>
  cover: RefObject<View | null>
  viewAll: RefObject<View | null>
  myReads: RefObject<View | null>
}

interface EbookCoachmarkProps {
  landmarks: Landmarks
  /** The first book, to which the cover and the button belong. The tour waits for it. */
  book?: Book
}

/** The tour of the e-library. It shows once, and restarts at the next visit if the student leaves in the middle. */
export function EbookCoachmark({landmarks, book}: EbookCoachmarkProps) {
  const isFocused = useIsFocused()
  const [isDue, setDue] = useState(false)

  useEffect(() => {
    keyValueStore.getItem(SEEN).then(
      seen => setDue(!seen),
      () => {},
    )
  }, [])
  /** Closes the tour even if the storage fails. */
  const end = () => {
    setDue(false)
    void quietly(() => keyValueStore.setItem(SEEN, 'true'))
  }

  return isDue && isFocused && book ? <Steps landmarks={landmarks} book={book} onEnd={end} /> : null
}

function Steps({landmarks, book, onEnd}: Required<EbookCoachmarkProps> & {onEnd: () => void}) {
  const [steps, setSteps] = useState<TourStep[]>([])
  const bar = useAndroidBar()

  useEffect(() => {
    let isHere = true
    const {download, cover, viewAll, myReads} = landmarks
    Promise.all([download, cover, viewAll, myReads].map(frameOf)).then(frames => {
      if (isHere && frames.every(frame => frame)) setSteps(stepsAt(frames as Frame[], book, bar))
    })
    return () => {
      isHere = false
    }
  }, [landmarks, book, bar])

  return <Tour steps={steps} onEnd={onEnd} ground={GROUND} isSingle />
}

const GROUND = `${THEME_COLORS.DARK_MAIN}EB`

/** The space between the highlighted element, the arrow and the text. */
const GAP = 8
const TEXT_HEIGHT = 72
const BUTTON_HEIGHT = 32
const ARROW_LENGTH = {down: 148, up: 123}

/** Places the text above an element. */
const above = ({x, y, width}: Frame) => {
  const top = y - GAP - ARROW_LENGTH.down
  const buttonTop = top - GAP - BUTTON_HEIGHT
  return {
    arrow: {kind: 'B', top, left: x + width / 2 - 13} as const,
    buttonTop,
    textTop: buttonTop - GAP - TEXT_HEIGHT,
  }
}

/** Places the text below an element. The arrow is shorter on a low screen, so that the button still fits on it. */
const below = ({x, y, width, height}: Frame, bar: number) => {
  const top = y + height + GAP
  const room = SCREEN.HEIGHT - bar - top - TEXT_HEIGHT - BUTTON_HEIGHT - 5 * GAP
  const length = Math.max(40, Math.min(ARROW_LENGTH.up, room))
  const middle = x + width / 2
  const side =
    middle > SCREEN.WIDTH / 2
      ? {right: SCREEN.WIDTH - middle - GAP}
      : {left: middle - GAP, style: {transform: [{scaleX: -1}]}}
  const textTop = top + length + GAP
  return {
    arrow: {kind: 'A', top, height: length, ...side} as const,
    textTop,
    buttonTop: textTop + TEXT_HEIGHT + GAP,
  }
}

function stepsAt(frames: Frame[], book: Book, bar: number): TourStep[] {
  const [download, cover, viewAll, myReads] = frames as [Frame, Frame, Frame, Frame]
  return [
    {
      text: "Tap to *download* the book & add it to *‘My Reads'*",
      highlight: (
        <View style={[styles.copy, placeOf(download)]}>
          <BookButton label="Download" title={book.title} onPress={() => {}} />
        </View>
      ),
      ...above(download),
    },
    {
      text: 'Tap on the *cover* to know more about the book',
      highlight: (
        <View style={[styles.copy, placeOf(cover)]}>
          <BookCover uri={book.image_url} width={cover.width} height={cover.height} />
        </View>
      ),
      ...below(cover, bar),
    },
    {
      text: 'Tap on *View all* to find more important books under the category',
      highlight: <Tile text="View all" color={THEME_COLORS.PURPLE_MAIN} frame={viewAll} />,
      ...below(viewAll, bar),
    },
    {
      text: "Tap on *'My Reads’* to view and read all your downloaded books",
      highlight: <Tile text="My Reads" color={THEME_COLORS.DARK_4} frame={myReads} />,
      ...below(myReads, bar),
      button: 'Start Reading!',
    },
  ]
}

const Tile = ({text, color, frame}: {text: string; color: string; frame: Frame}) => (
  <View style={[styles.copy, styles.tile, placeOf(frame, TILE_MARGIN)]}>
    <CustomText numberOfLines={1} fontFamily={FONTS.POPPINS_MEDIUM} color={color}>
      {text}
    </CustomText>
  </View>
)

const TILE_MARGIN = 6
const placeOf = ({x, y, width, height}: Frame, margin = 0) => ({
  top: y - margin,
  left: x - margin,
  width: width + 2 * margin,
  height: height + 2 * margin,
})

const styles = StyleSheet.create({
  copy: {
    position: 'absolute',
    borderRadius: 8,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.35)',
  },
  tile: {alignItems: 'center', justifyContent: 'center'},
})
