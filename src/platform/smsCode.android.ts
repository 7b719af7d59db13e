import {onNativeEvent} from './nativeEvents'

export const listenForSmsCode = (onMessage: (text: string) => void) =>
  onNativeEvent<{text: string}>('SmsCode', 'message', ({text}) => onMessage(text))
