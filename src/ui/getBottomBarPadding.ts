import {PLATFORM} from '#/core/flags'
import {hasNotch} from '#/platform/device'
import {actuatedNormalizeVertical} from './scaling'

/** The padding below a screen's content. */
export function getBottomBarPadding() {
  if (PLATFORM === 'android') return actuatedNormalizeVertical(15)
  return actuatedNormalizeVertical(hasNotch ? 20 : 10)
}
