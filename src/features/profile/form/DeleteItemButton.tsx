import {useState} from 'react'
import {StyleSheet} from 'react-native'
import {ConfirmationBottomModal} from '#/ui/ConfirmationBottomModal'
import {DeleteSVGIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {CustomText} from '#/ui/Text'
import {COLORS} from '#/ui/theme'

interface DeleteItemButtonProps {
  /** The name of the entry, such as "exam". */
  section: string
  handleDelete: () => void
}

export function DeleteItemButton({section, handleDelete}: DeleteItemButtonProps) {
  const [isAsking, setAsking] = useState(false)
  return (
    <>
      <PressableFade onPress={() => setAsking(true)} style={styles.button}>
        <DeleteSVGIcon strokeColor={COLORS.COLOR_RED_18} />
        <CustomText style={styles.label}>Delete {section}</CustomText>
      </PressableFade>
      <ConfirmationBottomModal
        modalOpen={isAsking}
        setModalOpen={setAsking}
        heading={`Delete ${section}`}
        content={`Are you sure you want to delete this ${section}?`}
        onButtonPress={() => {
          setAsking(false)
          handleDelete()
        }}
      />
    </>
  )
}

const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 20,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: COLORS.COLOR_RED_18,
  },
  label: {fontSize: 14, lineHeight: 20, color: COLORS.COLOR_RED_18},
})
