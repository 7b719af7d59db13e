import {type ReactNode, type RefObject, useEffect, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {TabIcon} from '#/navigation/TabIcon'
import {AskQuestionSVG} from '#/ui/AskQuestionSVG'
import {frameOf} from '#/ui/frameOf'
import {EditIcon} from '#/ui/icons'
import {useAndroidBar} from '#/ui/insets'
import {SCREEN} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {type Place, Tour, type TourStep} from '#/ui/Tour'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

/** The distances from the edges of the screen. */
interface Corner {
  top: number
  right: number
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
const tab = (
  label: string,
  text: string,
  top: number,
  right: Place['right'],
  arrow: NonNullable<TourStep['arrow']>,
): TourStep => ({
  text: `*Click here* ${text}`,
  highlight: (
    <View style={[styles.highlight, {top, right}]}>
      <TabIcon label={label} focused={false} />
      <Label text={label} />
    </View>
  ),
  arrow: {height: arrowAbove(top), ...arrow},
  textTop: '55%',
  buttonTop: '68%',
})
/** Returns a step about a measured control. Its arrow is shortened if it would overlap "Skip". */
const measured = (icon: ReactNode, text: string, {top, right}: Corner, isFlat?: true): TourStep => {
  const arrow = {kind: 'A', top: top + 34, right: right + 70} as const
  const room = SCREEN.WIDTH / 2 - SKIP.halfWidth - arrow.right
  const height = arrow.top < SKIP.bottom ? Math.min(LENGTH, (room * LENGTH) / WIDTH) : LENGTH
  const textTop = arrow.top + height + 13
  return {
    text: `*Click here* ${text}`,
    highlight: <View style={[styles.highlight, isFlat && styles.flat, {top, right}]}>{icon}</View>,
    arrow: {...arrow, height},
    textTop,
    buttonTop: textTop + 76,
  }
}
/** The arrow's full size. */
const LENGTH = 123
const WIDTH = 89
const SKIP = {halfWidth: 36, bottom: 100}

/** `top` is the position of a tab's highlight. */
const stepsAt = ([edit, ask]: readonly [Corner, Corner], top: number): TourStep[] => [
  {
    text: "*Welcome to your personalized dashboard! Let's get started.*",
    // Keeps the three lines above the button, also on a short screen.
    textTop: Math.min(SCREEN.HEIGHT * 0.45, SCREEN.HEIGHT * 0.54 - 73),
    buttonTop: '54%',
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
  tab('eLibrary', 'to read free books and PDFs aligned with your interests', top, '60%', {
    kind: 'B',
    top: '72%',
    right: '64%',
  }),
  tab('Products', 'to access Quillora products tailored for you', top, '40%', {
    kind: 'B',
    top: '72%',
    right: '50%',
  }),
  tab('Calendar', 'to add your exam schedule to the calendar and get alerts regularly', top, '20%', {
    kind: 'B',
    top: '72%',
    right: '40%',
    style: TURNED,
  }),
  tab('Profile', 'to view your profile, shortlisted items, your QnA and much more', top, '3%', {
    kind: 'C',
    top: '71%',
    right: '18%',
    height: arrowAbove(top) * 1.1,
  }),
]

interface DiscoverOnboardScreenProps {
  /** The controls that the second and the third step explain. */
  editRef: RefObject<View | null>
  askRef: RefObject<View | null>
  onEnd: () => void
}

/** A tour of the home page for new students. */
export function DiscoverOnboardScreen({editRef, askRef, onEnd}: DiscoverOnboardScreenProps) {
  const [corners, setCorners] = useState<readonly [Corner, Corner]>()
  // The tab bar is above Android's own bar.
  const tabTop = Math.min(SCREEN.HEIGHT * 0.91, SCREEN.HEIGHT - HIGHLIGHT - useAndroidBar())

  useEffect(() => {
    let isHere = true
    Promise.all([cornerOf(editRef), cornerOf(askRef, FLAT)]).then(found => {
      if (isHere) setCorners(found)
    })
    return () => {
      isHere = false
    }
  }, [editRef, askRef])

  return <Tour steps={corners ? stepsAt(corners, tabTop) : []} onEnd={onEnd} />
}

const TURNED = {transform: [{rotate: '-20deg'}]}
const HIGHLIGHT = 70
/** The height of the highlight around a button. */
const FLAT = 50
const EDGE = 3
/** Returns the height of the arrow above a tab's highlight. */
const arrowAbove = (top: number) => Math.min(148, top - SCREEN.HEIGHT * 0.72)

/** Returns the position of the highlight: centred on the control, but within the screen. */
async function cornerOf(ref: RefObject<View | null>, highlight = HIGHLIGHT): Promise<Corner> {
  const frame = await frameOf(ref)
  if (!frame) return {top: EDGE, right: EDGE}
  const {x, y, width, height} = frame
  return {
    top: Math.max(EDGE, y + (height - highlight) / 2),
    right: Math.max(EDGE, SCREEN.WIDTH - x - (width + HIGHLIGHT) / 2),
  }
}

const styles = StyleSheet.create({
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
})
