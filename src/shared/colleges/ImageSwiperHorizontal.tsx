import {useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {textOf} from '#/core/records'
import {Picture} from '#/ui/Picture'
import {SCREEN} from '#/ui/scaling'
import {TapArea} from '#/ui/TapArea'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {CollegeDefaultSVG} from './drawings'

interface ImageSwiperHorizontalProps {
  listOfImages?: string[] | string
  onClickImage?: () => void
}

/** A college's pictures, of which one shows at a time. */
export function ImageSwiperHorizontal({listOfImages = [], onClickImage}: ImageSwiperHorizontalProps) {
  const images = [...new Set([listOfImages].flat().flatMap(uri => textOf(uri) || []))]
  // Starts with the width in a listing, so that its cards don't render again after their layout.
  const [width, setWidth] = useState(SCREEN.WIDTH - 2 * CARD_INSET)
  const [page, setPage] = useState(0)
  // The other pictures load with the first swipe, since most cards are only scrolled past.
  const [isSwiped, setSwiped] = useState(false)

  if (images.length < 2) return <Picture uri={images[0]} style={styles.single} fallback={<NoImage />} />

  return (
    <View style={styles.strip} onLayout={({nativeEvent}) => setWidth(nativeEvent.layout.width)}>
      <ScrollView
        horizontal
        pagingEnabled
        // Keeps the focus of a browser's Tab key off the scroller, which has nothing to operate.
        tabIndex={-1}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={32}
        contentContainerStyle={{width: width * images.length}}
        onScroll={({nativeEvent}) => {
          setSwiped(true)
          setPage(Math.abs(Math.round(nativeEvent.contentOffset.x / width)))
        }}
      >
        {images.slice(0, isSwiped ? images.length : 1).map(uri => (
          <TapArea key={uri} onPress={onClickImage}>
            <Picture uri={uri} style={{width, height: HEIGHT}} fallback={<NoImage width={width} />} />
          </TapArea>
        ))}
      </ScrollView>
      <View style={styles.dots} pointerEvents="none">
        {images.map((uri, index) => (
          <View key={uri} style={[styles.dot, index === page && styles.current]} />
        ))}
      </View>
    </View>
  )
}

const NoImage = ({width}: {width?: number}) => (
  <View style={[styles.missing, {width}]}>
    <CollegeDefaultSVG height={96} opacity={0.5} />
    <CustomText color={THEME_COLORS.DARK_4}>Image not available</CustomText>
  </View>
)

/** The margin of a listing and the border of a card, on each side. */
const CARD_INSET = 17
const HEIGHT = 150

const styles = StyleSheet.create({
  strip: {height: HEIGHT, backgroundColor: THEME_COLORS.PURPLE_10},
  single: {width: '100%', height: HEIGHT, backgroundColor: THEME_COLORS.PURPLE_10},
  missing: {
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    backgroundColor: THEME_COLORS.PURPLE_4,
  },
  dots: {
    position: 'absolute',
    bottom: 0,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 4,
    paddingHorizontal: 10,
    paddingTop: 5,
    paddingBottom: 3,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
  dot: {width: 6, height: 6, borderRadius: 3, backgroundColor: THEME_COLORS.DARK_2},
  current: {backgroundColor: THEME_COLORS.DARK_5},
})
