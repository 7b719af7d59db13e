import {StyleSheet, View} from 'react-native'
import type {QnaAnswer} from '#/services/MyQna'
import {MedalIcon} from '#/ui/icons'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {Avatar} from './Avatar'

/** Below a longer name, the medals have a line of their own. */
const MAX_NAME_LENGTH = 24
/** At most ten show, whatever the server's count is. */
const MEDALS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]

export function AnswerAuthor({answer}: {answer: QnaAnswer}) {
  const {author_name, user_badges, user_profile_picture, created_on} = answer
  const medals = MEDALS.filter(medal => medal <= Number(user_badges))
  const isLong = `${author_name ?? ''}`.length > MAX_NAME_LENGTH

  return (
    <View style={styles.author}>
      <Avatar uri={user_profile_picture} />
      <View style={styles.texts}>
        <View style={isLong ? styles.below : styles.beside}>
          {!!author_name && <CustomText style={styles.name}>{author_name}</CustomText>}
          {medals.length > 0 && (
            <View style={styles.medals} accessible accessibilityLabel={`Medals: ${medals.length}`}>
              {medals.map(medal => (
                <MedalIcon key={medal} size={14} color={THEME_COLORS.EXAM_EVENT_MARK} />
              ))}
            </View>
          )}
        </View>
        {!!created_on && <CustomText style={styles.posted}>{`Posted ${created_on}`}</CustomText>}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  author: {flexDirection: 'row', alignItems: 'center', gap: 10},
  texts: {flex: 1},
  beside: {flexDirection: 'row', alignItems: 'center', gap: 6},
  below: {gap: 2},
  name: {
    flexShrink: 1,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.DARK_MAIN,
  },
  medals: {flexDirection: 'row', gap: 2},
  posted: {fontSize: 11, lineHeight: 16, color: THEME_COLORS.DARK_4},
})
