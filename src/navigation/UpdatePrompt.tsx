/*
 * Asks the student to install a newer version, in a modal with an update button and, unless the
 * update is mandatory, a Cancel button. The parent owns the state: it says when the prompt is
 * wanted and has to react to both callbacks, since nothing here closes the modal. The request goes
 * through the modal queue first, so `visible` alone doesn't put the prompt on the screen.
 */
import {StyleSheet, View} from 'react-native'
import {useModalQueue} from '#/platform/modalQueue'
import {FullScreenModal} from '#/ui/FullScreenModal'
import {PressableFade} from '#/ui/PressableFade'
import {Heading4, Text} from '#/ui/Text'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

interface UpdatePromptProps {
  visible: boolean
  message?: string | null
  /** The app can't be used without the update. */
  mandatory: boolean
  onUpdate: () => void
  onCancel: () => void
}

/**
 * Also replaces an empty message, since `||` skips '' as well as null and undefined.
 */
const USUAL_MESSAGE = 'A new version of the app is available. Please update to continue using the app.'

export function UpdatePrompt({visible, message, mandatory, onUpdate, onCancel}: UpdatePromptProps) {
  // Another modal may be open, such as the one about an expired session.
  const isMyTurn = useModalQueue(visible, 'animated')
  // Handles the back button. With a mandatory update it does nothing, so the prompt stays open, in
  // line with the Cancel button that is left out below.
  const close = () => {
    if (!mandatory) onCancel()
  }

  return (
    <FullScreenModal
      visible={isMyTurn}
      animationType="slide"
      onBackPress={close}
      accessibilityLabel="App update available!"
    >
      <View style={styles.backdrop}>
        <View style={styles.card} accessibilityViewIsModal tabIndex={-1}>
          <Heading4 text="App update available!" textStyle={styles.title} />
          <Heading4 text={message || USUAL_MESSAGE} />
          <View style={styles.buttons}>
            <PressableFade style={styles.button} hitSlop={4} onPress={onUpdate}>
              <Text style={styles.label}>Update Now</Text>
            </PressableFade>
            {!mandatory && (
              <PressableFade style={[styles.button, styles.cancel]} hitSlop={4} onPress={onCancel}>
                <Text style={[styles.label, styles.cancelLabel]}>Cancel</Text>
              </PressableFade>
            )}
          </View>
        </View>
      </View>
    </FullScreenModal>
  )
}

/**
 * Buttons are at least 36 high, and a `hitSlop` of 4 on each side makes that 44 to touch. The gap
 * of 12 between them is more than the 4 + 4 by which they reach towards each other, so their touch
 * areas don't overlap.
 */
const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: COLORS.COLOR_BLACK_50_PERCENT_ALPHA,
  },
  card: {
    width: '80%',
    padding: 20,
    gap: 8,
    borderRadius: 12,
    backgroundColor: COLORS.WHITE_COLOR,
    // Hides the focus ring: in a browser, the card gets the focus when it opens, but isn't a control.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  title: {fontFamily: FONTS.POPPINS_BOLD, color: THEME_COLORS.DARK_MAIN},
  buttons: {flexDirection: 'row', justifyContent: 'flex-end', gap: 12, marginTop: 12},
  button: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: THEME_COLORS.PURPLE_MAIN,
  },
  cancel: {backgroundColor: THEME_COLORS.PURPLE_MAIN},
  label: {fontSize: 12, lineHeight: 18, fontFamily: FONTS.POPPINS_REGULAR, color: THEME_COLORS.PURPLE_MAIN},
  cancelLabel: {color: THEME_COLORS.DARK_1},
})
