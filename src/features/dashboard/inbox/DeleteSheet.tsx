/*
 * A bottom row with two actions, delete and close, whose visibility is decided by the parent. It
 * holds no state and doesn't know which message is meant.
 */
import {StyleSheet, View} from 'react-native'
import {DeleteSVGIcon, RoundCrossIconGray} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {Sheet} from '#/ui/Sheet'
import {actuatedNormalizeHorizontal, actuatedNormalizeVertical} from '#/ui/scaling'
import {CustomText} from '#/ui/Text'
import {COLORS} from '#/ui/theme'

interface DeleteSheetProps {
  /**
   * Neither button hides the sheet by itself. It stays until the parent sets this to false.
   */
  visible: boolean
  /**
   * Called by the cross and passed to the sheet. A tap beside the sheet doesn't close it.
   */
  onClose: () => void
  /**
   * The parent has to close the sheet as well, since `onClose` isn't called after a deletion.
   */
  onDelete: () => void
}

/** Opens on a long press on a message. */
export const DeleteSheet = ({visible, onClose, onDelete}: DeleteSheetProps) => (
  <Sheet visible={visible} onClose={onClose} closeOnBackdrop={false} label="Notification">
    <View style={styles.row}>
      <PressableFade onPress={onDelete} accessibilityLabel="Delete Notification" style={styles.delete}>
        <DeleteSVGIcon strokeColor={COLORS.COLOR_BLUE_100} />
        <CustomText fontSize={14} lineHeight={20}>
          Delete Notification
        </CustomText>
      </PressableFade>
      <PressableFade onPress={onClose} accessibilityLabel="Close" hitSlop={12}>
        <RoundCrossIconGray />
      </PressableFade>
    </View>
  </Sheet>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: actuatedNormalizeVertical(16),
    paddingHorizontal: actuatedNormalizeHorizontal(24),
  },
  delete: {flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 32},
})
