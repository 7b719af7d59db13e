import {type ReactNode, type RefObject, useEffect, useState} from 'react'
import {type DimensionValue, Modal, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import {TabIcon} from '#/navigation/TabIcon'
import {onBack} from '#/platform/back'
import {useWindowTurn} from '#/platform/windowTurn'
import {AskQuestionSVG} from '#/ui/AskQuestionSVG'
import {HDotIndicator} from '#/ui/HDotIndicator'
import {CommonArrowSVG, EditIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

interface Place {
  top: DimensionValue
  right: DimensionValue
}

/** In points from the top and the right edge. */
interface Corner {
  top: number
  right: number
}

const ARROWS = {
  /** Up to something at its right. */
  A: {width: 89, height: 123, d: 'M4 119C6 70 30 32 82 14M68 8l15 6-9 14'},
  /** Down to the tabs. */
  B: {width: 27, height: 148, d: 'M22 4C2 46 2 96 16 142M5 132l11 11 7-14'},
  C: {width: 108, height: 164, d: 'M5 5C70 22 100 84 100 156M90 146l10 12 7-14'},
}

interface Step {
  text: string
  /** What it is about, lifted out of the dark. */
  icon?: ReactNode
  /** The highlight, the arrow, and how far down the texts begin. */
  at?: Place
  isFlat?: true
  arrow?: Place & {kind: keyof typeof ARROWS; turned?: true}
  textTop: DimensionValue
  buttonTop: DimensionValue
}

const Label = ({text}: {text: string}) => (
  <CustomText
    fontSize={10}
    lineHeight={14}
    fontFamily={FONTS.POPPINS_SEMI_BOLD}
    color={COLORS.COLOR_LIGHT_GREY_19}
  >
    {text}
  </CustomText>
)
const tab = (label: string, text: string, at: Place, arrow: Step['arrow']): Step => ({
  text,
  icon: (
    <>
      <TabIcon label={label} focused={false} />
      <Label text={label} />
    </>
  ),
  at,
  arrow,
  textTop: '55%',
  buttonTop: '66%',
})
/** Below something that was measured. */
const measured = (icon: ReactNode, text: string, {top, right}: Corner, isFlat?: true): Step => ({
  text,
  icon,
  isFlat,
  at: {top, right},
  arrow: {kind: 'A', top: top + 34, right: right + 70},
  textTop: top + 170,
  buttonTop: top + 230,
})

const stepsAt = ([edit, ask]: readonly [Corner, Corner]): Step[] => [
  {
    text: "Welcome to your personalized dashboard! Let's get started.",
    textTop: '45%',
    buttonTop: '52%',
  },
  measured(
    <EditIcon size={20} color={THEME_COLORS.PURPLE_MAIN} />,
    'to add more details to your profile',
    edit,
  ),
  measured(
    <View style={styles.ask}>
      <AskQuestionSVG />
      <CustomText fontSize={10}>Ask</CustomText>
    </View>,
    'to post a doubt or question',
    ask,
    true,
  ),
  tab(
    'eLibrary',
    'to read free books and PDFs aligned with your interests',
    {top: '91%', right: '60%'},
    {kind: 'B', top: '72%', right: '64%'},
  ),
  tab(
    'Products',
    'to access Quillora products tailored for you',
    {top: '91.5%', right: '40%'},
    {kind: 'B', top: '72%', right: '50%'},
  ),
  tab(
    'Calendar',
    'to add your exam schedule to the calendar and get alerts regularly',
    {top: '91.5%', right: '20%'},
    {kind: 'B', top: '72%', right: '40%', turned: true},
  ),
  tab(
    'Profile',
    'to view your profile, shortlisted items, your QnA and much more',
    {top: '91%', right: '3%'},
    {kind: 'C', top: '71%', right: '18%'},
  ),
]

interface DiscoverOnboardScreenProps {
  /** What the second and the third step point at. */
  editRef: RefObject<View | null>
  askRef: RefObject<View | null>
  onEnd: () => void
}

/** Shows a new student around: one thing after the other, out of the dark. */
export function DiscoverOnboardScreen({editRef, askRef, onEnd}: DiscoverOnboardScreenProps) {
  const [corners, setCorners] = useState<readonly [Corner, Corner]>()
  const [index, setIndex] = useState(0)
  const isMyTurn = useWindowTurn(!!corners)

  useEffect(() => {
    let isHere = true
    Promise.all([cornerOf(editRef), cornerOf(askRef, FLAT)]).then(found => {
      if (isHere) setCorners(found)
    })
    return () => {
      isHere = false
    }
  }, [editRef, askRef])

  // Only its own buttons lead through the tour.
  useEffect(() => (isMyTurn ? onBack(() => true) : undefined), [isMyTurn])

  const steps = corners ? stepsAt(corners) : []
  const step = steps[index]
  if (!isMyTurn || !step) return null
  const isLast = index === steps.length - 1
  const {text, icon, at, isFlat, arrow, textTop, buttonTop} = step

  return (
    <Modal transparent visible animationType="fade" statusBarTranslucent navigationBarTranslucent>
      <View style={styles.veil}>
        <View style={styles.head}>
          <HDotIndicator
            count={steps.length}
            index={index}
            activeDotColor={COLORS.WHITE_COLOR}
            inactiveDotColor={COLORS.COLOR_GREY_18}
            style={styles.dots}
          />
          {!isLast && <Pill text="Skip" onPress={onEnd} style={styles.skip} />}
        </View>
        {at && <View style={[styles.highlight, isFlat && styles.flat, at]}>{icon}</View>}
        {arrow && (
          <View style={[styles.placed, {top: arrow.top, right: arrow.right}, arrow.turned && styles.turned]}>
            <CommonArrowSVG {...ARROWS[arrow.kind]} viewBox={viewBoxOf(ARROWS[arrow.kind])} />
          </View>
        )}
        <CustomText style={[styles.text, {top: textTop}, !at && styles.strong]}>
          {at && <CustomText style={[styles.white, styles.strong]}>{'Click here '}</CustomText>}
          {text}
        </CustomText>
        <Pill
          text="Okay, got it"
          onPress={() => (isLast ? onEnd() : setIndex(index + 1))}
          style={[styles.next, {top: buttonTop}]}
        />
      </View>
    </Modal>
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

const viewBoxOf = ({width, height}: {width: number; height: number}) => `0 0 ${width} ${height}`

const HIGHLIGHT = 70
/** The one around a button is flatter. */
const FLAT = 50
const EDGE = 3

/** Where the highlight stands: with the control in its middle, and all of it on the screen. */
const cornerOf = (ref: RefObject<View | null>, highlight = HIGHLIGHT) =>
  new Promise<Corner>(resolve => {
    if (!ref.current) return resolve({top: EDGE, right: EDGE})
    ref.current.measure((_x, _y, width, height, pageX, pageY) =>
      resolve({
        top: Math.max(EDGE, pageY + (height - highlight) / 2),
        right: Math.max(EDGE, SCREEN.WIDTH - pageX - (width + HIGHLIGHT) / 2),
      }),
    )
  })

const styles = StyleSheet.create({
  veil: {flex: 1, backgroundColor: THEME_COLORS.WALKTHROUGH_BACKGROUND_COLOR},
  head: {position: 'absolute', top: 80, start: 0, end: 0, flexDirection: 'row', justifyContent: 'center'},
  dots: {position: 'absolute', top: 7, start: 20, backgroundColor: COLORS.TRANSPARENT},
  skip: {width: 59, height: 20, borderRadius: 12},
  highlight: {
    position: 'absolute',
    width: HIGHLIGHT,
    height: HIGHLIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 2,
    borderRadius: HIGHLIGHT / 2,
    backgroundColor: COLORS.WHITE_COLOR,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.35)',
  },
  flat: {height: FLAT, borderRadius: 16},
  ask: {flexDirection: 'row', alignItems: 'center', gap: 2},
  placed: {position: 'absolute'},
  turned: {transform: [{rotate: '-20deg'}]},
  text: {
    position: 'absolute',
    alignSelf: 'center',
    width: '65%',
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
    color: COLORS.WHITE_COLOR,
  },
  strong: {fontFamily: FONTS.POPPINS_SEMI_BOLD, fontSize: 16},
  white: {color: COLORS.WHITE_COLOR},
  pill: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: COLORS.COLOR_LIGHT_GREY_2,
    backgroundColor: THEME_COLORS.DARK_MAIN,
  },
  next: {position: 'absolute', alignSelf: 'center', width: 112, height: 32, marginTop: 16, borderRadius: 8},
})
