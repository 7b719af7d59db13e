import {record} from './recorder'

export function listenForSmsCode(onMessage: (text: string) => void) {
  record('smsCode.listen', onMessage)
  return () => record('smsCode.stop')
}
