import {requireNativeModule} from 'expo'
import {quietly} from './quietly'

interface Emitter<Event> {
  addListener: (name: string, listener: (event: Event) => void) => {remove: () => void}
}

/** Listens to an event of our own native code in `modules/`. Returns the function that removes the listener. */
export function onNativeEvent<Event>(module: string, name: string, listener: (event: Event) => void) {
  let subscription: ReturnType<Emitter<Event>['addListener']> | undefined
  quietly(() => {
    subscription = requireNativeModule<Emitter<Event>>(module).addListener(name, listener)
  })
  return () => subscription?.remove()
}
