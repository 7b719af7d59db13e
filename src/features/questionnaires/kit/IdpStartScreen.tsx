import {useNavigation} from '@react-navigation/native'
import {Image, type ImageSourcePropType, StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {NAV_ACTION, type RouteName} from '#/navigation/routes'
import {useBackButton} from '#/navigation/useBackButton'
import {leaveApp} from '#/platform/back'
import {AppBase} from '#/ui/AppBase'
import {ArrowRightIcon} from '#/ui/icons'
import {useAndroidBar} from '#/ui/insets'
import {PressableFade} from '#/ui/PressableFade'
import {Heading1, Heading2, Heading4} from '#/ui/Text'
import {COLORS, THEME_COLORS} from '#/ui/theme'

interface Props {
  heading: string
  subHeading: string
  backgroundImage: ImageSourcePropType
  /** The screen with the questions. */
  questions: RouteName
}

/** The start page of a questionnaire. */
export function IdpStartScreen({heading, subHeading, backgroundImage, questions}: Props) {
  const navigation = useNavigation()
  const bar = useAndroidBar()
  useBackButton(leaveApp)

  // Below the panel, the picture would show again behind Android's bar.
  const behindBar = {marginBottom: -bar, paddingBottom: PADDING + bar}

  return (
    <AppBase>
      <Image source={backgroundImage} resizeMode="cover" style={styles.picture} />
      <View style={[styles.panel, behindBar]}>
        <Heading1 text={heading} textStyle={styles.heading} />
        <Heading4 text={subHeading} style={styles.line} textStyle={styles.subHeading} />
        <PressableFade
          activeOpacity={0.8}
          onPress={() => navToScreen(navigation, questions, NAV_ACTION.NAVIGATE)}
          style={styles.start}
        >
          <Heading2 text="Let's Start" textStyle={styles.label} />
          <ArrowRightIcon color={COLORS.WHITE_COLOR} />
        </PressableFade>
      </View>
    </AppBase>
  )
}

const PADDING = 32

const styles = StyleSheet.create({
  // By default, a picture has the size of its file.
  picture: {...StyleSheet.absoluteFill, width: 'auto', height: 'auto'},
  panel: {marginTop: 'auto', padding: PADDING, backgroundColor: 'rgba(223, 87, 40, 0.8)'},
  heading: {fontSize: 28, lineHeight: 34, color: COLORS.WHITE_COLOR},
  line: {marginTop: 12},
  subHeading: {fontSize: 20, lineHeight: 26, color: COLORS.WHITE_COLOR},
  start: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 54,
    marginTop: 32,
    paddingHorizontal: 24,
    borderRadius: 30,
    backgroundColor: THEME_COLORS.PRIMARY,
    boxShadow: '5px 15px 8px rgba(0, 0, 0, 0.3)',
  },
  label: {fontSize: 16, color: COLORS.WHITE_COLOR},
})
