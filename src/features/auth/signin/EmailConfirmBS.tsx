import {StyleSheet, View} from 'react-native'
import {ActionButton} from '#/ui/ActionButton'
import {Sheet} from '#/ui/Sheet'
import {ScaleSize} from '#/ui/scaling'
import {Heading2, Heading3} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

interface Props {
  open: boolean
  email: string
  onOptionSelect: (isYes: boolean) => void
}

const QUESTION = 'Do you want to proceed with this email id?'

export const EmailConfirmBS = ({open, email, onOptionSelect}: Props) => (
  <Sheet
    visible={open}
    onClose={() => onOptionSelect(false)}
    label={QUESTION}
    closeOnBackdrop={false}
    backdropOpacity={0.2}
    bodyStyle={styles.body}
  >
    <Heading2 text={QUESTION} textStyle={styles.question} />
    <Heading3 text={email} style={styles.email} textStyle={styles.emailText} />
    <View style={styles.buttons}>
      <ActionButton
        label="No"
        isActive
        onClick={() => onOptionSelect(false)}
        style={[styles.button, styles.no]}
        textStyle={styles.noLabel}
      />
      <ActionButton
        label="Yes"
        isActive
        onClick={() => onOptionSelect(true)}
        style={[styles.button, styles.yes]}
      />
    </View>
  </Sheet>
)

const styles = StyleSheet.create({
  body: {paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24},
  question: {fontSize: 24, lineHeight: 32, fontFamily: FONTS.POPPINS_MEDIUM},
  email: {marginTop: 16},
  emailText: {color: THEME_COLORS.DARK_5},
  buttons: {flexDirection: 'row', justifyContent: 'space-between', gap: 12, marginTop: 32},
  button: {flexShrink: 1, width: 150, paddingVertical: 14},
  no: {
    backgroundColor: THEME_COLORS.WHITE_COLOR,
    borderWidth: 1,
    borderColor: THEME_COLORS.PURPLE_2_70,
    borderRadius: ScaleSize(8),
    boxShadow: `1px 2px 5.9px ${THEME_COLORS.PURPLE_1}`,
  },
  noLabel: {color: 'blue'},
  yes: {backgroundColor: THEME_COLORS.PURPLE_MAIN},
})
