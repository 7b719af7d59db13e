import {requireNativeModule} from 'expo'
import {quietly} from './quietly'

interface SmsCode {
  addListener: (event: 'message', listener: (event: {text: string}) => void) => {remove: () => void}
}

export function listenForSmsCode(onMessage: (text: string) => void) {
  let subscription: ReturnType<SmsCode['addListener']> | undefined
  quietly(() => {
    const module = requireNativeModule<SmsCode>('SmsCode')
    subscription = module.addListener('message', ({text}) => onMessage(text))
  })
  return () => subscription?.remove()
}
