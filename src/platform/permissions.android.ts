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

  /** Explains first why the app asks. Answers the permissions that it has got, or false when asking fails. */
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

/** Whatever the user taps, Android's own question follows. */
const explain = (title: string, message: string) =>
  new Promise<void>(goOn => {
    const buttons = ['Ask Me Later', 'Cancel', 'OK'].map(text => ({text, onPress: () => goOn()}))
    Alert.alert(title, message, buttons, {onDismiss: goOn})
  })
