import {useEffect, useEffectEvent, useState} from 'react'
import {AppState} from 'react-native'
import {updateCleverTapProfile} from '#/core/analytics'
import {findUser} from '#/core/currentUser'
import {UserAuthService} from '#/core/loginStore'
import {isPushGranted} from '#/platform/engagement'
import {openAppSettings} from '#/platform/links'

/** The switch for push notifications. It is on if the student wants them and the phone permits them. */
export function usePushSwitch() {
  const [isOn, setOn] = useState<boolean>()

  const handleNotificationStatus = useEffectEvent(async () => {
    const choice = await UserAuthService.getNotificationStatus()
    const mayBeOn = choice !== 'false' && (await isPushGranted())
    // Once it is off, only a press turns it on.
    setOn(before => before !== false && mayBeOn)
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
    if (isOn !== undefined) report(isOn)
  }, [isOn])

  async function press() {
    if (await isPushGranted()) {
      await UserAuthService.setNotificationStatus(isOn ? 'false' : 'true')
      setOn(!isOn)
    } else {
      // Not stored: "false" would still block notifications after the phone permits them.
      setOn(false)
      openAppSettings()
    }
  }

  return {isOn: !!isOn, press}
}

async function report(isOn: boolean) {
  const user = await findUser()
  if (user?.email) updateCleverTapProfile(user.email, {'MSG-push-all': isOn})
}
