import type {StyleProp, ViewStyle} from 'react-native'
import type {UserDomainItem} from '#/core/AppApi'

interface Props {
  domainData: UserDomainItem[]
  /** Which one is chosen. */
  selectedId?: number
  onSelect?: (domain: UserDomainItem) => void
  containerStyle?: StyleProp<ViewStyle>
}

export function UserDomainSelect(_: Props) {
  return null
}
