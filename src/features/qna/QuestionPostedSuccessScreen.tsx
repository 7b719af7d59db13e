import {useIsFocused} from '@react-navigation/native'
import {useEffect} from 'react'
import {StyleSheet} from 'react-native'
import {useCountdown} from '#/core/useCountdown'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION, type ScreenProps} from '#/navigation/routes'
import {CustomText} from '#/ui/Text'
import {ThankYouPage} from '#/ui/ThankYouPage'
import {THEME_COLORS} from '#/ui/theme'
import {QuestionSentSVG} from './drawings'

/** Confirms that the question was posted, and then opens the student's list of questions. */
export function QuestionPostedSuccessScreen({navigation}: ScreenProps<'MyQnaPostedSuccessfully'>) {
  const isFocused = useIsFocused()
  // The countdown pauses behind another screen, since `REPLACE` would close that one.
  const [seconds] = useCountdown(8, isFocused)
  const hasElapsed = isFocused && seconds === 0

  useEffect(() => {
    if (hasElapsed) navToScreen(navigation, APP_SCREENS.MY_QNA_LISTING, NAV_ACTION.REPLACE)
  }, [hasElapsed, navigation])

  return (
    <ThankYouPage
      header={<HeaderNavigation color={THEME_COLORS.DARK_MAIN} />}
      drawing={<QuestionSentSVG />}
      title={'Question posted \nsuccessfully!'}
      text={
        "You'll get the answer to your question within \n24 hrs. We understand how a question can \nimpact your career & we got you covered ! "
      }
    >
      <CustomText style={styles.next}>
        {"You'll be redirected in "}
        <CustomText style={[styles.next, styles.seconds]}>{`${seconds} seconds`}</CustomText>
      </CustomText>
    </ThankYouPage>
  )
}

const styles = StyleSheet.create({
  next: {fontSize: 14, lineHeight: 20, color: THEME_COLORS.DARK_4, textAlign: 'center'},
  seconds: {color: THEME_COLORS.PRIMARY},
})
