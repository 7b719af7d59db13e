import {Alert, type Permission, PermissionsAndroid} from 'react-native'

const {PERMISSIONS, RESULTS} = PermissionsAndroid

export const PermissionService = {
  async requestPermission(permission: Permission) {
    try {
      return (await PermissionsAndroid.request(permission)) === RESULTS.GRANTED
    } catch {
      return false
    }
  },

  /** Explains the request, then makes it. Returns the granted permissions, or false if the request fails. */
  async requestMultiplePermission(
    names: (keyof typeof PERMISSIONS)[],
    message: string,
    title: string,
  ): Promise<string[] | boolean> {
    try {
      await explain(title, message)
      const answers = await PermissionsAndroid.requestMultiple(names.map(name => PERMISSIONS[name]))
      return Object.entries(answers).flatMap(([permission, answer]) =>
        answer === RESULTS.GRANTED ? permission : [],
      )
    } catch {
      return false
    }
  },
}

/** Resolves with any of the buttons: Android's own dialog follows in any case. */
const explain = (title: string, message: string) =>
  new Promise<void>(resolve => {
    const buttons = ['Ask Me Later', 'Cancel', 'OK'].map(text => ({text, onPress: () => resolve()}))
    Alert.alert(title, message, buttons, {onDismiss: resolve})
  })
