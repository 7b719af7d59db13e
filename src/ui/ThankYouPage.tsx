import type {ReactNode} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {isAndroid} from '#/core/flags'
import {AnimatedView} from '#/platform/AnimatedView'
import {AppBase} from './AppBase'
import {Confetti} from './Confetti'
import {useInsets} from './insets'
import {QnaTickAnimation} from './QnaTickAnimation'
import {scaleFont} from './scaling'
import {CustomText} from './Text'
import {COLORS, FONTS, THEME_COLORS} from './theme'

interface Props {
  header: ReactNode
  drawing: ReactNode
  title: string
  /** What happens next. */
  text: string
  /** Buttons that lead on. */
  children: ReactNode
}

/** Confirms that a longer form, such as a review, has arrived. */
export function ThankYouPage({header, drawing, title, text, children}: Props) {
  const insets = useInsets()
  return (
    <AppBase showTopStatusBar>
      {header}
      {/* Android's frame keeps clear of the system's bar by itself. */}
      <ScrollView contentContainerStyle={[styles.page, !isAndroid && {paddingBottom: 24 + insets.bottom}]}>
        <View style={styles.celebration}>
          <Confetti />
          <AnimatedView motion="emerge">{drawing}</AnimatedView>
          <View style={styles.ring}>
            <QnaTickAnimation />
          </View>
        </View>
        <CustomText role="heading" style={styles.title}>
          {title}
        </CustomText>
        <CustomText style={styles.text}>{text}</CustomText>
        {children}
      </ScrollView>
    </AppBase>
  )
}

const styles = StyleSheet.create({
  page: {flexGrow: 1, gap: 16, paddingHorizontal: 24, paddingBottom: 24},
  celebration: {height: 216, alignItems: 'center', justifyContent: 'center', marginBottom: 44},
  ring: {
    position: 'absolute',
    bottom: -32,
    borderWidth: 7,
    borderRadius: 32,
    borderColor: COLORS.WHITE_COLOR,
  },
  title: {
    fontSize: 24,
    lineHeight: 32,
    fontFamily: FONTS.POPPINS_MEDIUM,
    textAlign: 'center',
    color: THEME_COLORS.DARK_MAIN,
  },
  text: {
    // Keeps the line breaks of the text on narrow phones, too.
    fontSize: Math.min(14, scaleFont(14)),
    lineHeight: 22,
    fontFamily: FONTS.POPPINS_MEDIUM,
    textAlign: 'center',
  },
})
