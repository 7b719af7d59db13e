import {useNavigation} from '@react-navigation/native'
import {DeepLinkHandler} from '#/navigation/DeepLinkHandler'
import {openOutside} from '#/platform/links'
import {decide, detailRules} from '../../web/linkRules'

/** Any other scheme could run a script, or start an app that nobody has asked for. */
const SCHEMES = /^(https?|mailto|tel|sms):/i

/** Links of a story lead where those of the web pages do. `href` is the link as it was written. */
export function useStoryLink() {
  const navigation = useNavigation()
  return (address: string, href = address) => {
    // A place in the text itself.
    if (href.startsWith('#') || !SCHEMES.test(address)) return
    const decision = decide(detailRules, address, '')
    if (decision === 'deepLink') void DeepLinkHandler.HandleInitialUrl(address, navigation)
    else if (decision !== 'block') openOutside(address)
  }
}
