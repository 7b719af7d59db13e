import {useIsFocused} from '@react-navigation/native'
import {useEffect, useState} from 'react'
import {ScrollView, StyleSheet, View} from 'react-native'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {AppBase} from '#/ui/AppBase'
import {Celebration} from '#/ui/Celebration'
import {scaleFont} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {QuestionSentSVG} from './drawings'

/** Says that the question has arrived, and then shows it among the student's others. */
export function QuestionPostedSuccessScreen({navigation}: ScreenProps<'MyQnaPostedSuccessfully'>) {
  const isFocused = useIsFocused()
  const [seconds, setSeconds] = useState(8)

  useEffect(() => {
    // Behind another screen it would take that one's place.
    if (!isFocused) return
    if (seconds === 0) return navToScreen(navigation, APP_SCREENS.MY_QNA_LISTING, NAV_ACTION.REPLACE)
    const timer = setTimeout(() => setSeconds(seconds - 1), 1000)
    return () => clearTimeout(timer)
  }, [isFocused, seconds, navigation])

  return (
    <AppBase showTopStatusBar>
      <HeaderNavigation color={THEME_COLORS.DARK_MAIN} />
      <ScrollView contentContainerStyle={styles.page}>
        <Celebration>
          <QuestionSentSVG />
        </Celebration>
        <View style={styles.texts}>
          <CustomText role="heading" style={styles.title}>
            {'Question posted \nsuccessfully!'}
          </CustomText>
          <CustomText style={styles.promise}>
            {
              "You'll get the answer to your question within \n24 hrs. We understand how a question can \nimpact your career & we got you covered ! "
            }
          </CustomText>
          <CustomText style={styles.next}>
            {"You'll be redirected in "}
            <CustomText style={[styles.next, styles.seconds]}>{`${seconds} seconds`}</CustomText>
          </CustomText>
        </View>
      </ScrollView>
    </AppBase>
  )
}

const styles = StyleSheet.create({
  page: {paddingBottom: 24},
  texts: {marginTop: 28, marginHorizontal: 24, gap: 16},
  title: {
    fontSize: 24,
    lineHeight: 32,
    fontFamily: FONTS.POPPINS_MEDIUM,
    textAlign: 'center',
    color: THEME_COLORS.DARK_MAIN,
  },
  promise: {
    // Its lines end where they are told to, on a narrow phone too.
    fontSize: Math.min(14, scaleFont(14)),
    lineHeight: 22,
    fontFamily: FONTS.POPPINS_MEDIUM,
    textAlign: 'center',
  },
  next: {fontSize: 14, lineHeight: 20, color: THEME_COLORS.DARK_4, textAlign: 'center'},
  seconds: {color: THEME_COLORS.PRIMARY},
})
