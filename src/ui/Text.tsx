import {isValidElement, type ReactNode, type Ref, useEffect} from 'react'
import {
  AccessibilityInfo,
  type StyleProp,
  StyleSheet,
  Text as SystemText,
  type TextProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native'
import {isRecord} from '#/core/records'
import {pressedOnce} from '#/platform/doubleTap'
import {pressedByKey} from '#/platform/keys'
import {FONTS, THEME_COLORS} from './theme'

export type {TextProps}

/** Some servers send an empty record in place of a missing text. Rendering it would crash the screen. */
const isNoText = (child: ReactNode) => isRecord(child) && !isValidElement(child)
const texts = (children: ReactNode) => {
  if (Array.isArray(children) && children.some(isNoText)) return children.filter(child => !isNoText(child))
  return isNoText(children) ? undefined : children
}

/** The usual maximum of lines for names that students choose by, since many colleges differ only in their last word. */
export const NAME_LINES = 3

/** The base of every text. It ignores the device's font size, since the layouts are fixed. */
export function Text({style, children, onPress, ...props}: TextProps & {ref?: Ref<SystemText>}) {
  return (
    <SystemText
      allowFontScaling={false}
      onPress={pressedOnce(onPress)}
      {...pressedByKey({accessibilityRole: 'link', onPress})}
      {...props}
      style={[styles.text, style]}
    >
      {texts(children)}
    </SystemText>
  )
}

const wordsOf = (children: ReactNode): string => {
  if (Array.isArray(children)) return children.map(wordsOf).join('')
  if (isValidElement<TextProps>(children)) return wordsOf(children.props.children)
  return typeof children === 'string' || typeof children === 'number' ? `${children}` : ''
}

/** Announces texts with the role "alert" or "status" on phones. Browsers do that by themselves. */
function SpokenText(props: TextProps) {
  const words = wordsOf(props.children)
  useEffect(() => {
    if (words) AccessibilityInfo.announceForAccessibility(words)
  }, [words])
  return <Text {...props} />
}

interface CustomTextProps
  extends Pick<TextProps, 'children' | 'numberOfLines' | 'ellipsizeMode' | 'onTextLayout' | 'role'> {
  fontSize?: number
  color?: string
  lineHeight?: number
  fontFamily?: string
  style?: StyleProp<TextStyle>
}

/** A text with the app's defaults. `style` overrides the single properties. */
export function CustomText({
  children,
  numberOfLines,
  ellipsizeMode,
  onTextLayout,
  role,
  fontSize = 12,
  color = THEME_COLORS.BLACK_5,
  lineHeight = 18,
  fontFamily = FONTS.POPPINS_REGULAR,
  style,
}: CustomTextProps) {
  const Element = role === 'alert' || role === 'status' ? SpokenText : Text
  return (
    <Element
      numberOfLines={numberOfLines}
      ellipsizeMode={ellipsizeMode}
      onTextLayout={onTextLayout}
      role={role}
      style={[{color, fontSize, lineHeight, fontFamily, textAlign: 'left'}, style]}
    >
      {children}
    </Element>
  )
}

interface HeadingProps {
  text?: ReactNode
  /** For the container. */
  style?: StyleProp<ViewStyle>
  textStyle?: StyleProp<TextStyle>
  numberOfLines?: number
  /** For a heading that is styled like a smaller one. */
  role?: 'heading'
}

function Heading({
  text = '',
  style,
  textStyle,
  numberOfLines,
  level,
  role,
  boxRef,
}: HeadingProps & {level: TextStyle; boxRef?: Ref<View>}) {
  return (
    <View style={[styles.box, style]} ref={boxRef}>
      <CustomText style={[level, textStyle]} numberOfLines={numberOfLines} ellipsizeMode="tail" role={role}>
        {text}
      </CustomText>
    </View>
  )
}

/** The title of a page. */
export const Heading1 = (props: HeadingProps) => <Heading {...props} level={styles.heading1} role="heading" />
/** The title of a part. */
export const Heading2 = (props: HeadingProps) => <Heading {...props} level={styles.heading2} role="heading" />
export const Heading3 = (props: HeadingProps) => <Heading {...props} level={styles.heading3} />

/** `errorRef` is the container's ref, so that a form can scroll to its message. */
export const Heading4 = ({errorRef, ...props}: HeadingProps & {errorRef?: Ref<View>}) => (
  <Heading {...props} level={styles.heading4} boxRef={errorRef} />
)

const heading = {flexDirection: 'column', justifyContent: 'center'} as const

const styles = StyleSheet.create({
  // Else a long word overflows its row in browsers.
  text: {includeFontPadding: false, minWidth: 0},
  // Else it overflows a centred column.
  box: {maxWidth: '100%'},
  heading1: {
    ...heading,
    color: THEME_COLORS.DARK_MAIN,
    fontSize: 24,
    lineHeight: 30,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
  },
  heading2: {
    ...heading,
    color: THEME_COLORS.DARK_MAIN,
    fontSize: 18,
    lineHeight: 30,
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
  },
  heading3: {
    ...heading,
    color: THEME_COLORS.DARK_MAIN,
    fontSize: 16,
    lineHeight: 22,
    fontFamily: FONTS.POPPINS_REGULAR,
    fontWeight: '400',
  },
  heading4: {
    ...heading,
    color: THEME_COLORS.DARK_5,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_REGULAR,
  },
})
