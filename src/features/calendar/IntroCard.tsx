import {StyleSheet, View} from 'react-native'
import {GradientLineSeparator} from '#/ui/GradientLineSeparator'
import {PressableFade} from '#/ui/PressableFade'
import {scaleFont} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

/** Introduces the calendar to students without upcoming events. */
export const IntroCard = ({first_name, onAdd}: {first_name?: string | null; onAdd: () => void}) => (
  <>
    <View style={styles.card}>
      <View style={styles.texts}>
        <CustomText role="heading" style={styles.title}>
          My calendar
        </CustomText>
        <CustomText>
          <CustomText fontFamily={FONTS.POPPINS_SEMI_BOLD}>
            {first_name ? `Hey ${first_name}! ` : 'Hey! '}
          </CustomText>
          Add exams and colleges to stay on track!
        </CustomText>
      </View>
      <PressableFade onPress={onAdd} hitSlop={8} style={styles.button}>
        <CustomText color={THEME_COLORS.WHITE_COLOR} fontFamily={FONTS.POPPINS_MEDIUM}>
          +Add
        </CustomText>
      </PressableFade>
    </View>
    <GradientLineSeparator />
  </>
)

const styles = StyleSheet.create({
  card: {flexDirection: 'row', alignItems: 'center', gap: 16, paddingHorizontal: 16, paddingTop: 8},
  texts: {flex: 1},
  title: {
    fontSize: scaleFont(16),
    lineHeight: scaleFont(24),
    fontFamily: FONTS.POPPINS_SEMI_BOLD,
    color: THEME_COLORS.DARK_MAIN,
  },
  button: {
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: THEME_COLORS.PURPLE_MAIN,
  },
})
