import {useNavigation} from '@react-navigation/native'
import type {Ref} from 'react'
import {StyleSheet, View} from 'react-native'
import {navToScreen} from '#/navigation/navToScreen'
import {APP_SCREENS, NAV_ACTION} from '#/navigation/routes'
import {EditIcon} from '#/ui/icons'
import {PressableFade} from '#/ui/PressableFade'
import {actuatedNormalizeHorizontal} from '#/ui/scaling'
import {CustomText, Heading2} from '#/ui/Text'
import {THEME_COLORS} from '#/ui/theme'
import {useBlock, useDiscover} from '../useDiscover'

/** Greets the student, and opens the profile. The tour explains the pencil, so it needs its position. */
export function DashboardEditProfileConnection({editRef}: {editRef: Ref<View>}) {
  const navigation = useNavigation()
  const name = useDiscover(({user}) => user?.name)
  const {status, content} = useBlock('introData')

  return (
    <PressableFade
      onPress={() => navToScreen(navigation, APP_SCREENS.EDIT_PROFILE_STACK, NAV_ACTION.NAVIGATE)}
      accessibilityHint="Opens your profile"
      style={styles.card}
    >
      <View style={styles.texts}>
        <Heading2 // The name is the fallback if the greeting failed to load.
          text={content?.heading || (status !== 'loading' && name)}
          numberOfLines={2}
          textStyle={styles.heading}
        />
        <CustomText numberOfLines={2}>{content?.description}</CustomText>
      </View>
      <View style={styles.edit}>
        <View ref={editRef} collapsable={false}>
          <EditIcon size={20} color={THEME_COLORS.PURPLE_MAIN} />
        </View>
      </View>
    </PressableFade>
  )
}

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    // Reserves the height of a heading and two lines, so that the layout doesn't shift when they load.
    minHeight: 60,
    marginHorizontal: actuatedNormalizeHorizontal(16),
  },
  texts: {width: '90%'},
  heading: {fontSize: 16, lineHeight: 24},
  edit: {width: '10%', alignItems: 'flex-end'},
})
