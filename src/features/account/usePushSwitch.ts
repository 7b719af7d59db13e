import {useEffect, useEffectEvent, useState} from 'react'
import {AppState} from 'react-native'
import {updateCleverTapProfile} from '#/core/analytics'
import {findUser} from '#/core/currentUser'
import {isAndroid} from '#/core/flags'
import {UserAuthService} from '#/core/loginStore'
import {osVersion} from '#/platform/device'
import {isPushGranted} from '#/platform/engagement'
import {openAppSettings} from '#/platform/links'

/** Older versions of Android show notifications without a permission, even if they report it as denied. */
const asksForPermission = () => !isAndroid || Number(osVersion) >= 32

/** The switch for push notifications. It is on if the student wants them and the phone permits them. */
export function usePushSwitch() {
  const [isOn, setOn] = useState<boolean>()

  const handleNotificationStatus = useEffectEvent(async () => {
    const choice = await UserAuthService.getNotificationStatus()
    setOn(choice !== 'false' && (await isPushGranted()))
  })
  useEffect(() => {
    handleNotificationStatus()
    // The permission may have changed in the phone's settings.
    const listener = AppState.addEventListener('change', state => {
      if (state === 'active') handleNotificationStatus()
    })
    return () => listener.remove()
  }, [])

  useEffect(() => {
    if (isOn !== undefined) saveChoice(isOn)
  }, [isOn])

  async function press() {
    const isGranted = await isPushGranted()
    if (isGranted || (!isOn && !asksForPermission())) return setOn(!isOn)
    setOn(false)
    openAppSettings()
  }

  return {isOn: !!isOn, press}
}

async function saveChoice(isOn: boolean) {
  await UserAuthService.setNotificationStatus(isOn ? 'true' : 'false')
  const user = await findUser()
  if (user?.email) updateCleverTapProfile(user.email, {'MSG-push-all': isOn})
}
