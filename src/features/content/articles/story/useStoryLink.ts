import {useNavigation} from '@react-navigation/native'
import {DeepLinkHandler} from '#/navigation/DeepLinkHandler'
import {openOutside} from '#/platform/links'
import {decide, detailRules} from '../../web/linkRules'

/** Other schemes could run a script or start another app. */
const SCHEMES = /^(https?|mailto|tel|sms):/i

/** Opens the links of a story like those of the web pages. `href` is the original attribute. */
export function useStoryLink() {
  const navigation = useNavigation()
  return (address: string, href = address) => {
    // An anchor within the text isn't supported.
    if (href.startsWith('#') || !SCHEMES.test(address)) return
    const decision = decide(detailRules, address, '')
    if (decision === 'deepLink') void DeepLinkHandler.HandleInitialUrl(address, navigation)
    else if (decision !== 'block') openOutside(address)
  }
}
