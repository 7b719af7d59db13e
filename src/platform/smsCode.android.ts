import {addListener, getOtp} from 'react-native-otp-verify'
import {quietly} from './quietly'

export function listenForSmsCode(onMessage: (text: string) => void) {
  const subscription = addListener(text => {
    onMessage(text)
    // The system hands over one message for each request, and gives up after five minutes.
    quietly(getOtp)
  })
  quietly(getOtp)
  return () => subscription.remove()
}
