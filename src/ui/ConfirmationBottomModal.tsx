import {StyleSheet, View} from 'react-native'
import {Sheet} from './Sheet'
import {SheetButton} from './SheetButton'
import {CustomText, Heading2} from './Text'
import {THEME_COLORS} from './theme'

interface ConfirmationBottomModalProps extends ConfirmationWords {
  modalOpen: boolean
  setModalOpen: (isOpen: boolean) => void
  /** "Yes", or the single button. The caller closes the sheet. */
  onButtonPress: () => void
  /** Shows one button instead of two. */
  buttonText?: string
}

export interface ConfirmationWords {
  heading?: string
  content?: string
  yesText?: string
  noText?: string
  /** Puts "Yes" first, away from the thumb, for actions that can't be undone. */
  deleteAccountScreen?: boolean
}

/** Asks for a confirmation before something is lost. */
export function ConfirmationBottomModal({
  modalOpen,
  setModalOpen,
  heading = 'Are you sure?',
  content,
  onButtonPress,
  buttonText,
  yesText = 'Yes',
  noText = 'No',
  deleteAccountScreen = false,
}: ConfirmationBottomModalProps) {
  const no = <SheetButton key="no" label={noText} onPress={() => setModalOpen(false)} isFilled />
  const yes = <SheetButton key="yes" label={yesText} onPress={onButtonPress} />

  return (
    <Sheet visible={modalOpen} onClose={() => setModalOpen(false)} label={heading} bodyStyle={styles.body}>
      <Heading2 text={heading} />
      {!!content && <CustomText style={styles.content}>{content}</CustomText>}
      <View style={styles.buttons}>
        {buttonText ? (
          <SheetButton label={buttonText} onPress={onButtonPress} isFilled />
        ) : deleteAccountScreen ? (
          [yes, no]
        ) : (
          [no, yes]
        )}
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  body: {paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24},
  content: {marginTop: 8, fontSize: 14, lineHeight: 22, color: THEME_COLORS.DARK_5},
  buttons: {flexDirection: 'row', gap: 16, marginTop: 24},
})
