import {StyleSheet, View} from 'react-native'
import {CalendarIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {SCREEN} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface EventEmptyProps {
  title: string
  /** Without it, the "Add" button is hidden. */
  addButtonAction?: () => void
}

/** Shown instead of an empty list of events. */
export const EventEmpty = ({title, addButtonAction}: EventEmptyProps) => (
  <View style={styles.page}>
    <CalendarIcon size={width * 0.2} color={THEME_COLORS.PURPLE_2} strokeWidth={1} />
    <CustomText style={styles.title}>{title}</CustomText>
    {addButtonAction && (
      <PressableFade onPress={addButtonAction} hitSlop={6} style={styles.button}>
        <CustomText
          fontSize={14}
          lineHeight={20}
          color={THEME_COLORS.PURPLE_6}
          fontFamily={FONTS.POPPINS_MEDIUM}
        >
          + Add
        </CustomText>
      </PressableFade>
    )}
  </View>
)

const width = SCREEN.WIDTH

const styles = StyleSheet.create({
  page: {alignItems: 'center', paddingTop: width * 0.08, paddingHorizontal: width * 0.185, paddingBottom: 24},
  title: {
    marginTop: 8,
    fontSize: width * 0.032,
    lineHeight: width * 0.045,
    textAlign: 'center',
    fontFamily: FONTS.POPPINS_MEDIUM,
    color: THEME_COLORS.DARK_4,
  },
  button: {
    marginTop: width * 0.05,
    paddingVertical: 8,
    paddingHorizontal: 20,
    borderWidth: 1,
    borderRadius: width * 0.018,
    borderColor: THEME_COLORS.DARK_GREY_BORDER,
    backgroundColor: THEME_COLORS.PURPLE_1,
  },
})
