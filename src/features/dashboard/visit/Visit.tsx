import {useIsFocused, useNavigation} from '@react-navigation/native'
import type {RefObject} from 'react'
import type {View} from 'react-native'
import {useDiscover} from '../useDiscover'
import {DiscoverOnboardScreen} from './DiscoverOnboardScreen'
import {IdpHalfScreenPopup} from './IdpHalfScreenPopup'
import {navigateToIdp} from './idp'
import {useVisit} from './useVisit'

interface VisitProps {
  editRef: RefObject<View | null>
  askRef: RefObject<View | null>
}

/** What comes up over the page by itself. */
export function Visit({editRef, askRef}: VisitProps) {
  const navigation = useNavigation()
  const isFocused = useIsFocused()
  const {isTourDue, endTour, invitation, closeInvitation} = useVisit()
  const isBuilding = useDiscover(page => page.isBuilding)
  // The tour has things to point at once these are there.
  const isReady = useDiscover(
    ({isBuilding, blocks}) => !isBuilding && !!blocks.links.content && !!blocks.introData.content?.heading,
  )

  return (
    <>
      {isTourDue && isReady && isFocused && (
        <DiscoverOnboardScreen editRef={editRef} askRef={askRef} onEnd={endTour} />
      )}
      <IdpHalfScreenPopup
        invitation={isBuilding ? undefined : invitation}
        onClose={closeInvitation}
        onStart={kind => {
          closeInvitation()
          navigateToIdp(kind, navigation)
        }}
      />
    </>
  )
}
