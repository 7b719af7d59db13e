import {StyleSheet, View} from 'react-native'
import type {QnaComment} from '#/services/MyQna'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'
import {Avatar} from './Avatar'

export const Comment = ({comment}: {comment: QnaComment}) => (
  <View style={styles.comment}>
    <Avatar uri={comment.user_profile_picture} size={32} />
    <View style={styles.texts}>
      <CustomText fontSize={14} lineHeight={20}>
        {comment.comment_text}
      </CustomText>
      <CustomText style={styles.name}>{comment.author_name}</CustomText>
      <CustomText style={styles.date}>{comment.created_on}</CustomText>
    </View>
  </View>
)

const styles = StyleSheet.create({
  comment: {flexDirection: 'row', gap: 10},
  texts: {flex: 1},
  name: {marginTop: 4, fontFamily: FONTS.POPPINS_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
  date: {fontSize: 11, lineHeight: 16, color: THEME_COLORS.DARK_4},
})
