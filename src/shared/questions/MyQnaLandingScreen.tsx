import {useNavigation} from '@react-navigation/native'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {BottomButtons} from '#/ui/BottomButtons'
import {Heading1, Heading4} from '#/ui/Text'
import {FirstQuestionSVG} from './FirstQuestionSVG'

interface MyQnaLandingScreenProps {
  h1Text?: string
  h4Text?: string
  buttonText?: string
  /** The text of a search without results, to begin the question with. */
  questionText?: string
}

/** The content of a page that has nothing to show: it invites the student to ask a question. */
export function MyQnaLandingScreen({
  h1Text = 'Ask your first question',
  h4Text = 'Embark on your journey to success!',
  buttonText = 'Ask',
  questionText,
}: MyQnaLandingScreenProps) {
  const navigation = useNavigation()
  const ask = () =>
    navToScreen(navigation, APP_SCREENS.MY_QNA_START, NAV_ACTION.NAVIGATE, {
      screen: APP_SCREENS.MY_QNA_ASK,
      params: questionText ? {questionText} : {},
    })

  return (
    <View style={styles.panel}>
      <View style={styles.content}>
        <FirstQuestionSVG />
        <Heading1 text={h1Text} style={styles.title} textStyle={styles.centred} />
        <Heading4 text={h4Text} textStyle={styles.centred} />
      </View>
      <BottomButtons submitButtonText={buttonText} onSubmit={ask} />
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {flex: 1},
  content: {flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24},
  title: {marginTop: 32, marginBottom: 8},
  centred: {textAlign: 'center'},
})
