import type {ReactNode} from 'react'
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native'
import type {Requested} from '#/store/useRequest'
import {EditIconSVG} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {Skeleton, Skeletons} from '#/ui/Skeleton'
import {CustomText, Heading3} from '#/ui/Text'
import {TryAgain} from '#/ui/TryAgain'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface SectionHeadProps {
  title?: string
  /** A button at the right end. */
  children?: ReactNode
}

export const SectionHead = ({title, children}: SectionHeadProps) => (
  <View style={styles.head}>
    <Heading3 text={title} role="heading" style={styles.title} textStyle={styles.titleText} />
    {children}
  </View>
)

interface ButtonProps {
  label: string
  onPress: () => void
}

export const EditButton = ({label, onPress}: ButtonProps) => (
  <PressableFade onPress={onPress} accessibilityLabel={label} hitSlop={12}>
    <EditIconSVG />
  </PressableFade>
)

export const AddButton = ({label, onPress}: ButtonProps) => (
  <PressableFade onPress={onPress} hitSlop={8} style={styles.add}>
    <CustomText style={styles.addText}>{label}</CustomText>
  </PressableFade>
)

interface SectionContentProps<Data> {
  request: Requested<Data>
  /** The name of the content for the error message, such as "your exams". */
  what: string
  /** The default is a skeleton of two lines. */
  loader?: ReactNode
  children: (data: Data) => ReactNode
}

/** The content of a section. While it reloads or has failed to, the old content is faded, since it may be outdated. */
export function SectionContent<Data>({
  request,
  what,
  loader = TWO_LINES,
  children,
}: SectionContentProps<Data>) {
  const {status, failure, isReloading, reload} = request
  const hasFailed = status === 'failed' || !!failure
  const isOutdated = status === 'ready' && (isReloading || hasFailed)
  return (
    <>
      {hasFailed && <TryAgain message={`We couldn’t load ${what}.`} onPress={reload} style={styles.lost} />}
      {status !== 'failed' && (
        <View style={isOutdated && styles.outdated} aria-busy={isReloading}>
          {status === 'ready' ? children(request.data as Data) : loader}
        </View>
      )}
    </>
  )
}

interface LinesProps {
  style?: StyleProp<ViewStyle>
  /** The width and height of each line. */
  lines: [width: number, height: number][]
}

/** The skeleton of a text with several lines. */
export const SkeletonLines = ({lines, style}: LinesProps) => (
  // Reserves the height at once, although skeletons show only after a delay.
  <Skeletons
    style={[styles.lines, {minHeight: lines.reduce((sum, [, height]) => sum + height + GAP, GAP)}, style]}
  >
    {lines.map(([width, height], index) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they have no other
      <Skeleton key={index} width={width} height={height} style={styles.line} />
    ))}
  </Skeletons>
)

const GAP = 8
const TWO_LINES = (
  <SkeletonLines
    lines={[
      [220, 15],
      [187, 12],
    ]}
  />
)

const styles = StyleSheet.create({
  head: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12},
  title: {flex: 1},
  titleText: {fontFamily: FONTS.POPPINS_SEMI_BOLD, fontWeight: '600'},
  add: {
    minHeight: 32,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2,
  },
  addText: {
    fontSize: 13,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.PURPLE_MAIN,
  },
  lost: {marginTop: 12},
  outdated: {opacity: 0.7},
  lines: {gap: GAP, paddingTop: GAP},
  line: {maxWidth: '100%'},
})
