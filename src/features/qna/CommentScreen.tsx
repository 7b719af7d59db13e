import {ScrollView, StyleSheet, View} from 'react-native'
import {listOf} from '#/core/records'
import type {ScreenProps} from '#/navigation/routes'
import {BackButton} from '#/ui/BackButton'
import {ErrorSomethingWentWrong} from '#/ui/ErrorSomethingWentWrong'
import {AboveKeyboard} from '#/ui/form/AboveKeyboard'
import {useInsets} from '#/ui/insets'
import {PageFoot} from '#/ui/PageFoot'
import {THEME_COLORS} from '#/ui/theme'
import {Comment} from './Comment'
import {CommentInput} from './CommentInput'

/** All comments on an answer. They come with the route, so the list doesn't change while it is open. */
export function CommentScreen({route, navigation}: ScreenProps<'MyQnaComment'>) {
  const {data, userId} = route.params
  const insets = useInsets()
  if (!data) return <ErrorSomethingWentWrong onBackPress={() => navigation.goBack()} />

  return (
    <AboveKeyboard isWholeScreen style={[styles.screen, {paddingTop: insets.top}]}>
      <View style={styles.sheet}>
        <BackButton style={styles.back} />
        <ScrollView
          style={styles.fill}
          contentContainerStyle={styles.comments}
          showsVerticalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
        >
          {listOf(data.comment).map((comment, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: comments have no ids, and the list never changes
            <View key={index} style={styles.card}>
              <Comment comment={comment} />
            </View>
          ))}
        </ScrollView>
        <PageFoot isWholeScreen style={styles.input}>
          <CommentInput data={data} userId={userId} />
        </PageFoot>
      </View>
    </AboveKeyboard>
  )
}

const styles = StyleSheet.create({
  fill: {flex: 1},
  screen: {flex: 1, backgroundColor: THEME_COLORS.LAVENDER_MIST},
  sheet: {
    flex: 1,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: THEME_COLORS.WHITE_COLOR,
  },
  back: {alignSelf: 'flex-start', padding: 16, paddingLeft: 24},
  comments: {gap: 12, paddingHorizontal: 24, paddingBottom: 24},
  card: {padding: 12, borderRadius: 12, backgroundColor: THEME_COLORS.DARK_1},
  input: {
    paddingHorizontal: 24,
    paddingVertical: 12,
    borderTopWidth: 1,
    borderColor: THEME_COLORS.LAVENDER_MIST,
  },
})
