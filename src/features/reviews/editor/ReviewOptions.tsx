/*
 * Draws the bar of three options above the review form. Two of them open help pages straight away,
 * while "Edit" first asks for confirmation in a sheet. Just the "Yes" of that sheet discards the
 * draft, through the callback that the editor hands down, and then leaves for the start page.
 */
import {useNavigation} from '@react-navigation/native'
import {type ReactNode, useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {DocumentIcon, EditIconSVG, LightbulbIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {Sheet} from '#/ui/Sheet'
import {SheetButton} from '#/ui/SheetButton'
import {CustomText, Heading1, Heading4} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

/**
 * Shared by the two icons that take a colour here; the edit icon is drawn with its own default.
 */
const color = THEME_COLORS.PURPLE_MAIN

/** Links to help, and "Edit", which goes back to the choice of college and discards unsaved changes. */
export function ReviewOptions({onDiscard}: {onDiscard: () => void}) {
  const navigation = useNavigation()
  return (
    <View style={styles.bar}>
      <Option
        icon={<DocumentIcon color={color} />}
        label="Sample"
        onPress={() => navToScreen(navigation, APP_SCREENS.SAMPLE_REVIEW, NAV_ACTION.NAVIGATE)}
      />
      <Option
        icon={<LightbulbIcon color={color} />}
        label="Guidelines"
        onPress={() => navToScreen(navigation, APP_SCREENS.GUIDELINES, NAV_ACTION.NAVIGATE)}
      />
      <EditReviewBottomSheet onDiscard={onDiscard} />
    </View>
  )
}

/**
 * Keeps the button and its sheet together, so that the open state stays out of the bar. "Go Back"
 * and the sheet's own `onClose` do the same thing: they close it and leave the draft untouched.
 */
function EditReviewBottomSheet({onDiscard}: {onDiscard: () => void}) {
  const navigation = useNavigation()
  const [isOpen, setOpen] = useState(false)
  // Closes the sheet first, so that it is not left open should this screen stay mounted. The draft
  // is discarded before the navigation, so the start page is opened after the unsaved changes were
  // given up.
  const leave = () => {
    setOpen(false)
    onDiscard()
    navToScreen(navigation, APP_SCREENS.START_REVIEW, NAV_ACTION.POP_TO_TOP)
  }
  return (
    <>
      <Option icon={<EditIconSVG />} label="Edit" onPress={() => setOpen(true)} />
      <Sheet
        visible={isOpen}
        onClose={() => setOpen(false)}
        label="Edit current college selection?"
        bodyStyle={styles.sheet}
      >
        <Heading1 text="Edit current college selection?" />
        <Heading4 text="All unsaved changes would be lost" />
        <View style={styles.buttons}>
          <SheetButton label="Go Back" onPress={() => setOpen(false)} />
          <SheetButton label="Yes" onPress={leave} isFilled />
        </View>
      </Sheet>
    </>
  )
}

interface OptionProps {
  icon: ReactNode
  label: string
  onPress: () => void
}

/**
 * Takes an equal third of the bar, since each of the three options has `flex: 1`.
 */
const Option = ({icon, label, onPress}: OptionProps) => (
  <PressableFade onPress={onPress} style={styles.option}>
    {icon}
    <CustomText style={styles.label}>{label}</CustomText>
  </PressableFade>
)

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', borderRadius: 8, backgroundColor: THEME_COLORS.PURPLE_1},
  option: {flex: 1, alignItems: 'center', gap: 4, paddingVertical: 10},
  label: {fontFamily: FONTS.POPPINS_MEDIUM, color: THEME_COLORS.PURPLE_MAIN},
  sheet: {paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24, gap: 8},
  buttons: {flexDirection: 'row', gap: 16, marginTop: 16},
})
