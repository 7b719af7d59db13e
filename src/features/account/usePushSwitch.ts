import {useEffect, useEffectEvent, useState} from 'react'
import {AppState} from 'react-native'
import {updateCleverTapProfile} from '#/core/analytics'
import {findUser} from '#/core/currentUser'
import {isAndroid} from '#/core/flags'
import {UserAuthService} from '#/core/loginStore'
import {osVersion} from '#/platform/device'
import {isPushGranted} from '#/platform/engagement'
import {openAppSettings} from '#/platform/links'

/** Older Androids show notifications unasked, whatever they answer when they are asked. */
const asksForPermission = () => !isAndroid || Number(osVersion) >= 32

/** Whether the student wants notifications: the choice made here counts only as far as the phone allows any. */
export function usePushSwitch() {
  const [isOn, setOn] = useState<boolean>()

  const handleNotificationStatus = useEffectEvent(async () => {
    const choice = await UserAuthService.getNotificationStatus()
    setOn(choice !== 'false' && (await isPushGranted()))
  })
  useEffect(() => {
    handleNotificationStatus()
    // The student may come back from the phone's settings.
    const listener = AppState.addEventListener('change', state => {
      if (state === 'active') handleNotificationStatus()
    })
    return () => listener.remove()
  }, [])

  useEffect(() => {
    if (isOn !== undefined) keepChoice(isOn)
  }, [isOn])

  async function press() {
    const isGranted = await isPushGranted()
    if (isGranted || (!isOn && !asksForPermission())) return setOn(!isOn)
    setOn(false)
    openAppSettings()
  }

  return {isOn: !!isOn, press}
}

async function keepChoice(isOn: boolean) {
  await UserAuthService.setNotificationStatus(isOn ? 'true' : 'false')
  const user = await findUser()
  if (user?.email) updateCleverTapProfile(user.email, {'MSG-push-all': isOn})
}
