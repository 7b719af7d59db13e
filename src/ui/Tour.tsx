import {type ReactNode, useContext, useState} from 'react'
import {type DimensionValue, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {useIgnoredSecondTap} from '#/platform/doubleTap'
import {useModalQueue} from '#/platform/modalQueue'
import {FullScreenModal, PageInFront} from './FullScreenModal'
import {HDotIndicator} from './HDotIndicator'
import {CommonArrowSVG} from './icons'
import {PressableFade} from './PressableFade'
import {CustomText} from './Text'
import {COLORS, FONTS, THEME_COLORS} from './theme'

export interface Place {
  top: DimensionValue
  left?: DimensionValue
  right?: DimensionValue
}

const ARROWS = {
  /** Points up, to something at the right. */
  A: {width: 89, height: 123, d: 'M4 119C6 70 30 32 82 14M68 8l15 6-9 14'},
  /** Points down. */
  B: {width: 27, height: 148, d: 'M22 4C2 46 2 96 16 142M5 132l11 11 7-14'},
  C: {width: 108, height: 164, d: 'M5 5C70 22 100 84 100 156M90 146l10 12 7-14'},
}

export interface TourStep {
  /** Words between stars are bold: "Tap on *View all*". */
  text: string
  /** A copy of the explained element, which shows above the dark backdrop. */
  highlight?: ReactNode
  arrow?: Place & {kind: keyof typeof ARROWS; style?: ViewStyle; height?: number}
  textTop: DimensionValue
  buttonTop: DimensionValue
  /** The label of the button that leads to the next step. */
  button?: string
}

interface TourProps {
  /** Empty until the page is ready for the tour. */
  steps: TourStep[]
  onEnd: () => void
  /** The backdrop. */
  ground?: string
  /** Highlights only the current step's dot, not the previous ones. */
  isSingle?: boolean
}

/** A guided tour of a page, step by step over a dark backdrop. Only its own buttons are active. */
export function Tour({
  steps,
  onEnd,
  ground = THEME_COLORS.WALKTHROUGH_BACKGROUND_COLOR,
  isSingle,
}: TourProps) {
  const [index, setIndex] = useState(0)
  useIgnoredSecondTap(index)
  const isMyTurn = useModalQueue(useContext(PageInFront) && steps.length > 0, 'animated')

  const step = steps[index]
  if (!isMyTurn || !step) return null
  const isLast = index === steps.length - 1
  const {text, highlight, arrow, textTop, buttonTop, button = 'Okay, got it'} = step

  return (
    <FullScreenModal animationType="fade" accessibilityLabel="Tour">
      <View style={[styles.veil, {backgroundColor: ground}]}>
        <View style={styles.head}>
          <HDotIndicator
            count={steps.length}
            index={index}
            isSingle={isSingle}
            activeDotColor={COLORS.WHITE_COLOR}
            inactiveDotColor={COLORS.COLOR_GREY_18}
            style={styles.dots}
          />
          {!isLast && <Pill text="Skip" onPress={onEnd} style={styles.skip} />}
        </View>
        {highlight}
        {arrow && <Arrow {...arrow} />}
        <CustomText role="status" numberOfLines={3} style={[styles.words, styles.text, {top: textTop}]}>
          {text.split('*').map((words, place) =>
            place % 2 ? (
              <CustomText key={words} style={[styles.words, styles.strong]}>
                {words}
              </CustomText>
            ) : (
              words
            ),
          )}
        </CustomText>
        <Pill
          text={button}
          onPress={() => (isLast ? onEnd() : setIndex(index + 1))}
          style={[styles.next, {top: buttonTop}]}
        />
      </View>
    </FullScreenModal>
  )
}

function Arrow({kind, style, height = ARROWS[kind].height, ...place}: NonNullable<TourStep['arrow']>) {
  const {width, height: whole, d} = ARROWS[kind]
  return (
    <View style={[styles.placed, place, style]}>
      <CommonArrowSVG
        width={(width * height) / whole}
        height={height}
        viewBox={`0 0 ${width} ${whole}`}
        d={d}
      />
    </View>
  )
}

interface PillProps {
  text: string
  onPress: () => void
  style: StyleProp<ViewStyle>
}
const Pill = ({text, onPress, style}: PillProps) => (
  <PressableFade onPress={onPress} hitSlop={12} style={[styles.pill, style]}>
    <CustomText fontFamily={FONTS.POPPINS_MEDIUM} color={COLORS.WHITE_COLOR}>
      {text}
    </CustomText>
  </PressableFade>
)

const styles = StyleSheet.create({
  veil: {flex: 1},
  head: {position: 'absolute', top: 80, start: 0, end: 0, flexDirection: 'row', justifyContent: 'center'},
  dots: {position: 'absolute', top: 7, start: 20, backgroundColor: COLORS.TRANSPARENT},
  skip: {width: 59, height: 20, borderRadius: 12},
  placed: {position: 'absolute'},
  text: {position: 'absolute', alignSelf: 'center', width: '65%', minWidth: 240, textAlign: 'center'},
  words: {fontSize: 16, lineHeight: 24, color: COLORS.WHITE_COLOR},
  strong: {fontFamily: FONTS.POPPINS_SEMI_BOLD},
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLORS.COLOR_LIGHT_GREY_2,
    backgroundColor: THEME_COLORS.DARK_MAIN,
  },
  next: {position: 'absolute', alignSelf: 'center', width: 112, height: 32, borderRadius: 8},
})
