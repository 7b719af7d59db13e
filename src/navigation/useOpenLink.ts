import {useNavigation} from '@react-navigation/native'
import {DeepLinkHandler} from './DeepLinkHandler'

/** Returns a function that opens a link from the backend. */
export function useOpenLink() {
  const navigation = useNavigation()
  return (url: string | undefined) => void DeepLinkHandler.HandleInitialUrl(url, navigation)
}
