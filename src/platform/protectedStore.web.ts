/** A browser keeps nothing safer than its local storage. */
export {keyValueStore as protectedStore} from './keyValueStore'
