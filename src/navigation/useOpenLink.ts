import {useNavigation} from '@react-navigation/native'
import {DeepLinkHandler} from './DeepLinkHandler'

/** Opens what a link of the backend stands for. */
export function useOpenLink() {
  const navigation = useNavigation()
  return (url: string | undefined) => void DeepLinkHandler.HandleInitialUrl(url, navigation)
}
