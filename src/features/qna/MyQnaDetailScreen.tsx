import {ActivityIndicator, StyleSheet, View} from 'react-native'
import {listOf, wholeRecords} from '#/core/records'
import {useVisitor} from '#/core/useVisitor'
import {HeaderNavigation} from '#/navigation/HeaderNavigation'
import {perParams} from '#/navigation/perParams'
import type {ScreenProps} from '#/navigation/routes'
import type {QnaQuestion} from '#/services/MyQna'
import {getCareerQuestion, getQuestionDetail} from '#/store/myQna'
import {useRequest} from '#/store/useRequest'
import {AppBase} from '#/ui/AppBase'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {AboveKeyboard} from '#/ui/form/AboveKeyboard'
import {FormScroll} from '#/ui/form/FormScroll'
import {Loaded} from '#/ui/Loaded'
import {CustomText} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {ComingSoonSVG} from './drawings'
import {HaveMoreDoubt} from './HaveMoreDoubt'
import {MyQnaAnswers} from './MyQnaAnswers'
import {OtherQuestions} from './OtherQuestions'
import {QuestionHead} from './QuestionHead'

function MyQnaDetail({route, navigation}: ScreenProps<'MyQnaDetail'>) {
  const {question_id} = route.params
  return (
    <AppBase showTopStatusBar>
      {/* Without an id, the server would answer with any question. */}
      {question_id ? (
        <AboveKeyboard style={styles.fill}>
          <HeaderNavigation color={THEME_COLORS.DARK_MAIN} />
          <Question id={question_id} />
        </AboveKeyboard>
      ) : (
        <ErrorSomethingWentWrong onBackPress={() => navigation.goBack()} />
      )}
    </AppBase>
  )
}
export const MyQnaDetailScreen = perParams(MyQnaDetail)

function Question({id}: {id: number | string}) {
  const detail = useRequest(getQuestionDetail, {question_id: id})
  const student = useVisitor('question_detail')
  const ownQuestions = useRequest(getCareerQuestion, student && {user_id: student.id})
  const others = wholeRecords(ownQuestions.data?.data?.results, 'question_id').filter(
    ({question_id}) => `${question_id}` !== `${id}`,
  )

  return (
    <Loaded
      request={detail}
      loader={
        <ActivityIndicator
          accessibilityLabel="Loading"
          size="large"
          color={THEME_COLORS.PRIMARY}
          style={styles.loader}
        />
      }
    >
      {answer => {
        const [question] = listOf(answer?.data?.results)
        if (!question) return <ErrorSomethingWentWrong onRetry={detail.reload} />
        return (
          <FormScroll showsVerticalScrollIndicator={false} contentContainerStyle={styles.page}>
            <Keywords of={question} />
            <QuestionHead question={question} showsZeroViews />
            <Answers question={question} userId={student?.id} />
            <HaveMoreDoubt page_source_type="question_detail" />
            {others.length > 0 && <OtherQuestions otherQuestionData={others} />}
          </FormScroll>
        )
      }}
    </Loaded>
  )
}

const Keywords = ({of: {keyword}}: {of: QnaQuestion}) =>
  listOf(keyword).length > 0 && (
    <View style={styles.keywords}>
      {listOf(keyword).map(word => (
        <CustomText key={word}>{`#${word}`}</CustomText>
      ))}
    </View>
  )

function Answers({question, userId}: {question: QnaQuestion; userId?: number}) {
  const answers = wholeRecords(question.answers, 'answer_id')
  if (answers.length)
    return (
      <MyQnaAnswers
        answerData={answers}
        userId={userId}
        question_url={question.url}
        question_title={question.question}
        status={question.status}
      />
    )
  return (
    <>
      <View style={styles.coming}>
        <ComingSoonSVG />
      </View>
      <CustomText style={styles.promise}>
        Your question is important to us. Our team will post the answer shortly!
      </CustomText>
    </>
  )
}

const styles = StyleSheet.create({
  fill: {flex: 1},
  loader: {flex: 1},
  page: {gap: 16, paddingHorizontal: 24, paddingBottom: 24},
  keywords: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 10},
  coming: {
    alignItems: 'center',
    paddingVertical: 24,
    borderWidth: 1,
    borderRadius: 12,
    borderColor: THEME_COLORS.PURPLE_2,
  },
  promise: {fontSize: 14, lineHeight: 22, textAlign: 'center'},
})
